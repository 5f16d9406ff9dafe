namespace Zyrel;

/// <summary>The board of one mind map, as the quests open it over themselves.</summary>
public interface IMindmapScreen
{
    /// <summary>Called when the player puts the board away. It stays in the picture until <see cref="AnimatePopup"/> hides it.</summary>
    ZyrelVoidDelegate? closeDelegate { set; }

    /// <summary>Called with the hour that a conclusion leads to.</summary>
    ZyrelStageDelegate? qedJumpDelegate { set; }

    /// <summary>Something was moved that no save knows of.</summary>
    bool HasUnsavedChanges { get; }

    void Init();
    void InitWithMap(ZyrelMindMap_Save save);
    void AnimatePopup(bool popup, ZyrelVoidDelegate? onEnd);
}
