namespace Zyrel;

/// <summary>What drafts cost, and how it is paid: whole or not at all.</summary>
public static class DraftPrices
{
    /// <summary>Evenings whose quest is won tell themselves. Others may have no price at all.</summary>
    public static bool IsFree(CurrencyInfo price, DraftTopic topic) => topic.IsFree || !price.units.Any(static unit => unit.unitType == CurrencyUnitType.Decrease);

    /// <summary>Asks for a price, if there is one, and says what the player has. Whoever only goes on pressing, as one does while a draft types itself, pays nothing.</summary>
    /// <param name="question">With {0} where the price belongs.</param>
    public static void Ask(string question, CurrencyInfo price, DraftTopic topic, Action yes)
    {
        if (IsFree(price, topic))
        {
            yes();
            return;
        }
        var purse = price.units.Select(static unit => (unit.currencyType, ZData.Save.currencySave.GetBalance(unit.currencyType)));
        var words = $"{Say(question, price.units.Select(static unit => (unit.currencyType, unit.amount)))}\n{Say("$<UI-Draft-Purse>", purse)}";
        UINavigator.ShowTopConfirm(words, yes, static () => { }, xl: false, textCenter: true)?.SetAnswersOf(question);
    }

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

    /// <summary>Puts money into a sentence as people say it: "1 Druem and 2 pens".</summary>
    private static string Say(string sentence, IEnumerable<(CurrencyType Currency, int Amount)> money) => string.Format(L10N.Localize(sentence, inScene: false),
        string.Join(L10N.Localize("$<Currency-And>", inScene: false), money.Select(static unit => string.Format(L10N.Localize(unit.Amount == 1 ? $"$<Currency-{unit.Currency}>" : $"$<Currency-{unit.Currency}s>", inScene: false), unit.Amount))));
}
