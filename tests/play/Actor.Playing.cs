namespace Zyrel.Play;

/// <summary>What a player does in a stage, each time with the device in hand.</summary>
internal sealed partial class Actor
{
    private bool HasPointer => hands.Device is "mouse" or "touch";
    private string ConfirmButton => hands.Device == "pad" ? "pad:A" : "Space";

    /// <summary>Goes to a thing and uses it, or uses on it what is in hand.</summary>
    private string? Use(string name)
    {
        if (Eyes.FindObject(name) is not { } thing) return $"there is no \"{name}\"";
        if (thing.Get<Selectable>() is { } button and ISubmit && !HasPointer) return Press(button);
        if (thing.Get<Hotspot>() is not { } hotspot) return HasPointer || Player.Current is null ? At(name, Click) : UseOnFoot(thing, thing.Transform.Position);
        var trouble = WaitFor(["idle"], UsualLimit);

        var uses = CountUses();
        var end = Clock.Time + UsualLimit;
        while (CountUses() == uses && trouble is null)
        {
            if (Clock.Time > end) return $"\"{name}\" cannot be used; {Condition.Read(["near", name], protocol).Instead()}";
            trouble = HasPointer ? ClickOn(hotspot) : Inventory.Selected is null ? UseOnFoot(thing, hotspot.Place) : UseItemOn(hotspot);
        }
        // One is there when the feet stand still, and they may only just be setting out.
        RunFrames(2);
        return trouble ?? (Until(static () => Player.Current is not { IsMovingAlongPath: true }, UsualLimit) ? null : $"nobody gets to \"{name}\"");

        int CountUses() => protocol.Count($"Hotspot Use: {thing.Name}") + protocol.Count($"Use Item on Hotspot: {thing.Name}");
    }

    /// <summary>Takes in hand what is carried, by its name in the table of items.</summary>
    private string? TakeInHand(string name)
    {
        var index = Inventory.Items.ToList().IndexOf(Config.Get<InventoryItem>(name)!);
        if (index < 0) return $"nobody carries \"{name}\"";
        if (HasPointer)
        {
            var card = Scenes.FindAll<UIEventDelegateObject>().ElementAt(index).Object;
            Click(PlaceAtRest(card));
            // The first tap only looks at it.
            if (hands.Device == "touch") Click(PlaceAtRest(card));
        }
        else
        {
            Tap(hands.Device == "pad" ? "pad:R" : "Tab");
            while (index-- > 0) Tap(Towards(-Vector2.UnitX));
            Tap(ConfirmButton);
        }
        return Inventory.Selected is null ? $"\"{name}\" stays where it is" : null;
    }

    /// <summary>Clicks on a thing; if it is not to be seen, on the floor at that end of the picture.</summary>
    private string? ClickOn(Hotspot hotspot)
    {
        if (Eyes.FindPointOn(hotspot) is { } point) Click(point);
        else Click(new Vector2(Eyes.PlaceOf(hotspot.Object).X < Screen.Width / 2f ? 0.1f : 0.9f, 0.12f) * Screen.Size);
        // A tap may only have led there.
        Until(static () => Player.Current is not { IsMovingAlongPath: true }, UsualLimit);
        return null;
    }

    private string? UseOnFoot(SceneObject thing, Vector3 place)
    {
        var near = Condition.Read(["near", thing.Name], protocol);
        var idle = Condition.Read(["idle"], protocol);
        // What was used last stays chosen until one takes a step.
        if (!near.IsSo()) hands.Walk(Vector2.UnitX);
        RunFrame();
        Until(() => near.IsSo() || !idle.IsSo() || !Steer(place), UsualLimit);
        hands.Walk(Vector2.Zero);
        RunFrames(2);
        if (near.IsSo()) Tap(ConfirmButton);
        // Whoever is told something on the way hears it out.
        else if (idle.IsSo() || Confirm(["until", "idle"]) is not null) return near.Instead();
        return null;
    }

    /// <summary>Goes from marker to marker until the right one is chosen.</summary>
    private string? UseItemOn(Hotspot hotspot)
    {
        var way = Hotspot.Active is { } chosen ? Eyes.PlaceOf(hotspot.Object) - Eyes.PlaceOf(chosen.Object) : Vector2.UnitX;
        if (Hotspot.Active == hotspot) Tap(ConfirmButton);
        else Tap(Towards(way));
        return null;
    }

    /// <summary>Holds whatever leads to a place, round what is in the way; false when nobody is there to be led.</summary>
    private bool Steer(Vector3 place)
    {
        if (Player.Current is not { } player) return false;
        var (here, corners) = (player.Transform.Position, new List<Vector3>());
        WalkMap.For(player.Radius)?.FindPath(here, place, corners);
        var next = corners.Find(corner => Vector3.Distance(corner, here) > 0.2f);
        if (next == default) next = place;
        hands.Walk(new(next.X - here.X, next.Z - here.Z));
        return true;
    }

    /// <summary>Presses a button: by the key that it shows, or by choosing it. Where there is nothing to choose, the keys are for the main one.</summary>
    private string? Press(Selectable button)
    {
        // What has just come up does not take a press for a choice yet.
        Until(static () => ZyrelUINaviHandler.Instance.ActiveGroup is not { key: "Calm" }, UsualLimit);
        if (KeyOn(button) is { } key)
        {
            Tap(key);
            return null;
        }
        if (ZyrelUINaviHandler.Instance.ActiveGroup is not { selectables.Count: 0 }) return Submit(button);
        Tap(ConfirmButton);
        return null;
    }

    /// <summary>The key or pad button that is shown on a button which cannot be chosen.</summary>
    private string? KeyOn(Selectable button)
    {
        if (ZyrelUINaviHandler.Instance.ActiveGroup?.selectables.Contains(button) == true || button.Object.GetBelow<ButtonIconTip>() is not { } tip) return null;
        var icon = ZData.Config.buttonIconConfig.GetVariationGroup(tip.variationKey)?.activeKey.Split('_')[^1];
        return icon is null or ['$', ..] ? null : hands.Device == "pad" ? $"pad:{icon}" : char.IsDigit(icon[0]) ? $"D{icon}" : icon;
    }

    /// <summary>Moves the selection to a button, and confirms.</summary>
    private string? Submit(Selectable button)
    {
        if (!Select(button.Object) && ZyrelUINaviHandler.Instance.ActiveGroup is not { selectables.Count: 0 }) return $"{button} cannot be selected";
        LetBeRead(button.Object);
        Tap(ConfirmButton);
        return null;
    }

    /// <summary>Moves the selection to a thing; false when it does not get there.</summary>
    private bool Select(SceneObject thing)
    {
        var passed = new HashSet<SceneObject?>();
        for (var tries = 10; tries > 0 && UIEvents.Selected != thing; tries--)
        {
            var way = UIEvents.Selected is { } selected ? PlaceAtRest(thing) - PlaceAtRest(selected) : -Vector2.UnitY;
            // Whoever went in a circle tries the other direction.
            if (!passed.Add(UIEvents.Selected)) way = MathF.Abs(way.X) > MathF.Abs(way.Y) ? way with { X = 0 } : way with { Y = 0 };
            Tap(Towards(way));
        }
        return UIEvents.Selected == thing;
    }

    private string Towards(Vector2 way)
    {
        var key = MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X > 0 ? "Right" : "Left" : way.Y > 0 ? "Up" : "Down";
        return hands.Device == "pad" ? $"pad:{key}" : key;
    }
}
