/*
 * Gives the rest of the game access to the saved player record in Data, mostly through thin
 * getters and setters. Lasting and daily flags sit in two separate dictionaries; the daily one is
 * emptied by ClearFlagsOfEarlierDays, which runs in OnFinished and before a daily read, but not
 * before a write. OnFinished also hands the record's time zone to ServerTimeManager. ChangeUser
 * calls Save and drops the live attributes, which then stay null until SetMainRoleProperty and
 * SetNonRoleProperty are called again.
 */
namespace Game.Players;

/// <summary>The store of the player record: flags for good and for a day, reports, the rating prompt and the time zone.</summary>
public sealed partial class Player : ArchiveStore<Player, RTSPlayerData>
{
    public const int PLAYER_FLAG_FISH_FIRST_POND = 0;
    public const int PLAYER_FLAG_FISH_FIRST_ENTER = 1;
    public const int PLAYER_FLAG_FIRST_RECHARGE_FLAG = 2;
    public const int PLAYER_FLAG_FIRST_RECHARGE_RECEIVE_FLAG = 3;
    public const int PLAYER_FLAG_BLOCWAR_MAINPANEL_FIRST_ENTER = 4;
    public const int PLAYER_FLAG_BLOCWAR_DEVELOPPANEL_FIRST_ENTER = 5;

    /// <summary>
    /// These are keys of the daily dictionary, so a number may equal one of the lasting flags
    /// above. They are stored in the record: renumbering one would give entries already saved
    /// another meaning.
    /// </summary>
    public const int PLAYER_DAILY_FLAG_FISH_RESTAURANT_KING_TIPS = 0;
    public const int PLAYER_DAILY_LORD_KING_TIPS = 1;
    public const int PLAYER_DAILY_LORD_KING_ATTACKCOUNT = 2;
    public const int PLAYER_DAILY_LORD_CONSTELLATIONTOWER = 3;
    public const int PLAYER_DAILY_LORD_KING_ATTACKFREE = 4;
    public const int PLAYER_DAILY_LORD_KING_HELPFREE = 5;
    public const int PLAYER_DAILY_PRIVILEGE_SIGNIN = 6;
    public const int PLAYER_DAILY_PRIVILEGE_FREEDAILYBOX = 7;
    public const int PLAYER_DAILY_UNION_GIFT = 9;

    private const int NickNameAwardConfig = 441;
    private const int BindAwardConfig = 442;

    public static int BindAwardType => BaseConfig.Int(BindAwardConfig, 1);

    public static int BindAwardCount => BaseConfig.Int(BindAwardConfig, 2);

    public static int ModifyNickNameAwardType => BaseConfig.Int(NickNameAwardConfig, 1);

    public static int ModifyNickNameAwardCount => BaseConfig.Int(NickNameAwardConfig, 2);

    public RTSPlayerData PlayerData => Data;

    public ChargeData DayChargeData => Data.DayChargeData;

    public int EveluationScore_PopupTimes
    {
        get => Data.PlayerEvaluationScoreData.PopupTimes;
        set => Data.PlayerEvaluationScoreData.PopupTimes = value;
    }

    public int EvaluationScore_LastStarNum
    {
        get => Data.PlayerEvaluationScoreData.LastStarNum;
        set => Data.PlayerEvaluationScoreData.LastStarNum = value;
    }

    public long EvaluationScore_LastPopupTime
    {
        get => Data.PlayerEvaluationScoreData.LastPopupTIme;
        set => Data.PlayerEvaluationScoreData.LastPopupTIme = value;
    }

    /// <summary>Has the record saved after one of its plain objects was changed in place.</summary>
    public void SaveRTS() => Data.SetDirty();

    /// <summary>
    /// The default counts only while the flag has no entry; a stored false is returned even if the
    /// default is true.
    /// </summary>
    public bool GetPlayerFlag(int flagID, bool defaultValue = false) => Data.PlayerFlagDic.GetValueOrDefault(flagID, defaultValue);

    public void SetPlayerFlag(int flagID, bool value) => Data.PlayerFlagDic[flagID] = value;

    public bool GetPlayerFlag_Daily(int flagID, bool defaultValue = false)
    {
        ClearFlagsOfEarlierDays();
        return Data.PlayerDailyFlagDic.GetValueOrDefault(flagID, defaultValue);
    }

    /// <summary>Only reads notice a new day: read the flag first, or the day's first read clears it again.</summary>
    public void SetPlayerFlag_Daily(int flagID, bool value) => Data.PlayerDailyFlagDic[flagID] = value;

    public int ReportTimes(string uid) => Data.ReportUIDs.GetValueOrDefault(uid);

    /// <summary>
    /// A uid without an entry counts as 0, so the first report stores 1 and the second 2.
    /// </summary>
    public void ReportUser(string uid) => Data.ReportUIDs[uid] = ReportTimes(uid) + 1;

    public override void OnFinished()
    {
        // A record whose zone was never settled gets offset 0 and is marked, so this happens once;
        // records from CreateData arrive with the mark set.
        if (!Data.InitTimeZone)
        {
            Data.Timezone = 0;
            Data.InitTimeZone = true;
        }

        ServerTimeManager.Instance.UserTimeZone = Data.Timezone;
        ClearFlagsOfEarlierDays();
    }

    public override void ChangeUser()
    {
        Save();
        MainRoleProperty = null;
        NonCombatProperty = null;
    }

    // The zone is settled once, so that travelling neither repeats nor skips a day.
    protected override RTSPlayerData CreateData() => new(true)
    {
        CombatEffectiveness = OperationData.One.ToRTSOperationData(),
        Timezone = Time.Clock.GetLocalNow().Offset.Hours,
        InitTimeZone = true,
    };

    private void ClearFlagsOfEarlierDays()
    {
        if (TimeProxy.GetInstance().IsDue(Data.DailyFlagDays))
        {
            // Clearing and stamping belong together: without the new stamp, a later read on the
            // same day could wipe flags set since.
            Data.PlayerDailyFlagDic.Clear();
            Data.DailyFlagDays = TimeHelper.Today;
        }
    }
}
