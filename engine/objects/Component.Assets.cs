namespace Zyrel.Engine;

public abstract partial class Component
{
    private List<Asset>? held;

    /// <summary>Sets a member that holds an asset. What a living component holds stays loaded; its other authored assets are held from its creation on.</summary>
    /// <returns>Whether the member changed.</returns>
    protected bool Hold<T>(ref T? member, T? value) where T : Asset
    {
        if (member == value) return false;
        if (isAwake)
        {
            value?.Take();
            if (member is not null && held?.Remove(member) == true) member.Release();
            if (value is not null) (held ??= []).Add(value);
        }
        member = value;
        return true;
    }

    private void HoldAssets()
    {
        foreach (var member in Members.Of(GetType()).Assets)
        {
            var value = member.Get(this);
            if (value is Asset asset) (held ??= new(1)).Add(asset);
            else if (value is IEnumerable<Asset?> list) (held ??= []).AddRange(list.OfType<Asset>());
        }
        if (held is null) return;
        foreach (var asset in held) asset.Take();
    }

    private void ReleaseAssets()
    {
        if (held is null) return;
        foreach (var asset in held) asset.Release();
        held = null;
    }
}
