namespace Zyrel;

/// <summary>Tips that several screens put together from the same pieces.</summary>
public static class InputTipPresets
{
    public const string EffectChain = "Cancel:$<Btip-Back>/Move:$<Btip-Select>";

    // Joined in this order, as far as there is something in that direction.
    public const string EffectChainSlide_R = "SwitchR:$<Btip-NextPic>/";
    public const string EffectChainSlide_L = "SwitchL:$<Btip-PrevPic>/";
    public const string EffectChainSlide_B = "Cancel:$<Btip-Back>/";
}
