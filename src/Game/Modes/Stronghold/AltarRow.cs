namespace Game.Modes.Stronghold;

/// <summary>An altar of the stronghold. Amounts are a number and a power of ten.</summary>
/// <param name="BaseID">The pedestal it stands on.</param>
/// <param name="CollectionId">The element that suits it.</param>
/// <param name="OutputTime">The milliseconds of a step.</param>
/// <param name="MaxTime">How many steps its store holds.</param>
[Table("tribe")]
public sealed record AltarRow(
    int ID, string AltarTitleKey, string AltarKey, string SystemopenID, int BaseID, int CollectionId, int LvRequire,
    int CurrencyID, int LvUpCurrencyID, int OutputTime, float MaxTime,
    float YieldArg1, int YieldArg1_power, float YieldArg2, int YieldArg2_power, float CostArg1, int CostArg1_power, float CostArg2)
{
    public string Pedestal => $"stronghold-altar-{BaseID}";

    public string UnlockTip => TableDatas.GetRow("system_open", SystemopenID).Text("Key");

    /// <summary>A hero's level, in red when it is too low for this altar.</summary>
    public string MarkLevel(int level) => level < LvRequire ? $"<color=#FF6B62>{level}</color>" : $"{level}";
}
