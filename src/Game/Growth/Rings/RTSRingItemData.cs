namespace Game.Growth;

public sealed partial class RTSRingItemData : ArchivesModelBase
{
    public partial int ID { get; set; }
    public partial int Lv { get; set; }
    public partial KwdList<RTSRingSubAttributeData> SubAttributeList { get; set; }
    public partial int EnhancementLv { get; set; }
    public partial int InstanceID { get; set; }

    /// <summary>Null for a ring that the table no longer has.</summary>
    internal RingTableData? Row => Rows<RingTableData>.Find(ID);
}
