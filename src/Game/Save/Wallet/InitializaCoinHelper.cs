using System.Globalization;

namespace Game.Save;

/// <summary>The balances a new player starts with; a cell that is no number means none.</summary>
public static class InitializaCoinHelper
{
    public static OperationData GetInitializaData(int id) => OperationData.Create(GetInitializaNumber(id), 0);

    public static long GetInitializaNumber(int id) =>
        long.TryParse(CurrencyHelper.Cell(id, "Initial"), CultureInfo.InvariantCulture, out var value) ? value : 0;

    public static int GetInitializaKey(int id) =>
        int.TryParse(CurrencyHelper.Cell(id, "FreeCeiling"), CultureInfo.InvariantCulture, out var value) ? value : 0;
}
