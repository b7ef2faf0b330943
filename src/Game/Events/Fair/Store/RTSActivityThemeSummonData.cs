namespace Game.Events.Fair;

public sealed partial class RTSActivityThemeSummonData : ArchivesModelBase
{
    public partial int StageID { get; set; } = 1;

    /// <summary>The rows drawn in the present stage.</summary>
    public partial KwdList<int> AwardIDList { get; set; }

    /// <summary>The highest level drawn of each partner; the next two hold the same for relics and skills.</summary>
    public partial KwdDictionary<int, int> PartnerDic { get; set; }

    public partial KwdDictionary<int, int> RemainDic { get; set; }
    public partial KwdDictionary<int, int> SkillDic { get; set; }
    public partial int TotalTimes { get; set; }
}
