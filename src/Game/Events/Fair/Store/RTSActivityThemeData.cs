namespace Game.Events.Fair;

public sealed partial class RTSActivityThemeData : ArchivesModelBase
{
    /// <summary>The runs by theme id, each until its end award is handed out.</summary>
    public partial KwdDictionary<int, RTSActivityThemeItemData> DataDic { get; set; }

    /// <summary>The theme types, not ids, whose souvenir on the map was collected.</summary>
    public partial KwdList<int> CollectedAwardThemeIDList { get; set; }

    public partial KwdList<int> ParticipatedInThemeIDList { get; set; }
}
