namespace Game.Rewards;

/// <summary>A reward that opens into something else.</summary>
/// <param name="parameter1">The id of a drop, a buff or a pool.</param>
/// <param name="parameter2">How often a bag is opened.</param>
[Table("shop_specialproducts")]
public sealed record SpecialProductsTableData(
    int ID,
    [Field("SpecialProductType")] SpecialProductsType type,
    [Field("SpecialProductIcon")] string iconName = "",
    [Field("SpecialProductName")] string nameKey = "",
    [Field("SpecialProductDescribe")] string descKey = "",
    string parameter1 = "",
    int parameter2 = 0)
{
    /// <summary>The drop, buff or pool; 0 for none.</summary>
    public int Target => CellParser.TryParse(parameter1, out int id) ? id : 0;

    public bool IsBuff => type is SpecialProductsType.SpecialBuff or SpecialProductsType.SpecialBuffWithDropID;
}
