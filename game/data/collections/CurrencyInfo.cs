namespace Zyrel;

public enum CurrencyType { Druem, Pen }
public enum CurrencyUnitType { Increase, Decrease, Balance }

/// <summary>An amount of one currency: a gain, a price, or what lies in the purse.</summary>
public sealed class CurrencyUnit
{
    public CurrencyUnitType unitType;
    public CurrencyType currencyType;
    public int amount;

    /// <summary>Reads "+2 druem" or "-1 pen" from a content file; null for anything else.</summary>
    public static CurrencyUnit? Parse(string text)
    {
        if (text.Split(' ') is not [var amount, var currency]) return null;
        if (!int.TryParse(amount, out var change) || !Enum.TryParse<CurrencyType>(currency, ignoreCase: true, out var type)) return null;
        return new() { unitType = change < 0 ? CurrencyUnitType.Decrease : CurrencyUnitType.Increase, currencyType = type, amount = Math.Abs(change) };
    }
}

/// <summary>One price or reward, possibly in both currencies.</summary>
public sealed class CurrencyInfo
{
    public CurrencyUnit[] units = [];
}
