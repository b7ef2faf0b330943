namespace Game.Roles;

/// <summary>The free gift and the paid package for one star of one hero: a row of "exclusivestar_gift".</summary>
public sealed class RisingStarTableData(TableDatas.RowHandle row)
{
    public int id { get; } = row.IntID;

    public int roleID { get; } = row.Int("LeadID");

    public int starNum { get; } = row.Int("MosterStars");

    public int dropID_free { get; } = row.Int("FreeDropID");

    public int dropID_package { get; } = row.Int("DropID");

    public int purchaseLimitedTimes { get; } = row.Int("QuotaNum");

    public float price { get; } = row.Float("Price");

    public string payID { get; } = row.Text("PriceID");

    public string discount { get; } = row.Text("Discount");
}
