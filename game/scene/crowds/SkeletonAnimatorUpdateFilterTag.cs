namespace Zyrel;

/// <summary>Says how often the figure beside it moves while nobody sees it.</summary>
public sealed class SkeletonAnimatorUpdateFilterTag : Component
{
    /// <summary>What drives the figure goes on all the time.</summary>
    public bool updateAnimatorOffscreen;
    public bool updateSkeletonOffscreen = true;

    /// <summary>So many frames are left out.</summary>
    public int updateEveryNFrameWhenInvisible = 10;

    /// <summary>It stands still altogether, whatever the others say.</summary>
    public bool cullAlways;
}
