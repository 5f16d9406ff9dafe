namespace Zyrel;

/// <summary>The player's purse, and what was earned and bought so far.</summary>
public sealed partial class ZyrelCurrencySaveData
{
    public bool hasGotInitialGain;
    public List<CurrencyUnit> balances = [];

    /// <summary>Stages whose quest has already paid.</summary>
    public List<StageIDPair> questSuccessStageRecords = [];
    public List<DraftConsumptionSave> unlockedDraftTopics = [];
    public List<string> obtainedDropKeys = [];

    public CurrencyUnit GetBalanceUnit(CurrencyType type) =>
        balances.Find(type, static (unit, type) => unit.currencyType == type, autoCreate: true,
            static type => new() { unitType = CurrencyUnitType.Balance, currencyType = type })!;

    public int GetBalance(CurrencyType type) => GetBalanceUnit(type).amount;
    public string GetBalanceText(CurrencyType type) => $"x {GetBalance(type)}";
    public static string GetBalanceText_Infinite() => "x ∞";
    public bool CheckBalance(CurrencyType type, int consumeAmount) => GetBalance(type) >= consumeAmount;

    /// <summary>False, and nothing changes, when there is not enough to take away.</summary>
    public bool ChangeBalance(CurrencyType type, int increaseAmount)
    {
        if (!CheckBalance(type, -increaseAmount)) return false;
        GetBalanceUnit(type).amount += increaseAmount;
        return true;
    }

    /// <summary>Whether the purse could pay each single amount. What one currency costs in several amounts is not added up.</summary>
    public bool CheckCurrencyInfo(CurrencyInfo? info) =>
        info is null || Array.TrueForAll(info.units, unit => unit.unitType != CurrencyUnitType.Decrease || CheckBalance(unit.currencyType, unit.amount));

    /// <summary>Gains and pays everything or, when a price is too high, nothing.</summary>
    public bool ApplyCurrencyInfo(CurrencyInfo? info)
    {
        if (info is null) return true;
        var prices = info.units.Where(static unit => unit.unitType == CurrencyUnitType.Decrease).GroupBy(static unit => unit.currencyType);
        if (!prices.All(price => CheckBalance(price.Key, price.Sum(static unit => unit.amount)))) return false;
        var isWhole = true;
        foreach (var unit in info.units) isWhole &= ApplyCurrencyUnit(unit);
        return isWhole;
    }

    public bool ApplyCurrencyUnit(CurrencyUnit? unit) => unit?.unitType switch
    {
        CurrencyUnitType.Increase => ChangeBalance(unit.currencyType, unit.amount),
        CurrencyUnitType.Decrease => ChangeBalance(unit.currencyType, -unit.amount),
        _ => false,
    };
}
