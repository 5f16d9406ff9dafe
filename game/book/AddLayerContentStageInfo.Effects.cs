namespace Zyrel;

/// <remarks>What led to a butterfly effect.</remarks>
public sealed partial class AddLayerContentStageInfo
{
    private void OnClickShowEffect(StageQuestEvent? ev, bool isExtraStamp) { }
}
