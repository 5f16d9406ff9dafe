namespace Zyrel.Engine;

/// <summary>A pattern of objects to be copied into the game, from content/templates/KEY.json.</summary>
/// <remarks>Its small data is read when first needed and stays; what it shows is loaded only while it is in use.</remarks>
public sealed class Template(string key) : Asset(key)
{
    private SceneObject? pattern;
    private bool isReadable;
    private Asset[] named = [];
    private AssetGroup? shown;

    /// <summary>The unborn objects, to look up data without making a copy. Never change them.</summary>
    public SceneObject Pattern
    {
        get
        {
            if (pattern is not null) return pattern;
            lock (ContentFile.Reading) return pattern ??= Read();
        }
    }

    /// <summary>Whether the file could be read; else there is one empty object in its place.</summary>
    public bool IsReadable => Pattern is not null && isReadable;

    protected override string Folder => "templates";

    internal bool IsBeingRead { get; private set; }

    /// <summary>Every asset that the file names.</summary>
    internal IReadOnlyList<Asset> Named => Pattern is null ? [] : named;

    /// <summary>Copies the objects, and wakes them before returning.</summary>
    /// <param name="parent">Where the copy hangs; among the active scene's roots when not given.</param>
    public SceneObject Make(SceneObject? parent = null)
    {
        var copy = Copier.Copy(Pattern);
        if (parent is null) copy.SetScene(Scenes.Active);
        else copy.SetParent(parent);
        return copy;
    }

    /// <summary>Makes a copy and hands over the component that it is all about.</summary>
    public T Make<T>(SceneObject? parent = null) where T : Component =>
        Make(parent).GetBelow<T>(withInactive: true) ?? throw new InvalidOperationException($"{Place} has no {typeof(T).Name}");

    /// <summary>The component as the file describes it, without making a copy.</summary>
    public T? Get<T>() where T : Component => Pattern.GetBelow<T>(withInactive: true);

    protected override void Load()
    {
        shown = new(Named);
        shown.Take();
    }

    protected override void Unload() => shown?.Release();

    private SceneObject Read()
    {
        IsBeingRead = true;
        try
        {
            if (ContentFile.Open($"{Place}.json") is not { } file) return new(Key);
            isReadable = true;
            var reader = new Reader(file);
            var root = reader.ReadObjects(file.Root)[0];
            named = [.. reader.Assets];
            return root;
        }
        finally
        {
            IsBeingRead = false;
        }
    }
}
