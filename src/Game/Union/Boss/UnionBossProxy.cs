namespace Game.Union;

/// <summary>The union's bosses as the server last described them, and what the player may do about them.</summary>
public sealed class UnionBossProxy : SingletonObject<UnionBossProxy>, IChangeUser
{
    private const int SignExpConfig = 90012;

    private IDisposable? _limitBossEnd;

    public static int VipSignCostID => BaseConfig.Int(473, 1);
    public static int VipSignCostNum => BaseConfig.Int(473, 2);
    public static int LimitBossNeedExp => BaseConfig.Int(90011);
    public static int DoubleSignSeconds => BaseConfig.Int(90013);
    public static int LimitBossLiveTime => BaseConfig.Int(90014);

    public UnionBossInfo? UnionBossData { get; private set; }

    public long LimitSecondsLeft => UnionBossData is { } data ? data.LimitBossStartTime + LimitBossLiveTime - Now : 0;

    public bool IsLimitBossCalled => UnionBossData?.SignExp >= LimitBossNeedExp;

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    public static int MaxAttacks(bool limitBoss) => BaseConfig.Int(90017, limitBoss ? 2 : 1);

    public void ChangeUser() => ClearBossData();

    public void ClearBossData()
    {
        UnionBossData = null;
        _limitBossEnd?.Dispose();
    }

    /// <summary>The limited boss, or the daily one that is up.</summary>
    public UnionBossInfoTable BossOf(bool limitBoss) => limitBoss
        ? UnionBossInfoTable.LimitBoss
        : Rows<UnionBossInfoTable>.Find(UnionBossData?.BossConfigID ?? 0) ?? UnionBossInfoTable.OfDay(TimeHelper.GetWeek())[0];

    public long ShieldOf(bool limitBoss) => (limitBoss ? UnionBossData?.LimitShield : UnionBossData?.Shield) ?? 0;

    public int AttacksLeft(bool limitBoss) =>
        UnionBossData is { } data ? MaxAttacks(limitBoss) - (limitBoss ? data.AttackLimitTimes : data.AttackTimes) : 0;

    public bool IsEnterBossState() => ShieldOf(limitBoss: true) > 0 && LimitSecondsLeft > 0;

    public bool CouldAttack(bool limitBoss) => AttacksLeft(limitBoss) > 0 && (limitBoss ? IsEnterBossState() : ShieldOf(limitBoss) > 0);

    public bool CouldSign(bool isVip) =>
        !IsLimitBossCalled && (isVip ? UnionBossData?.VipSignTime : UnionBossData?.SignTime) < TimeHelper.GetTimeStamp_UTC_Zero();

    public bool SlefCouldOpenBoss() =>
        UnionProxy.GetInstance() is var union && (union.self?.Job == UnionJob.Leader || union.May(UnionActionType.Challenge));

    public bool RedPoint() => CouldAttack(limitBoss: false) || HasLimitBossNews();

    /// <summary>The drums light it only while the player can get at them, so that the point can always be put out.</summary>
    public bool HasLimitBossNews() =>
        IsEnterBossState() ? CouldAttack(limitBoss: true) : CouldSign(isVip: false) || (IsLimitBossCalled && SlefCouldOpenBoss());

    /// <summary>Asks in the background.</summary>
    public void ReqBossInfo(Action<bool>? callBack = null) => UnionApi.Send(
        GameRequest.Silent,
        "bossinfo",
        reply =>
        {
            Take(reply);
            callBack?.Invoke(reply.IsSuccess);
        },
        () => callBack?.Invoke(false));

    /// <summary>Asks while the player waits.</summary>
    public void AskBossInfo(Action then) => UnionApi.Ask("bossinfo", reply =>
    {
        Take(reply);
        then();
    });

    public void ReqAttackBoss(bool limitBoss, Action onAllowed) => UnionApi.Ask(
        "checkboss", _ => onAllowed(), () => ReqBossInfo(), ("bossType", limitBoss ? 1 : 0), ("bossID", BossOf(limitBoss).ID));

    public void ReqRank(bool limitBoss, Action<UnionReply> then) => UnionApi.Poll("bossRank", then, ("bossType", limitBoss ? 1 : 0));

    /// <summary>An officer opens the limited boss; anybody else asks them to.</summary>
    public void OpenLimitBoss() => UnionApi.Ask(SlefCouldOpenBoss() ? "activeboss" : "notifyBossOpen", Take, () => ReqBossInfo());

    public void ReqSign(bool isVip) => UnionApi.Ask("signinboss", reply =>
    {
        if (isVip)
        {
            CoinProxy.GetInstance().TrySpend(VipSignCostID, VipSignCostNum, CurrencyObtainPass.联盟Boss);
        }

        var isPlain = reply.SignValue < BaseConfig.Int(SignExpConfig, isVip ? 4 : 2);
        BIEventHelper.SendUnionBossSign(isVip ? 2 : 1, isPlain ? 2 : 1, UnionBossData?.SignExp ?? 0, reply.SignValue);
        Take(reply);
        MSG_ACTIVITY_UNION_LimitBossSign.Post();
    }, () => ReqBossInfo(), ("signType", isVip ? 1 : 0));

    /// <summary>Takes the state out of any boss reply. When the limited boss's time is up, the server is asked again.</summary>
    public void Take(UnionReply reply)
    {
        if (reply is not { IsSuccess: true, BossInfo: { } info })
        {
            return;
        }

        UnionBossData = info;
        _limitBossEnd?.Dispose();
        _limitBossEnd = IsEnterBossState()
            ? SingletonManager.UserScope.After(LimitSecondsLeft * TimeHelper.MillisecondsPerSecond, () => ReqBossInfo())
            : null;
        MSG_ACTIVITY_UNION_LimitBossState.Post();
    }

    /// <summary>A state to look at a screen with.</summary>
    public void ShowSample() => UnionBossData ??= new UnionBossInfo { BossConfigID = 2, Shield = 57, SignExp = 440 };
}
