namespace Game.Modes.Dungeons;

public sealed partial class RTSAssaultV2Data : ArchivesModelBase
{
    public partial int Lv { get; set; } = -1;
    public partial KwdList<RTSMember> TeamMembers { get; set; }

    /// <summary>-1 while no run exists.</summary>
    public partial int CompletedProgressID { get; set; } = -1;

    public partial bool IsPlayedAd { get; set; }

    /// <summary>One for each completed step, and then the pick of the current one.</summary>
    public partial KwdList<RTSEntry> Entries { get; set; }

    public partial bool IsQuicklyFarm { get; set; }
    public partial KwdDictionary<int, KwdList<RTSAssaultTag>> Tags { get; set; }

    /// <summary>The picks as older saves hold them.</summary>
    public partial KwdList<int> ProgressStatus { get; set; }

    /// <summary>The index of the picked tag, by step.</summary>
    public partial KwdDictionary<int, int> ProgressStatusDic { get; set; }
}
