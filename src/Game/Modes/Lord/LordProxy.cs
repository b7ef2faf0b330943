namespace Game.Modes.Lord;

/// <summary>The lord feature: the player's relation, the attacks and refreshes of the day, and the tribute.</summary>
public sealed partial class LordProxy : ArchiveStore<LordProxy, RTSLordData>
{
    public const int ATTACK_COUNT_ID = 0;
    public const int ATTACK_REFRESH_COUNT_ID = 3;
    public const int HELP_REFRESH_COUNT_ID = 4;

    private const int TributeConfig = 420;
    private const int SlaveBonusConfig = 421;
    private const int FreeAttackRefreshConfig = 422;
    private const int RefreshPriceConfig = 423;
    private const int AttacksConfig = 425;
    private const int SlaveLimitConfig = 429;
    private const int RegenerationConfig = 434;
    private const int FreeHelpRefreshConfig = 439;
    private const int TributeCapConfig = 451;
    private const int MostSlaves = 5;

    /// <summary>Null until the server has answered.</summary>
    public LordSlaveInfo? LordSlaveInfo { get; set; }

    public LordMiniData? LordMiniData { get; set; }

    public LordMailBox Mail { get; private set; } = new();

    public PvpLineup Lineup => new(Data.RoleInfoList, Data.PvpRoles);

    public static int MaxAttackCount => BaseConfig.Int(AttacksConfig);

    public int AttacksLeft => MaxAttackCount - CanAttackCount();

    /// <summary>Null while all attacks are there.</summary>
    public long? SecondsToNextAttack => CanAttackCount() > 0 ? Data.AddAttackCountStemp + BaseConfig.Int(RegenerationConfig) - Now : null;

    public int SlaveCount => LordSlaveInfo?.SlaveInfo.Count ?? LordMiniData?.slaves ?? 0;

    /// <summary>Until the player may call for help again.</summary>
    public long HelpCooldown => LordSlaveInfo?.SelfInfo.SendHelpTime is > 0 and var asked ? asked + TimeHelper.SecondsPerDay + 1 - Now : 0;

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    private int? LordStage => LordSlaveInfo != null ? LordSlaveInfo.LordInfo?.StageId
        : LordMiniData is { hasLord: true } ? LordMiniData.LordStage : null;

    /// <summary>One more slave for each threshold that the stage lies beyond.</summary>
    public static int GetMaxSlaveCount(int? maxStage = null) => Enumerable.Range(1, MostSlaves)
        .Count(place => SlaveThreshold(place) < (maxStage ?? LevelHelper.GetInstance().MaxEpisodeIDOfMainType));

    public static int SlaveThreshold(int place) => BaseConfig.Int(SlaveLimitConfig, place);

    public bool IsMyLord(string uid) => LordSlaveInfo?.LordInfo?.Uid == uid;

    public bool ShowRed() => IsLoaded && SystemManagement.IsSystemOpen(SystemIds.Lord)
        && (Mail.MailRed() || (AttacksLeft > 0 && !Player.GetInstance().GetPlayerFlag_Daily(Player.PLAYER_DAILY_LORD_KING_ATTACKCOUNT)));

    /// <summary>The attacks in use, after those that have grown back by now.</summary>
    public int CanAttackCount()
    {
        var (used, period) = (Counter(ATTACK_COUNT_ID), BaseConfig.Int(RegenerationConfig));
        if (used > 0 && period > 0 && (Now - Data.AddAttackCountStemp) / period is > 0 and var steps)
        {
            used = Data.IntDIc[ATTACK_COUNT_ID] = (int)Math.Max(0, used - (steps * BaseConfig.Int(RegenerationConfig, 2)));
            Data.AddAttackCountStemp = used > 0 ? Data.AddAttackCountStemp + (steps * period) : 0;
        }

        return used;
    }

    public void UseAttack()
    {
        var used = CanAttackCount();
        if (used == 0)
        {
            Data.AddAttackCountStemp = Now;
        }

        Data.IntDIc[ATTACK_COUNT_ID] = Math.Min(MaxAttackCount, used + 1);
        MSG_LORD_ADDATTACTTIMES.Post();
    }

    /// <summary>Of the list with that counter; Left is below 0 once refreshes have been paid for.</summary>
    public (int Left, int PerDay) FreeRefreshes(int counter)
    {
        var perDay = BaseConfig.Int(counter == HELP_REFRESH_COUNT_ID ? FreeHelpRefreshConfig : FreeAttackRefreshConfig);
        return (perDay - Counter(counter), perDay);
    }

    public void OnGM_ClearAttackTimes() => Data.IntDIc[ATTACK_COUNT_ID] = 0;

    public void OnGM_ClearHelpTimes() => Data.IntDIc[HELP_REFRESH_COUNT_ID] = 0;

    public void AddRefreshCount(int counter) => Data.IntDIc[counter] = Counter(counter) + 1;

    public (int Currency, int Amount) GetAttackRefreshCost()
    {
        var paidToday = -FreeRefreshes(ATTACK_REFRESH_COUNT_ID).Left;
        return (BaseConfig.Int(RefreshPriceConfig), BaseConfig.Int(RefreshPriceConfig, 2 + Math.Clamp(paidToday, 0, 2)));
    }

    /// <summary>The lord's share of collected idle gold; 0 for a player who serves nobody.</summary>
    public float GetGoldToLordPercent() => LordStage == null ? 0 : BaseConfig.Float(TributeConfig, 2);

    /// <summary>The share of extra idle things that the player's slaves bring in.</summary>
    public float GetSlaveAddItemPercent() => BaseConfig.Float(SlaveBonusConfig) * SlaveCount;

    /// <summary>The most that one tribute may be; -1 for no limit.</summary>
    public OperationData GetMaxUploadGoldByLevel() =>
        LordStage is > 0 and int stage && OnHookSystemData.GetTableData(OnHookSystem.GetDropIDByLevel(stage)) is { } yield
            ? yield.dropGoldCountPerMin * (OperationData)BaseConfig.Long(TributeCapConfig)
            : -1L;

    public override void ChangeUser()
    {
        base.ChangeUser();
        (LordSlaveInfo, LordMiniData, Mail) = (null, null, new());
    }

    // Each counter has a daily flag of the player's, which the day change clears.
    private int Counter(int id)
    {
        var flag = id switch
        {
            ATTACK_COUNT_ID => Player.PLAYER_DAILY_LORD_KING_TIPS,
            ATTACK_REFRESH_COUNT_ID => Player.PLAYER_DAILY_LORD_KING_ATTACKFREE,
            _ => Player.PLAYER_DAILY_LORD_KING_HELPFREE,
        };
        if (!Player.GetInstance().GetPlayerFlag_Daily(flag))
        {
            Player.GetInstance().SetPlayerFlag_Daily(flag, true);
            Data.IntDIc[id] = 0;
        }

        return Data.IntDIc.GetValueOrDefault(id);
    }

    [GameStep(GamePhase.Start, 25)]
    private void AddRedpoint() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, ShowRed);

    [GameStep(GamePhase.StartUp, 33)]
    private void Init()
    {
        LordMiniData = RTSManager.GetInstance().LordMiniDataJson is { } summary ? RankSystem.JsonToObj<LordMiniData>(summary) : null;
        var user = SingletonManager.UserScope;
        Action fetchRelation = () => ReqLordInfo(User.UserID);
        SystemManagement.WhenOpen(
            SystemIds.Lord, user, () => user.EverySecond(() => Mail.CheckReqLordMail(fetchRelation)));
    }
}
