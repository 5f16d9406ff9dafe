using System.Collections;

namespace Zyrel.Adventure;

public sealed partial class Hotspot
{
    private static Walk? approach;

    /// <summary>The player's character sets out to use something, and is through with it or has given up.</summary>
    public static event Action? ApproachBegins;
    public static event Action? ApproachEnds;

    /// <summary>Somebody uses something, in the way that the button says; null for an item.</summary>
    public static event Action<Hotspot, UseButton?>? Interacted;

    /// <summary>Uses it as the button with this icon says; the first one for -1.</summary>
    public void RunUse(int icon = -1)
    {
        if ((icon < 0 ? FirstUse : Uses.Find(use => use.Icon?.Id == icon)) is not { } use) return;
        Interacted?.Invoke(this, use);
        Begin(use.PlayerAction, use.List);
    }

    public void RunInventory(InventoryItem item)
    {
        if (FindUse(item) is not { } use) return;
        Interacted?.Invoke(this, null);
        Begin(use.PlayerAction, use.List);
    }

    /// <summary>Lets the player's character forget what it was about to use.</summary>
    public static void StopApproach()
    {
        if (approach is { IsDone: false }) Player.Current?.EndPath();
    }

    private void Begin(PlayerAction action, ActionList? list)
    {
        if (Player.Current is { } player) player.Start(Use(player, action, list));
        else list.Alive()?.Run(this);
    }

    private IEnumerator Use(Character player, PlayerAction action, ActionList? list)
    {
        if (action != PlayerAction.Nothing) player.LookAt(MiddleFor(player));
        Walk? walk = null;
        if (action == PlayerAction.WalkThere)
        {
            ApproachBegins?.Invoke();
            yield return walk = approach = player.SetOut(PlaceFor(player));
            player.LookAt(MiddleFor(player));
        }
        // On the way there it may have been switched off, or a cutscene has begun.
        if (walk is null || walk.End != WalkEnd.Interrupted && IsActive && IsOn && StateHandler.InGameplay) list.Alive()?.Run(this);
        while (list.Alive() is { IsRunning: true, Invoker: var invoker } && invoker == this) yield return null;
        // The player may have set out for something else meanwhile.
        if (walk is not null && walk == approach) ApproachEnds?.Invoke();
    }
}
