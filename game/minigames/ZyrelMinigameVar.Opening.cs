namespace Zyrel;

/// <summary>The screen of a minigame, for whoever opens one.</summary>
public interface IMinigameScreen
{
    /// <summary>Begins where the minigame was left, and calls back once when it is closed.</summary>
    /// <param name="rewrite">It is played in order to change the past.</param>
    void Open(ZyrelMinigameVar minigame, bool rewrite, ZyrelMinigameResultDelegate onClose);

    /// <summary>Ends what is played in order to change the past. The player cannot do it on the screen itself.</summary>
    void CloseInRewriteMode();

    /// <summary>Undoes what "back" undoes before it leaves: something picked up, a sheet that lies open. False when there is nothing of the kind.</summary>
    bool StepBack();

    /// <summary>Called when there is something worth leaving behind.</summary>
    void SetOnEndGuideBegin(ZyrelVoidDelegate callback);
}

/// <summary>Tells how a minigame was left: whether at another ending than before, and at which, if any.</summary>
public delegate void ZyrelMinigameResultDelegate(bool changed, MinigameRuleSet? result);

public sealed partial class ZyrelMinigameVar
{
    private AssetTemplateStub? screen;

    /// <summary>Opens the minigame over the stage. Where that cannot be done, it counts as closed again.</summary>
    public void AttachToStageUIAsync(bool rewrite, ZyrelMinigameResultDelegate onClose) =>
        AttachUIAsync(StageUI.Current?.Object, rewrite, onClose);

    /// <summary>The same on a screen of one's own.</summary>
    public void AttachUIAsync(SceneObject? parent, bool rewrite, ZyrelMinigameResultDelegate onClose, Action<IMinigameScreen>? onLoaded = null)
    {
        if (parent.Alive() is null || asrefTemplate is null)
        {
            onClose(false, null);
            return;
        }
        screen ??= new(asrefTemplate, AssetTemplateStub.UnloadMode.RefCount);
        screen.InstantiateAsync(made =>
        {
            if (parent.Alive() is { } place && made?.Get<IMinigameScreen>() is { } minigame)
            {
                made.Object.SetParent(place);
                minigame.Open(this, rewrite, onClose);
                onLoaded?.Invoke(minigame);
                return;
            }
            made?.Object.Destroy();
            onClose(false, null);
        });
    }
}
