using System.Collections;

namespace Zyrel;

/// <summary>What cannot be chosen yet lies under a cover with a lock on it.</summary>
public sealed partial class ZyrelDraftInfoBar
{
    private const float Dimmed = 0.5f;

    private PadlockCover? padlock;

    public CanvasGroup? lockedMask;
    public Image? unlockIcon;

    /// <summary>What it costs, beside a picture of that currency.</summary>
    public Text? priceText;
    public Image? pricePen;
    public Image? priceDruem;

    private PadlockCover? Padlock => padlock ??= lockedMask is not null && unlockIcon is not null ? new(lockedMask, unlockIcon, this) : null;

    public void SetLockedStyle(bool locked)
    {
        Padlock?.SetLocked(locked);
        SetQuestBrightness(locked ? Dimmed : 1);
    }

    public void SetPrice(CurrencyUnit? price)
    {
        priceText?.Words = $"{price?.amount ?? 0}";
        pricePen?.Object.Active = price is { currencyType: CurrencyType.Pen };
        priceDruem?.Object.Active = price is { currencyType: CurrencyType.Druem };
    }

    /// <param name="onEnd">Called at once where there is no lock to be seen.</param>
    public void AnimateUnlock(ZyrelVoidDelegate? onEnd)
    {
        if (Padlock is not null) Start(Unlock(Padlock, onEnd));
        else onEnd?.Invoke();
    }

    private IEnumerator Unlock(PadlockCover padlock, ZyrelVoidDelegate? onEnd)
    {
        yield return padlock.Open(part => SetQuestBrightness(float.Lerp(Dimmed, 1, part)));
        onEnd?.Invoke();
    }

    private void SetQuestBrightness(float brightness)
    {
        foreach (var icon in (Image[])[iconQuest, iconQuestComplete, iconQuestFailed]) ZyrelTweenHelper.SetImageBrightness(icon, brightness);
    }
}
