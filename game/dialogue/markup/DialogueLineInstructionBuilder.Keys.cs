namespace Zyrel;

public static partial class DialogueLineInstructionBuilder
{
    /// <summary>Every mark that a line may hold.</summary>
    internal static readonly Dictionary<string, Func<Value, DialogueLineInstruction>> tokenKeyDict = new()
    {
        // The line itself.
        ["text"] = value => new DialogueLineInstructionText(value),
        ["color"] = value => new DialogueLineInstructionText($"<color={value[0]}>{value.Rest}</color>"),
        ["size"] = value => new DialogueLineInstructionText($"<size={value[0]}>{value.Rest}</size>"),
        ["bold"] = value => new DialogueLineInstructionText($"<b>{value}</b>"),
        ["italic"] = value => new DialogueLineInstructionText($"<i>{value}</i>"),
        ["emo"] = value => new DialogueLineInstructionEmoticon(value),
        ["wait"] = value => new DialogueLineInstructionWait(value.Number(0, 0)),
        ["textspeed"] = value => new DialogueLineInstructionTextSpeed((int)value.Number(0, 0)),
        ["typer"] = value => new DialogueLineInstructionTyper(value),
        ["style"] = value => new DialogueLineInstructionStyle(value),
        ["pivotx"] = value => new DialogueLineInstructionPivotX(value.Number(0, 0.5f)),
        ["subject"] = value => new DialogueLineInstructionSubject(value),
        [">"] = value => new DialogueLineInstructionSubject(value),
        ["endgroup"] = value => new DialogueInstructionEndGroup((int)value.Number(0, 0)),

        // How people look and move.
        ["lookat"] = value => new DialogueLineInstructionLookAt(value),
        ["lookfrom"] = value => new DialogueLineInstructionLookFrom(value),
        ["look"] = value => new DialogueInstructionLook(value[0], value.OptionalNumber(1, 0.5f)),
        ["anitrigger"] = value => new DialogueLineInstructionAniTrigger(value),
        ["anibool"] = value => new DialogueLineInstructionAniBool(value[0], value[1]),
        ["moveto"] = value => new DialogueInstructionMoveTo(value[0], value.Waits(1)),
        ["path"] = value => new DialogueInstructionPath(value[0], value.Waits(1)),
        ["place"] = value => new DialogueInstructionPlace(value),
        ["moveby"] = value => new DialogueInstructionMoveableTranslate(value[0], value[1], value.Waits(2), value[3]),

        // Things in hands and on the floor.
        ["attach"] = value => new DialogueInstructionAttach(value[0], cloneAttachment: false),
        ["attachnew"] = value => new DialogueInstructionAttach(value[0], cloneAttachment: true, value[1]),
        ["detach"] = value => new DialogueInstructionDetach(value),
        ["detachh"] = value => new DialogueInstructionDetach(value, deactivate: true),
        ["detachx"] = value => new DialogueInstructionDetach(value, destroy: true),
        ["drop"] = value => new DialogueInstructionDrop(value[0], cloneObj: false, value.OptionalNumber(1, 1)),
        ["dropnew"] = value => new DialogueInstructionDrop(value[0], cloneObj: true, value.OptionalNumber(2, 1), value[1]),

        // What is heard.
        ["sound"] = value => new DialogueLineInstructionSound(value),
        ["soundstop"] = value => new DialogueLineInstructionSoundStop(value),
        ["soundtimer"] = value => new DialogueLineInstructionSoundTimer(value[0], value.Number(1, 0), value.Waits(2)),
        ["soundremap"] = value => new DialogueLineInstructionSoundRemap(value),
        ["bgm"] = value => new DialogueLineInstructionBGM(value[0], value.OptionalNumber(1, 1), syncTime: false),
        ["bgmsync"] = value => new DialogueLineInstructionBGM(value[0], value.OptionalNumber(1, 1), syncTime: true),
        ["bgmstop"] = value => new DialogueLineInstructionBGMStop(value.Number(0, 1)),
        ["bgmvolume"] = value => new DialogueLineInstructionBGMVolume(value.Number(0, 1)),

        // The scene around them.
        ["shake"] = value => new DialogueLineInstructionShake(value),
        ["camera"] = value => new DialogueInstructionCamera(value[0], value.Number(1, 0), value.Waits(2)),
        ["cutscene"] = value => new DialogueInstructionCutscene(value[0], value.Waits(1)),
        ["activate"] = value => new DialogueInstructionSetActive(value, active: true),
        ["deactivate"] = value => new DialogueInstructionSetActive(value, active: false),
        ["turnon"] = value => new DialogueInstructionOnOffSwitch(value, enable: true),
        ["turnoff"] = value => new DialogueInstructionOnOffSwitch(value, enable: false),
        ["infotip"] = value => new DialogueInstructionInfoTip(value),
        ["dooropen"] = value => new DialogueInstructionDoor(value[0], DialogueInstructionDoor.DoorAction.Open, value.Rest == "wait"),
        ["doorclose"] = value => new DialogueInstructionDoor(value[0], DialogueInstructionDoor.DoorAction.Close, value.Rest == "wait"),
        ["doorwalkto"] = value => new DialogueInstructionDoor(value[0], DialogueInstructionDoor.DoorAction.WalkTo, value.Rest == "wait"),
        ["doorpass"] = value => new DialogueInstructionDoor(value[0], DialogueInstructionDoor.DoorAction.Pass, value.Rest is "wait" or "waitcam", value.Rest == "waitcam"),
        ["doormask"] = value => new DialogueInstructionDoorMask(value[0], value[1]),
        ["hotfilter"] = value => new DialogueInstructionHotspotFilter(value),
        ["hotfilter+k"] = value => new DialogueInstructionHotspotFilterMod(value, add: true),
        ["hotfilter-k"] = value => new DialogueInstructionHotspotFilterMod(value, add: false),
        ["ptplay"] = value => new DialogueInstructionParticle(value, DialogueInstructionParticle.ParticleAction.Play),
        ["ptstop"] = value => new DialogueInstructionParticle(value, DialogueInstructionParticle.ParticleAction.Stop),
        ["ptpause"] = value => new DialogueInstructionParticle(value, DialogueInstructionParticle.ParticleAction.Pause),
        ["ptgroup"] = value => new DialogueInstructionParticle(value, DialogueInstructionParticle.ParticleAction.GroupSwitch),

        // The picture as a whole.
        ["rsort"] = value => new DialogueInstructionRenderSorting(value[0], value[1], affectChildren: false),
        ["rsortall"] = value => new DialogueInstructionRenderSorting(value[0], value[1], affectChildren: true),
        ["uiup"] = value => new DialogueInstructionUISiblingIndex(value, toFront: true),
        ["uidown"] = value => new DialogueInstructionUISiblingIndex(value, toFront: false),
        ["ppweight"] = value => new DialogueInstructionPostPWeight(value[0], value.Number(1, 0), value.Number(2, 1), value.Waits(3)),
        ["blackon"] = value => new DialogueInstructionBlackFade(value.Number(0, 0), 1, value[1] != "nowait"),
        ["blackoff"] = value => new DialogueInstructionBlackFade(value.Number(0, 0), 0, value[1] != "nowait"),
        ["blackfade"] = value => new DialogueInstructionBlackFade(value.Number(0, 0), value.Number(1, 0), value[2] != "nowait", staysClickable: true),
        ["mixer"] = value => new DialogueInstructionMixer(value[0], value.OptionalNumber(1, 0), value.Waits(2)),
        ["timescale"] = value => new DialogueInstructionTimescale(value.Number(0, 1)),
    };
}
