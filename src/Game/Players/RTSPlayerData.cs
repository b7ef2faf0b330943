namespace Game.Players;

/// <summary>The player record: flags, purchases, the time zone and the values that other players are shown.</summary>
public sealed partial class RTSPlayerData : ArchivesModelBase
{
    public partial bool AlreadyCollectFirstBindAward { get; set; }
    public partial RTSOperationData CombatEffectiveness { get; set; }
    public partial KwdDictionary<int, RTSOperationData> CombatPropertyDictionary { get; set; }
    public partial RTSPlayerEvaluationScoreData PlayerEvaluationScoreData { get; set; }
    public partial bool CouldCollectFirstBindAward { get; set; }
    public partial int Timezone { get; set; }
    public partial bool InitTimeZone { get; set; }
    public partial KwdList<string> RechargeList { get; set; }
    public partial KwdList<RechargeData> RechargeData { get; set; }
    public partial bool DisplayedFirstEntrySceneAnimation { get; set; }
    public partial KwdDictionary<int, RTSOperationData> NonCombatPropertyDictionary { get; set; }
    public partial KwdDictionary<string, int> ReportUIDs { get; set; }
    public partial double AdValue { get; set; }
    public partial KwdDictionary<int, bool> PlayerFlagDic { get; set; }
    public partial KwdDictionary<int, bool> PlayerDailyFlagDic { get; set; }
    public partial int DailyFlagDays { get; set; }
    public partial FightData PvpFightingCapacity { get; set; }
    public partial ChargeData DayChargeData { get; set; }
    public partial bool AlreadyCollectFirstModifyNickName { get; set; }

    public partial KwdDictionary<string, RTSDeal> Deals { get; set; }

    /// <summary>The mails that were paid before there was a book of deals, which takes them over.</summary>
    public partial KwdDictionary<string, bool> PaidMails { get; set; }
}
