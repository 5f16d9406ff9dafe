using System.Collections;

namespace Zyrel;

/// <summary>The places of a question have to be paid for, unless the quest of that evening is won.</summary>
public sealed partial class ZyrelDraftUI
{
    private bool IsLocked(DraftStepSave step) =>
        !step.isStepEnd && topic.GetStep(step.stepID) is { IsEventQuestion: true } && !ZData.Save.currencySave.IsDraftStepUnlocked(topic.id, step.stepID);

    private void TryAutoUnlockEventSlots()
    {
        if (IsLocked(draft.steps[Current]) && topic.IsFree) TryUnlockCurrentStepEventSlots();
    }

    private void ShowUnlockEventSlotPrompt()
    {
        if (topic.IsFree) TryUnlockCurrentStepEventSlots();
        else DraftPrices.Ask("$<UI-Draft-OpenPlaces>", ZData.Config.currencyConfig.unlockDraftEventSlot, TryUnlockCurrentStepEventSlots);
    }

    private void TryUnlockCurrentStepEventSlots()
    {
        if (!DraftPrices.Pay(ZData.Config.currencyConfig.unlockDraftEventSlot, topic)) return;
        ZData.Save.currencySave.SetDraftStepUnlocked(topic.id, Step.id);
        Save();
        Start(Unlock());
    }

    private IEnumerator Unlock()
    {
        entrance.board.Interactable = false;
        yield return View.AnimateUnlockEventSlots();
        entrance.board.Interactable = true;
        RefreshCandidates();
        if (!topic.IsFree && ZData.Save.currencySave.GetBalance(CurrencyType.Pen) == 0) ZData.Config.uiGuideConfig.TryTriggerRunOutOfPenGuide();
    }
}
