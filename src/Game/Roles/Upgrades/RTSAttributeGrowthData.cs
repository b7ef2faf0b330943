namespace Game.Roles;

/// <summary>The saved growth levels by attribute id.</summary>
public sealed partial class RTSAttributeGrowthData : ArchivesModelBase
{
    public partial KwdDictionary<int, int> Attribute_Id2Lv { get; set; }

    /// <summary>Levels that do not count for the price: those held when the price ladder was restarted.</summary>
    public partial KwdDictionary<int, int> Attribute_Id2Lv_error { get; set; }
}
