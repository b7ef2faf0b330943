namespace Game.Modes.Stronghold;

/// <summary>An altar of the stronghold.</summary>
/// <param name="OutputTime">The milliseconds of a step.</param>
/// <param name="MaxTime">How many steps its store holds.</param>
[Table("tribe")]
public sealed record AltarRow(
    int ID, string AltarTitleKey, string AltarKey, string SystemopenID, int CollectionId, int LvRequire, int CurrencyID, int LvUpCurrencyID,
    int OutputTime, float MaxTime, float YieldArg1, float YieldArg2, float CostArg1, float CostArg2)
{
    public string SignIcon => TableDatas.GetRow(RoleTableData.GroupTable, CollectionId).Text("Icon");

    public string SignKey => TableDatas.GetRow(RoleTableData.GroupTable, CollectionId).Text("ConstellationKey");

    public bool Suits(int roleID) => TableDatas.GetRow("lead", roleID).Int("Constellation") == CollectionId;
}
