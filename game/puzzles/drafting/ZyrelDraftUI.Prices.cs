using System.Collections;

namespace Zyrel;

/// <summary>The places of a question have to be paid for, unless the quest of that evening is won.</summary>
public sealed partial class ZyrelDraftUI
{
    private static CurrencyInfo Price => ZData.Config.currencyConfig.unlockDraftEventSlot;

    private bool IsLocked(DraftStepSave step) =>
        !step.isStepEnd && topic.GetStep(step.stepID) is { IsEventQuestion: true } && !ZData.Save.currencySave.IsDraftStepUnlocked(topic.id, step.stepID);

    private void TryAutoUnlockEventSlots()
    {
        if (IsLocked(draft.steps[Current]) && DraftPrices.IsFree(Price, topic)) TryUnlockCurrentStepEventSlots();
    }

    private void ShowUnlockEventSlotPrompt() => DraftPrices.Ask("$<UI-Draft-OpenPlaces>", Price, topic, TryUnlockCurrentStepEventSlots);

    private void TryUnlockCurrentStepEventSlots()
    {
        if (!DraftPrices.Pay(Price, topic)) return;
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
        if (!DraftPrices.IsFree(Price, topic) && ZData.Save.currencySave.GetBalance(CurrencyType.Pen) == 0) ZData.Config.uiGuideConfig.TryTriggerRunOutOfPenGuide();
    }
}
