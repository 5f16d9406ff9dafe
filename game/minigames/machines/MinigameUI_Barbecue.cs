namespace Zyrel;

/// <summary>A fire that wants wood. A piece hangs over the hopper until it is let fall or put back; with enough of them the fire is hot.</summary>
public sealed partial class MinigameUI_Barbecue : MinigameUI_Base
{
    private bool wasOverdrive;

    public int fuelOverdriveThreshold = 4;
    public List<FuelPiece> fuel = [];

    /// <summary>Small while the fire is cold, and as tall as the wood that is in it.</summary>
    public Rectangle flames;
    public Rectangle needle;

    /// <summary>It hops while the fire is hot.</summary>
    public Animator lid;
    public List<SceneObject> coldAlternatives = [];
    public List<SceneObject> hotAlternatives = [];

    /// <summary>The fire, softly at first.</summary>
    public AudioSource fire;

    protected override string CurrentData => string.Join('/', fuel.Select(static piece => piece.IsUsed ? "x" : "o")) + (IsOverdrive ? "/hot" : "/cold");

    private int UsedElementCount => fuel.Count(static piece => piece.IsUsed);
    private bool IsOverdrive => UsedElementCount >= fuelOverdriveThreshold;

    protected override void InitWithData(string data)
    {
        Restore(data, TryBurn);
        foreach (var piece in fuel)
        {
            piece.Prepare(this);
            piece.element.onDrop = LetGo;
        }
        ShowChosen(null);
        ShowFire();
    }

    /// <summary>A word for each piece, and one for the fire, which follows from them.</summary>
    private bool TryBurn(string data)
    {
        var tokens = data.Split('/');
        if (tokens.Length != fuel.Count + 1) return false;
        for (var i = 0; i < fuel.Count; i++) fuel[i].IsUsed = tokens[i] == "x";
        return true;
    }

    /// <summary>What was used burns, and the fire is as hot as there is wood in it.</summary>
    private void ShowFire()
    {
        foreach (var piece in fuel)
        {
            piece.burning.Object.Active = piece.IsUsed;
            piece.element.Object.Active = !piece.IsUsed;
        }
        var part = IsOverdrive ? 1 : UsedElementCount / (float)fuelOverdriveThreshold;
        flames.LocalScale = new(1, IsOverdrive ? 1 : 0.15f + 0.4f * part, 1);
        lid.SetBool("hot", IsOverdrive);
        needle.Angle = float.Lerp(75, -50, part);
        fire.Volume = float.Lerp(0.35f, 1, part);
        foreach (var cold in coldAlternatives) cold.Active = !IsOverdrive;
        foreach (var hot in hotAlternatives) hot.Active = IsOverdrive;
        if (IsOverdrive && !wasOverdrive) ZyrelSoundManager.TriggerSound("fire_flare_ui");
        wasOverdrive = IsOverdrive;
    }
}

/// <summary>A piece of wood: on the rack, in the air, or in the fire.</summary>
public sealed class FuelPiece
{
    public MinigameUIElement element;
    public Image burning;

    internal bool IsUsed { get; set; }
    internal ZyrelUITweener Moving { get; private set; }

    internal void Prepare(Component host) => Moving = new(element.rectTransform, host) { AniCurve = ZyrelAnimationCurves.Presets.CubicEaseInOut };
}
