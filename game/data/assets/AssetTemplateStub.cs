namespace Zyrel;

/// <summary>A large template that is loaded when somebody first needs it.</summary>
public sealed class AssetTemplateStub(Template template, AssetTemplateStub.UnloadMode mode)
{
    private readonly List<AssetTemplateInstance> instances = [];
    private readonly List<Action<AssetTemplateInstance?>> waiting = [];
    private bool isLoading;
    private bool isWanted;

    /// <summary>Whether the template goes with its last copy, or when the owner says so.</summary>
    public enum UnloadMode { RefCount, Manual }

    public bool IsTemplateLoaded { get; private set; }

    public void PreloadTemplate()
    {
        isWanted = true;
        if (isLoading || IsTemplateLoaded) return;
        if (!template.Exists)
        {
            Fail();
            return;
        }
        isLoading = true;
        Log.Info($"Loading: {template}");
        template.Take();
        Background.Run(template.Finish, _ =>
        {
            isLoading = false;
            if (!template.IsReadable)
            {
                template.Release();
                Fail();
                return;
            }
            Log.Info($"Loaded: {template}");
            IsTemplateLoaded = true;
            Answer();
            if (!isWanted) UnloadTemplate();
        });
    }

    /// <summary>What is still being loaded goes as soon as it is there.</summary>
    public void UnloadTemplate()
    {
        isWanted = false;
        if (!IsTemplateLoaded) return;
        Log.Info($"Unload: {template}");
        IsTemplateLoaded = false;
        template.Release();
    }

    /// <summary>Hands over a new copy, at once when the template is there; null when it cannot be had.</summary>
    public void InstantiateAsync(Action<AssetTemplateInstance?> callback)
    {
        if (IsTemplateLoaded)
        {
            callback(InstantiateFromTemplate());
            return;
        }
        waiting.Add(callback);
        PreloadTemplate();
    }

    private void Fail()
    {
        Log.Error($"{template} cannot be loaded.");
        Answer();
    }

    private void Answer()
    {
        var callbacks = waiting.ToArray();
        waiting.Clear();
        foreach (var callback in callbacks) callback(IsTemplateLoaded ? InstantiateFromTemplate() : null);
    }

    private AssetTemplateInstance InstantiateFromTemplate()
    {
        var instance = template.Make().Add<AssetTemplateInstance>();
        RefCountInc(instance);
        return instance;
    }

    private void RefCountInc(AssetTemplateInstance instance)
    {
        instance.onDestroyDelegate = RefCountDec;
        instances.Add(instance);
        Log.Info($"RC[{instances.Count}]: {template}");
    }

    private void RefCountDec(AssetTemplateInstance instance)
    {
        instances.Remove(instance);
        Log.Info($"RC[{instances.Count}]: {template}");
        if (instances.Count == 0 && mode == UnloadMode.RefCount) UnloadTemplate();
    }
}

/// <summary>Tells where it came from when it ends.</summary>
public sealed class AssetTemplateInstance : Component
{
    internal Action<AssetTemplateInstance>? onDestroyDelegate;

    protected override void OnDestroy() => onDestroyDelegate?.Invoke(this);
}
