using Game.Events.Holy;

namespace Game.Events.Fair;

/// <summary>One run of a theme: its own copy of the player's progress, and what it took from the theme's row when it began.</summary>
public sealed partial class RTSActivityThemeItemData : ArchivesModelBase
{
    public partial int CurrentEpisodeID { get; set; }
    public partial int CurrentEpisodeMode { get; set; }
    public partial RTSAttributeGrowthData AtttributeGrowthData { get; set; }
    public partial int ThemeID { get; set; }
    public partial RTSRoleData RoleData { get; set; }
    public partial RTSActivityThemeSummonData SummonData { get; set; }
    public partial RTSPropsData PropsData { get; set; }
    public partial RTSRemain RemainsData { get; set; }
    public partial RTSSkillSlotData SkillmentData { get; set; }
    public partial RTSPartner PartnerData { get; set; }
    public partial bool AutoReleaseSkill { get; set; }
    public partial int CurrentTaskID { get; set; }
    public partial RTSActivityThemePassData PassData { get; set; }

    /// <summary>By settlement time: the rank as the key, and "1" as the value once the award is received.</summary>
    public partial KwdDictionary<int, RTSKeyValuePairData> RankAwardData { get; set; }

    public partial bool FirstEnterActivityThemeScene { get; set; } = true;

    /// <summary>What was spent at the store during the run, in US cents.</summary>
    public partial int AddUpPay { get; set; }

    public partial int ThemType { get; set; }
    public partial KwdList<int> ActivedBuffIDs { get; set; }
    public partial int RankingForDisplay { get; set; }

    /// <summary>When the theme was last announced; -1 if never.</summary>
    public partial long PopUpPackageStamp { get; set; } = -1;

    public partial RTSHoly HolyData { get; set; }
    public partial int BattlePassID { get; set; }
    public partial int RankRewardType { get; set; }
    public partial int RankRobotType { get; set; }
    public partial bool MagicOpen { get; set; }
    public partial int StarGiftOpen { get; set; }
    public partial int StarTargetOpen { get; set; }

    /// <summary>The idle gold is counted from here; 0 before the first visit has ended.</summary>
    public partial long LastLeaveTime { get; set; }

    public partial int BasicRoleID { get; set; }
    public partial int SpecialRoleID { get; set; }
    public partial int SpecialRolePackageID { get; set; }
    public partial string SpecialRolePackageIcon { get; set; }

    /// <summary>The place of the run's level in its chain, from 1; 0 for an unknown level.</summary>
    public int GetLevelNumber() => LevelCatalogue.Find(CurrentEpisodeID)?.levelHeadlineID ?? 0;
}
