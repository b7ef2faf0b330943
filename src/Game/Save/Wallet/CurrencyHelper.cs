using System.Globalization;

namespace Game.Save;

/// <summary>Reads the table of currencies. The integer readers fail on a cell that is no integer.</summary>
public static class CurrencyHelper
{
    public const string TableName = "currency";

    private static readonly Dictionary<int, Func<int>> GrowingLimits =
        Handlers.Find<CurrencyLimitAttribute, int, Func<int>>(mark => mark.Currency);

    public static bool IsCurrency(int type) => TableDatas.HasId(TableName, type);

    public static string? GetCurrencyIconName(int currencyID) => Cell(currencyID, "Icon");

    public static string? GetCurrencyNameKey(int currencyID) => Cell(currencyID, "NameKey");

    public static string? GetCurrencyDescKey(int currencyID) => Cell(currencyID, "DescribeKey");

    /// <summary>The rewarded ad that is offered when the player lacks this currency.</summary>
    public static int GetCurrencyAdID(int currencyID) => Integer(currencyID, "Advert_ID");

    public static int GetCurrencyAdAwardQuantity(int currencyID) => Integer(currencyID, "Advert_Quantity");

    /// <summary>The most that daily refills and recovery over time bring the currency up to.</summary>
    public static int GetFreeUpperLimit(int currencyID) => Integer(currencyID, "FreeCeiling");

    /// <summary>The maximum shown beside the balance; the wallet does not enforce it.</summary>
    public static int GetMaxValue(int currencyID) =>
        GrowingLimits.TryGetValue(currencyID, out var limit) ? limit() : Integer(currencyID, "LimitValue");

    public static int GetInitialValue(int currencyID) => int.CreateSaturating(InitializaCoinHelper.GetInitializaNumber(currencyID));

    internal static string? Cell(int currencyID, string column) => TableDatas.GetData(TableName, currencyID, column);

    private static int Integer(int currencyID, string column) =>
        int.TryParse(Cell(currencyID, column), CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"Currency {currencyID} needs an integer in column {column}.");
}
