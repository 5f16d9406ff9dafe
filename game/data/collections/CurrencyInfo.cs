namespace Zyrel;

public enum CurrencyType { Druem, Pen }
public enum CurrencyUnitType { Increase, Decrease, Balance }

/// <summary>An amount of one currency: a gain, a price, or what lies in the purse.</summary>
public sealed class CurrencyUnit
{
    public CurrencyUnitType unitType;
    public CurrencyType currencyType;
    public int amount;
}

/// <summary>One price or reward, possibly in both currencies.</summary>
public sealed class CurrencyInfo
{
    public CurrencyUnit[] units = [];
}
