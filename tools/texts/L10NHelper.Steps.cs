namespace Zyrel.Texts;

internal static partial class L10NHelper
{
    /// <summary>Where players read words of config files: the file, the way to them, and the key that they get.</summary>
    /// <remarks>"{maps}" is the number or name of that record, "{#}" the place in the list, "{file}" the file's name.</remarks>
    private const string Steps = """
        mindmaps     maps.name                                    Mindmap{maps}
        mindmaps     maps.nodes.info                              Mindmap{maps}-{nodes}
        mindmaps     maps.nodes.extra.qedExtraInfos               Mindmap{maps}-QEDTip{#}
        tutorials    tutorialGroups.notes.info                    Tutorial{tutorialGroups}-{notes}
        tutorials    tutorialGroups.notes.variations.info         Tutorial{tutorialGroups}-{notes}-{variations}
        guides       guideGroups.steps.infoBoxText                UIGuide{guideGroups}-{#}
        geography    regions.displayName                          GeoRegion-{regions}
        geography    geographyNotes.geographyName                 GeoNote-{geographyNotes}-Name
        geography    geographyNotes.geographyDescription          GeoNote-{geographyNotes}-Info
        geography    geographyNotes.geographyHint                 GeoNote-{geographyNotes}-Hint
        locations    dayparts.displayName                         Daypart-{dayparts}
        locations    storylines.displayName                       Storyline-{storylines}
        role-icons   roleIcons.invalidInteractionLine             InvalidInteractionLine-{roleIcons}
        role-icons   roleIcons.occupiedInteractionLine            OccupiedInteractionLine-{roleIcons}
        role-icons   defaultInvalidInteractionLine                InvalidInteractionLineDefault
        role-icons   defaultOccupiedInteractionLine               OccupiedInteractionLineDefault
        memories     memories.summary                             Memorie{memories}-Summary
        memories     memories.unlockHint                          Memorie{memories}-Hint
        memories     memories.unlockResponse                      Memorie{memories}-Get
        memories     memories.page.info                           Memorie{memories}-Pages
        memories     pellrowPostcards.page.info                   PellrowPostcard{pellrowPostcards}-Pages
        timeline     days.displayName                             Day-{days}
        timeline     locations.displayName                        MapLabel-{locations}
        timeline     dayparts.timemarks.infoText                  Timemark-Day{dayparts}-{timemarks}
        storylines   stageStatusText_Success                      StageStatus_Success
        storylines   stageStatusText_Failed                       StageStatus_Failed
        storylines   stageStatusText_Default                      StageStatus_Default
        storylines   stageStatusText_Begun                        StageStatus_Begun
        storylines   specialRoleNarrations.roleNarrationGameClear GameClearNarration-{specialRoleNarrations}
        storylines   storylines.storylineTitle                    Storyline-{storylines}
        storylines   storylines.storylineInfo                     Storyline-{storylines}-Info
        stages/*     stageName                                    Stage{file}-Name
        stages/*     defaultSummary.info                          Stage{file}-InfoDefault
        stages/*     failedSummary.info                           Stage{file}-InfoFailed
        stages/*     successSummary.info                          Stage{file}-InfoSuccess
        stages/*     roleNarrationBefore                          Stage{file}-NarrationBefore
        stages/*     roleNarrationAfter                           Stage{file}-NarrationAfter
        stages/*     storyEvents.info.text                        Stage{file}-Event{info}
        stages/*     storyEvents.overrideOptions.text             Stage{file}-Event{storyEvents}-Option{overrideOptions}
        stages/*     questChain.events.info.text                  Stage{file}-Quest{info}
        stages/*     questChain.events.extraStampInfoText         Stage{file}-Quest{events}-Extra
        stages/*     questChain.events.laterTexts.text            Stage{file}-Quest{events}-Extra{#}
        stages/*     questChain.events.summary.info               Stage{file}-Quest{events}-Info
        stages/*     effectChains.events.info.text                Stage{file}-EffectChain{effectChains}-{info}
        stages/*     effectChainsV2.sequence.dialogue             Stage{file}-EffectSlide{effectChainsV2}-{#}
        stages/*     stageComment                                 Stage{file}-Time
        stages/*     tasks.taskInfo                               Stage{file}-Task{tasks}
        stages/*     clues.clueTitle                              Stage{file}-Clue{clues}
        stages/*     clues.clueDescription                        Stage{file}-Clue{clues}-Info
        stages/*     checkpoints.checkpointTitle                  Stage{file}-Checkpoint{checkpoints}
        stages/*     effects.butterflyEffectInfo                  Stage{file}-Effect{effects}
        items        *.label                                      InvItem-{*}
        items        *.texts.1                                    InvItem-{*}-Label
        board        roles.displayName                            BBSUser-{roles}-Name
        board        roles.profession                             BBSUser-{roles}-Role
        board        groups.posts.info                            BBS{groups}#{posts}
        board        groups.posts.replies.info                    BBS{groups}#{posts}-{replies}
        drafts       topics.title                                 Draft{topics}
        drafts       topics.steps.info                            Draft{topics}-{steps}
        drafts       topics.steps.options.text                    Draft{topics}-{steps}-{options}
        reasoning    topics.title                                 Reason{topics}
        reasoning    topics.steps.hint.info                       Reason{topics}-{steps}
        reasoning    stageInferences.events.info.text             InferEvent@{stageInferences}#{info}
        gadgets      storyGadgets.storyGadgetName                 Gadget-{storyGadgets}-Name
        gadgets      storyGadgets.storyGadgetDescription          Gadget-{storyGadgets}-Info
        item-details infos.text                                   CloseUp-{infos}
        """;
}
