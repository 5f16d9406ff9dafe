namespace Zyrel;

/// <summary>What hangs over the things of a scene beside talk.</summary>
public sealed partial class DialogueUI
{
    public Template? hotspotSensorUITemplate;
    public Template? sceneObjectInfoTipTemplate;

    /// <summary>Makes a marker for a hotspot. It lies behind all that is said, and before the badges of places, or nobody could read it.</summary>
    public HotspotSensorUI? InstantiateHotspotSensorUI()
    {
        if (hotspotSensorUITemplate?.Make<HotspotSensorUI>(Object) is not { } marker) return null;
        marker.Object.SiblingIndex = Object.GetAllBelow<SceneObjectBadge>(withInactive: true).Count;
        marker.Initialize();
        return marker;
    }

    public SceneObjectBadge? InstantiateSceneObjectBadge(Template template)
    {
        var badge = template.Make<SceneObjectBadge>(Object);
        badge.Object.MoveToBack();
        return badge;
    }

    public SceneObjectInfoTip? AttachInfoTipToSceneObject(SceneObject? target, string text)
    {
        if (sceneObjectInfoTipTemplate?.Make<SceneObjectInfoTip>(Object) is not { } tip) return null;
        tip.Initialize();
        tip.SetText(text, animatePopup: true);
        tip.SetFollowObject(target);
        ZyrelSoundManager.TriggerSound("typewriter_select");
        return tip;
    }
}
