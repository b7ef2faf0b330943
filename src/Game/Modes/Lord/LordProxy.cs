namespace Game.Modes.Lord;

/// <summary>The lord feature: who serves whom, the attacks and refreshes of the day, and the tribute.</summary>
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
    private const int RetryMilliseconds = 2000;

    /// <summary>Null until the server has answered.</summary>
    public LordSlaveInfo? LordSlaveInfo { get; private set; }

    /// <summary>What came with the save, for as long as the relation is not there.</summary>
    public LordMiniData? LordMiniData { get; set; }

    /// <summary>The lord team, in fighting order.</summary>
    public List<int> UIRoleIDs => Lineup.RoleIds;

    public OperationData TeamPower => Lineup.Power;

    public int SlaveCount => LordSlaveInfo?.SlaveInfo.Count ?? LordMiniData?.slaves ?? 0;

    /// <summary>Null while all attacks are there.</summary>
    public long? SecondsToNextAttack =>
        Data.IntDIc.GetValueOrDefault(ATTACK_COUNT_ID) > 0 ? RegenerationSeconds + Data.AddAttackCountStemp - Now : null;

    private static int RegenerationSeconds => BaseConfig.Int(RegenerationConfig);

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    private PvpLineup Lineup => new(Data.RoleInfoList, Data.PvpRoles);

    private int? LordStage => LordSlaveInfo != null ? LordSlaveInfo.LordInfo?.StageId
        : LordMiniData is { hasLord: true } ? LordMiniData.LordStage : null;

    /// <summary>One more slave for each threshold that the stage lies beyond.</summary>
    public static int GetMaxSlaveCount(int? maxStage = null) => Enumerable.Range(1, MostSlaves)
        .Count(place => SlaveThreshold(place) < (maxStage ?? LevelHelper.GetInstance().MaxEpisodeIDOfMainType));

    public static int SlaveThreshold(int place) => BaseConfig.Int(SlaveLimitConfig, place);

    public static int GetMaxAttackCount() => BaseConfig.Int(AttacksConfig);

    public void OpenRolesSelectView(Action onDone) => Lineup.Choose(eChooseRoleTAG.Lord_Roles, onDone);

    public bool isMySlave(string uid) => LordSlaveInfo?.SlaveInfo.Exists(slave => slave.Uid == uid) == true;

    /// <summary>Empty for a player who serves nobody.</summary>
    public string GetLordUid() => LordSlaveInfo?.LordInfo?.Uid ?? "";

    public void OnDeleteSlave(string uid)
    {
        LordSlaveInfo?.SlaveInfo.RemoveAll(slave => slave.Uid == uid);
        MSG_LORD_REFRESH_SLAVELIST.Post();
    }

    public bool ShowRed() => IsLoaded && SystemManagement.IsSystemOpen(SystemIds.Lord)
        && (MailRed() || (CanAttack() && !Player.GetInstance().GetPlayerFlag_Daily(Player.PLAYER_DAILY_LORD_KING_ATTACKCOUNT)));

    /// <summary>The attacks used today. The first look of a day gives them all back.</summary>
    public int CanAttackCount()
    {
        if (IsFirstToday(Player.PLAYER_DAILY_LORD_KING_TIPS))
        {
            ClearAttackTimes();
        }

        return Data.IntDIc.GetValueOrDefault(ATTACK_COUNT_ID);
    }

    public bool CanAttack() => Data.IntDIc.GetValueOrDefault(ATTACK_COUNT_ID) < GetMaxAttackCount();

    public void ClearAttackTimes()
    {
        Data.IntDIc[ATTACK_COUNT_ID] = 0;
        MSG_LORD_ADDATTACTTIMES.Post();
    }

    /// <summary>Uses attacks up, or gives some back. They grow back for as long as any is used.</summary>
    public void ModifyAttackTimes(int change)
    {
        var used = Math.Clamp(Data.IntDIc.GetValueOrDefault(ATTACK_COUNT_ID) + change, 0, GetMaxAttackCount());
        Data.IntDIc[ATTACK_COUNT_ID] = used;
        Data.AddAttackCountStemp = used < 1 ? 0 : Data.AddAttackCountStemp > 0 ? Data.AddAttackCountStemp : Now;
        MSG_LORD_ADDATTACTTIMES.Post();
    }

    public void AddAttackRefreshCount() => Data.IntDIc[ATTACK_REFRESH_COUNT_ID] = AttackRefreshes() + 1;

    public void AddHelpRefreshCount() => Data.IntDIc[HELP_REFRESH_COUNT_ID] = HelpRefreshes() + 1;

    /// <summary>Left is below 0 once refreshes have been paid for.</summary>
    public (int Left, int PerDay) GetAttackFreeRefreshInfo() =>
        (BaseConfig.Int(FreeAttackRefreshConfig) - AttackRefreshes(), BaseConfig.Int(FreeAttackRefreshConfig));

    public (int Left, int PerDay) GetHelpFreeRefreshInfo() =>
        (BaseConfig.Int(FreeHelpRefreshConfig) - HelpRefreshes(), BaseConfig.Int(FreeHelpRefreshConfig));

    /// <summary>The price of the next refresh that is not free; it rises twice.</summary>
    public (int Currency, int Amount) GetAttackRefreshCost()
    {
        var column = GetAttackFreeRefreshInfo().Left switch { 0 => 2, -1 => 3, _ => 4 };
        return (BaseConfig.Int(RefreshPriceConfig), BaseConfig.Int(RefreshPriceConfig, column));
    }

    public void OnGM_ClearAttackTimes() => ClearAttackTimes();

    public void OnGM_ClearHelpTimes() => Data.IntDIc[HELP_REFRESH_COUNT_ID] = 0;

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
        (LordSlaveInfo, LordMiniData) = (null, null);
        ForgetMail();
    }

    private static bool IsFirstToday(int flag)
    {
        var isFirst = !Player.GetInstance().GetPlayerFlag_Daily(flag);
        Player.GetInstance().SetPlayerFlag_Daily(flag, true);
        return isFirst;
    }

    private int AttackRefreshes() => Refreshes(ATTACK_REFRESH_COUNT_ID, Player.PLAYER_DAILY_LORD_KING_ATTACKFREE);

    private int HelpRefreshes() => Refreshes(HELP_REFRESH_COUNT_ID, Player.PLAYER_DAILY_LORD_KING_HELPFREE);

    private int Refreshes(int counter, int dailyFlag)
    {
        if (IsFirstToday(dailyFlag))
        {
            Data.IntDIc[counter] = 0;
        }

        return Data.IntDIc.GetValueOrDefault(counter);
    }

    // Whole steps only; the rest of the time counts towards the next one.
    private void AddAttackCount()
    {
        if (Data.AddAttackCountStemp > Now)
        {
            // The clock was ahead when the attack was used.
            Data.AddAttackCountStemp = Now;
        }

        var (used, period) = (Data.IntDIc.GetValueOrDefault(ATTACK_COUNT_ID), RegenerationSeconds);
        if (used > 0 && period > 0 && (Now - Data.AddAttackCountStemp) / period is > 0 and var steps)
        {
            ModifyAttackTimes(int.CreateSaturating(-steps * BaseConfig.Int(RegenerationConfig, 2)));
            Data.AddAttackCountStemp += Data.AddAttackCountStemp > 0 ? steps * period : 0;
        }
    }

    [GameStep(GamePhase.Start, 25)]
    private void AddRedpoint() => MainTabRedpoints.GetInstance().Add(MainTab.BigMap, ShowRed);

    [GameStep(GamePhase.StartUp, 33)]
    private void Init()
    {
        LordMiniData = RTSManager.GetInstance().LordMiniDataJson is { } summary ? RankSystem.JsonToObj<LordMiniData>(summary) : null;
        DealBook.TakeOver(Data.PaidMails, DealOf);
        Data.IntDIc.GetOrAddDefault(ATTACK_REFRESH_COUNT_ID);
        Data.IntDIc.GetOrAddDefault(HELP_REFRESH_COUNT_ID);
        CanAttackCount();
        ModifyAttackTimes(0);
        _needRefreshHelpList = false;
        var user = SingletonManager.UserScope;
        user.EverySecond(Update);
        MSG_PAST_DAYS.Listen(user, _ => CanAttackCount());
        SystemManagement.WhenOpen(SystemIds.Lord, user, () =>
        {
            LoadFromRts();
            ReqLordInfo(User.UserID, OnReqLordCallBack);
        });
    }

    // Whoever comes to fight the player finds the team in the save on the server.
    private void LoadFromRts()
    {
        if (Lineup.FillIfEmpty())
        {
            RTSManager.GetInstance().SaveToServer();
        }
    }

    private void Update()
    {
        CheckReqLordMail();
        AddAttackCount();
        if (LordSlaveInfo is { LordInfo: not null, SelfInfo.SendHelpTime: > 0 and var asked } && Now - asked <= TimeHelper.SecondsPerDay)
        {
            MSG_LORD_REFRESH_HELPCD.Post(asked + TimeHelper.SecondsPerDay - Now);
        }
    }

    // A server that only refuses for now is asked again; one that does not answer is asked at the next visit.
    private void OnReqLordCallBack(bool isKnown, LordSlaveInfo? reply)
    {
        if (!isKnown && reply is { Result: not LordResult.Dropped })
        {
            SingletonManager.UserScope.After(RetryMilliseconds, () => ReqLordInfo(User.UserID, OnReqLordCallBack));
        }
    }
}
