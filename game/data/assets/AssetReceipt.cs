using System.Collections;
using System.Runtime.CompilerServices;

namespace Zyrel;

/// <summary>What one screen has asked for. Its owner lets go of everything together when it ends.</summary>
/// <remarks>Each receipt counts for itself, so a picture stays as long as anybody shows it.</remarks>
public sealed class AssetReceipt
{
    private static readonly ConditionalWeakTable<Image, object> wishes = [];
    private readonly List<Asset> tracked = [];
    private int releases;

    public static bool CheckValidAsset(Asset? reference) => reference is { Exists: true };

    /// <summary>Calls back with what was asked for, or with null when there is no such thing; at once where nothing has to be loaded.</summary>
    /// <remarks>Whoever has let go of it meanwhile hears nothing more.</remarks>
    public void LoadAssetAsync<T>(T? reference, Action<T?> callback) where T : Asset
    {
        if (!CheckValidAsset(reference))
        {
            callback(null);
            return;
        }
        Track(reference!);
        if (reference!.IsReady)
        {
            callback(reference);
            return;
        }
        var asked = releases;
        Background.Run(reference.Finish, isThere =>
        {
            if (asked == releases) callback(isThere ? reference : null);
        });
    }

    /// <summary>The same for a routine that has to wait.</summary>
    public IEnumerator LoadAssetAsync(Asset? reference)
    {
        if (!CheckValidAsset(reference)) yield break;
        Track(reference!);
        while (!reference!.IsReady && tracked.Contains(reference)) yield return null;
    }

    /// <summary>The same without going on meanwhile.</summary>
    public T? LoadAssetSync<T>(T? reference) where T : Asset
    {
        if (!CheckValidAsset(reference)) return null;
        Track(reference!);
        return reference!.Finish() ? reference : null;
    }

    /// <summary>Finds the picture that is at hand, or fetches the other one.</summary>
    public void LoadSpriteInfo(ZyrelSpriteRef info, Action<Sprite?> callback, bool asyncLoad)
    {
        if (info.GetSprite() is { } direct) callback(direct);
        else if (asyncLoad) LoadAssetAsync(info.GetSpriteAdref(), callback);
        else callback(LoadAssetSync(info.GetSpriteAdref()));
    }

    public void LoadSpriteInfo(ZyrelSpriteRef info, Image image, bool asyncLoad) =>
        LoadSpriteInfo(info, LastWishOf(image), asyncLoad);

    public void LoadSpriteRef(Sprite? reference, Sprite? fallback, Action<Sprite?> callback)
    {
        if (CheckValidAsset(reference)) LoadAssetAsync(reference, callback);
        else callback(fallback);
    }

    public void LoadSpriteRef(Sprite? reference, Sprite? fallback, Image image) =>
        LoadSpriteRef(reference, fallback, LastWishOf(image));

    /// <summary>Pictures may arrive when the one who wanted to show them is gone.</summary>
    public static void SetImageSprite(Image? image, Sprite? sprite, bool resetColor)
    {
        if (image.Alive() is not { } shown) return;
        if (resetColor) shown.Color = Color.White;
        shown.Sprite = sprite;
    }

    public void Track(Asset reference)
    {
        reference.Take();
        tracked.Add(reference);
    }

    /// <summary>Keeps something beyond this receipt, until the next scene has begun.</summary>
    public void Untrack(Asset? reference)
    {
        if (reference is null || !tracked.Remove(reference)) return;
        Scenes.Started += LetGo;

        void LetGo(Scene scene)
        {
            Scenes.Started -= LetGo;
            reference.Release();
        }
    }

    public void ReleaseAll()
    {
        foreach (var reference in tracked) reference.Release();
        tracked.Clear();
        releases++;
    }

    /// <summary>Of several pictures for one image the last one asked for is shown, whichever comes last.</summary>
    private static Action<Sprite?> LastWishOf(Image image)
    {
        var wish = new object();
        wishes.AddOrUpdate(image, wish);
        // Without any picture it would be a white box until this one comes.
        if (image.Sprite is null) ZyrelTweenHelper.SetImageAlpha(image, 0);
        return sprite =>
        {
            if (wishes.TryGetValue(image, out var last) && last == wish) SetImageSprite(image, sprite, resetColor: true);
        };
    }
}
