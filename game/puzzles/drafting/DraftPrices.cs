namespace Zyrel;

/// <summary>What drafts cost, and how it is paid: whole or not at all.</summary>
public static class DraftPrices
{
    /// <summary>"1 Druem and 1 Pen", as people say it.</summary>
    public static string Describe(CurrencyInfo price) =>
        string.Join(L10N.Localize("$<Currency-And>", inScene: false), price.units.Select(static unit => string.Format(L10N.Localize($"$<Currency-{unit.currencyType}>", inScene: false), unit.amount)));

    /// <summary>Whoever only goes on pressing, as one does while a draft types itself, pays nothing.</summary>
    /// <param name="question">With {0} where the price belongs.</param>
    public static void Ask(string question, CurrencyInfo price, Action yes)
    {
        var words = string.Format(L10N.Localize(question, inScene: false), Describe(price));
        var layer = UINavigator.ShowTopConfirm(words, yes, static () => { }, xl: false, textCenter: true);
        layer?.SetAnswersOf(question);
        layer?.BeginAtCancel();
    }

    /// <summary>Evenings whose quest is won tell themselves.</summary>
    public static bool Pay(CurrencyInfo price, DraftTopic topic)
    {
        if (topic.IsFree) Log.Info("Stage quest complete, unlock with zero cost.");
        else if (!ZData.Save.currencySave.ApplyCurrencyInfo(price))
        {
            UINavigator.ShowBannerModalPopup_NoCoin();
            return false;
        }
        return true;
    }
}
