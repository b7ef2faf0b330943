namespace Game.Union;

/// <summary>The union's bosses as the server last described them, what the player may do about them, and the fights against them.</summary>
public sealed partial class UnionBossProxy : SingletonObject<UnionBossProxy>, IChangeUser
{
    private readonly KeptDeed<UnionBossInfoResponse> _drumming =
        new("signinboss") { IsDone = reply => reply.IsSuccess, Pass = CurrencyObtainPass.联盟Boss };

    private IDisposable? _limitBossEnd;

    public static int VipSignCostID => BaseConfig.Int(473, 1);
    public static int VipSignCostNum => BaseConfig.Int(473, 2);
    public static int LimitBossNeedExp => BaseConfig.Int(90011);
    public static int DoubleSignSeconds => BaseConfig.Int(90013);
    public static int LimitBossLiveTime => BaseConfig.Int(90014);
    public static int Attactk_Max_Count => BaseConfig.Int(90017, 1);
    public static int AttactkLimit_Max_Count => BaseConfig.Int(90017, 2);

    /// <summary>Null until the server has told.</summary>
    public UnionBossInfo? UnionBossData { get; private set; }

    public UnionBossDamageRankNet? DayBossRank { get; private set; }

    public UnionBossDamageRankNet? LimitBossRank { get; private set; }

    public long LimitSecondsLeft => UnionBossData is { } data ? data.LimitBossStartTime + LimitBossLiveTime - Now : 0;

    /// <summary>The bosses of the day that the server is on, in their order.</summary>
    public List<UnionBossInfoTable> TodayBossList => [.. UnionTableDatas.UnionBossInfoTables_DayDic[GetWeek()]];

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    private static UnionProxy Union => UnionProxy.GetInstance();

    public void Init()
    {
        CheckLimitBossState();

        // Each day has its own bosses and attacks. The server's clock may be a little behind.
        var user = SingletonManager.UserScope;
        MSG_PAST_SHARED_DAY.Listen(user, () => user.After(TimeHelper.MillisecondsPerSecond, CheckLimitBossState));
    }

    public void ChangeUser()
    {
        ClearBossData();
        _run?.Dispose();
        _report.Forget();
        _result = null;
    }

    public void ClearBossData()
    {
        (UnionBossData, DayBossRank, LimitBossRank) = (null, null, null);
        _limitBossEnd?.Dispose();
    }

    /// <summary>The weekday of today's bosses, from 1 for Monday.</summary>
    public int GetWeek() => Rows<UnionBossInfoTable>.Find(UnionBossData?.BossConfigID ?? 0)?.DayByWeek ?? TimeHelper.GetWeek();

    /// <summary>The place of the boss that is up among today's, from 1.</summary>
    public int GetCurrentBossIndex() => UnionTableDatas.GetBossIndex(UnionBossData?.BossConfigID ?? 0);

    /// <summary>The daily boss that is up.</summary>
    public UnionBossInfoTable? GetCurrentBossInfoTable() => TodayBossList.Find(boss => boss.ID == UnionBossData?.BossConfigID);

    public bool IsEnterBossState() => UnionBossData is { LimitBossStartTime: > 0, LimitShield: > 0 } && LimitSecondsLeft > 0;

    public bool CouldAttack()
    {
        if (UnionBossData == null)
        {
            ReqBossInfo();
        }

        return HasDailyNews();
    }

    public bool CouldAttackLimitBoss()
    {
        if (UnionBossData == null)
        {
            ReqBossInfo();
        }

        return UnionBossData is { } data && LimitSecondsLeft >= 0 && data.AttackLimitTimes < AttactkLimit_Max_Count;
    }

    public bool SlefCouldOpenBoss() => Union.self?.Job == UnionJob.Leader || Union.May(UnionActionType.Challenge);

    public bool RedPoint() => HasDailyNews() || HasLimitBossNews();

    public bool HasDailyNews() => UnionBossData is { Shield: > 0 } data && data.AttackTimes < Attactk_Max_Count;

    public bool HasLimitBossNews() => UnionBossData is { } data
        && ((data.LimitShield > 0 && LimitSecondsLeft > 0 && data.AttackLimitTimes < AttactkLimit_Max_Count)
            || data.SignTime < TimeHelper.GetTimeStamp_UTC_Zero()
            || (data.SignExp >= LimitBossNeedExp && SlefCouldOpenBoss() && !IsEnterBossState()));

    /// <summary>A state to look at a screen with.</summary>
    public void ShowSample() => UnionBossData ??= new UnionBossInfo { BossConfigID = 2, Shield = 57, SignExp = 440 };

    private void CheckLimitBossState() => ReqBossInfo(isKnown =>
    {
        if (isKnown)
        {
            StartCheckLimitBossState();
            MSG_ACTIVITY_UNION_LimitBossState.Post();
        }
    });

    /// <summary>When the limited boss's time is up, the server is asked again.</summary>
    private void StartCheckLimitBossState()
    {
        _limitBossEnd?.Dispose();
        if (UnionBossData is { LimitBossStartTime: > 0 } && LimitSecondsLeft >= 1)
        {
            _limitBossEnd = SingletonManager.UserScope.After(LimitSecondsLeft * TimeHelper.MillisecondsPerSecond, CheckLimitBossState);
        }
    }
}
