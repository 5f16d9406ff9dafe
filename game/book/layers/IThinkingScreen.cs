namespace Zyrel;

/// <summary>A screen with something to think about, as the journal opens it over itself.</summary>
public interface IThinkingScreen
{
    /// <summary>Called when the screen has been put away.</summary>
    ZyrelVoidDelegate? dismissDelegate { set; }

    /// <summary>What lies below the screen in the journal; its focus is up to the screen.</summary>
    AddLayerContainer? RefBookLayerContainer { set; }

    void Initialize();
    void Show();
}
