namespace Game.Growth;

public sealed partial class RTSToyData : ArchivesModelBase
{
    /// <summary>The id that the next toy gets; ids are never used twice.</summary>
    public partial int ToyInstanceId { get; set; } = 1;

    public partial KwdDictionary<int, RTSToyItemData> ToyDatas { get; set; }

    /// <summary>The kind of toy whose skill was last looked at, so that it can be taken back.</summary>
    public partial int EquipedToyId { get; set; } = -1;
}
