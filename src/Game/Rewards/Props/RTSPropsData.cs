namespace Game.Rewards;

/// <summary>The saved props by id.</summary>
public sealed partial class RTSPropsData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSPropsItemData> DataDic { get; set; }
}
