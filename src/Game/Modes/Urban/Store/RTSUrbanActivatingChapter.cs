namespace Game.Modes.Urban;

public sealed partial class RTSUrbanActivatingChapter : ArchivesModelBase
{
    public partial int RolePositionX { get; set; }

    public partial int RolePositionY { get; set; }

    public partial KwdList<int> ChoosedBuffList { get; set; }

    /// <summary>Whether a run is under way.</summary>
    public partial bool IsValid { get; set; }

    public partial int ChapterID { get; set; } = -1;

    /// <summary>Until the run's piece and items have been placed.</summary>
    public partial bool IsNew { get; set; } = true;

    public partial KwdDictionary<int, RTSUrbanItem> Items { get; set; }

    /// <summary>The item whose battle has been won, until the map has been told; else 0.</summary>
    public partial int BeatenItemID { get; set; }

    public partial KwdList<int> DeadRoleIDs { get; set; }

    /// <summary>The team in fighting order; it is kept from run to run.</summary>
    public partial KwdList<int> BattleRoleIDs { get; set; }

    /// <summary>What each altar that was looked at offers.</summary>
    public partial KwdDictionary<int, KwdList<int>> ToChooseBuffs { get; set; }

    /// <summary>Whether an offer can still be drawn anew.</summary>
    public partial bool HasBuffAd { get; set; }

    public partial int RebornAdTimes { get; set; }
}
