using Fields = (string Name, object Value)[];

namespace Game.Union;

/// <summary>The union's bosses as the server last described them, what the player may do about them, and the fights against them.</summary>
public sealed partial class UnionBossProxy : SingletonObject<UnionBossProxy>, IChangeUser
{
    private const int SignExpConfig = 90012;

    private OwedPrice _drumming = NewDrumming();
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

    public void Init() => CheckLimitBossState();

    public void ChangeUser()
    {
        ClearBossData();
        _run?.Dispose();
        (_isSending, _afterReport, _drumming) = (false, null, NewDrumming());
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

        return UnionBossData is { Shield: > 0 } data && data.AttackTimes < Attactk_Max_Count;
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

    /// <summary>Asks in the background, unless told otherwise. Who is in no union hears of it by the second callback alone.</summary>
    public void ReqBossInfo(Action<bool>? callBack = null, Action? unionNotFoundCallback = null, GameRequest? how = null) =>
        Send<UnionBossInfoResponse>(how ?? GameRequest.Silent, "bossinfo", reply =>
        {
            Take(reply);
            callBack?.Invoke(true);
        }, _ => callBack?.Invoke(false), unionNotFoundCallback);

    /// <summary>Asks while the player waits; only a success goes on.</summary>
    public void AskBossInfo(Action then) => ReqBossInfo(isKnown =>
    {
        if (isKnown)
        {
            then();
        }
    }, how: UnionApi.Masked);

    /// <summary>Asks for an attack. A refusal is told once the state that explains it has come.</summary>
    public void ReqAttackBoss(int bossID, int bossType, Action<bool> callBack) => Send<UnionBossInfoResponse>(
        UnionApi.Masked,
        "checkboss",
        _ => callBack(true),
        refusal =>
        {
            if (refusal == null)
            {
                callBack(false);
            }
            else
            {
                ReqBossInfo(_ => callBack(false), how: UnionApi.Masked);
            }
        },
        null,
        ("bossType", bossType),
        ("bossID", bossID));

    public void ReqRank(bool limitBoss, Action<bool>? callBack = null) =>
        Send<UnionBossDamageRankNet>(GameRequest.Plain, "bossRank", reply =>
        {
            (DayBossRank, LimitBossRank) = limitBoss ? (DayBossRank, reply) : (reply, LimitBossRank);
            callBack?.Invoke(true);
        }, _ => callBack?.Invoke(false), null, ("bossType", limitBoss ? 1 : 0));

    /// <summary>An officer opens the limited boss; anybody else asks them to.</summary>
    public void OpenLimitBoss(Action<bool> callBack)
    {
        if (UnionBossData is not { } data || data.SignExp < LimitBossNeedExp)
        {
            return;
        }

        var opens = SlefCouldOpenBoss();
        Send<UnionBossInfoResponse>(UnionApi.Masked, opens ? "activeboss" : "notifyBossOpen", reply =>
        {
            Take(reply);
            if (opens)
            {
                StartCheckLimitBossState();
                MSG_ACTIVITY_UNION_LimitBossState.Post();
            }

            callBack(true);
        }, refusal => Refuse(refusal, callBack));
    }

    /// <summary>The daily drumming, or the dearer kind that doubles everybody's for a while.</summary>
    public void ReqSign(bool VipSign, Action<bool> callBack)
    {
        if (VipSign)
        {
            _drumming.Owe(VipSignCostID, VipSignCostNum, UnionBossData?.VipSignTime ?? long.MaxValue);
        }

        Send<UnionBossInfoResponse>(
            UnionApi.Masked,
            "signinboss",
            reply => OnSigned(VipSign, reply, callBack),
            refusal => OnSignFailed(refusal, callBack),
            () => UnionApi.ShowRefusal((int)UnionResult.NoUnion),
            ("signType", VipSign ? 1 : 0));
    }

    /// <summary>A state to look at a screen with.</summary>
    public void ShowSample() => UnionBossData ??= new UnionBossInfo { BossConfigID = 2, Shield = 57, SignExp = 440 };

    private static OwedPrice NewDrumming() => new(() => UnionProxy.GetInstance().Data.OwedDrumming, CurrencyObtainPass.联盟Boss);

    private static void Refuse(UnionBossInfoResponse? refusal, Action<bool> callBack)
    {
        callBack(false);
        if (refusal != null)
        {
            UnionApi.ShowRefusal(refusal.Result);
        }
    }

    /// <summary>A player who is in no union any more is led out of its screens, and hears of nothing else.</summary>
    /// <param name="onFailure">Gets the refusal, or null when the server has not answered.</param>
    private static void Send<T>(
        GameRequest how, string api, Action<T> onSuccess, Action<T?> onFailure, Action? onNoUnion = null, params Fields fields)
        where T : UnionCommon => how.Post<T>(
            api,
            reply =>
            {
                if (reply.Result == (int)UnionResult.NoUnion)
                {
                    LeaveHall();
                    onNoUnion?.Invoke();
                }
                else if (reply.IsSuccess)
                {
                    onSuccess(reply);
                }
                else
                {
                    onFailure(reply);
                }
            },
            () => onFailure(null),
            fields);

    private static void LeaveHall()
    {
        if (Union.IsInUnion)
        {
            Union.Forget();
        }
    }

    private void OnSigned(bool isVipSign, UnionBossInfoResponse reply, Action<bool> callBack)
    {
        if (isVipSign)
        {
            _drumming.Pay();
        }

        var before = UnionBossData?.SignExp ?? 0;
        var isPlain = reply.SignValue < BaseConfig.Int(SignExpConfig, isVipSign ? 4 : 2);
        Take(reply);
        callBack(true);
        BIEventHelper.SendUnionBossSign(isVipSign ? 2 : 1, isPlain ? 2 : 1, before, reply.SignValue);
        MSG_ACTIVITY_UNION_LimitBossSign.Post();
    }

    private void OnSignFailed(UnionBossInfoResponse? refusal, Action<bool> callBack)
    {
        _drumming.MissAnswer();
        if (refusal != null)
        {
            Refuse(refusal, callBack);
            return;
        }

        // Without an answer, only another look tells whether the drum was heard.
        ReqBossInfo(_ => callBack(false));
    }

    private void Take(UnionBossInfoResponse reply)
    {
        UnionBossData = reply.BossInfo ?? UnionBossData;
        if (reply.BossInfo is { } data)
        {
            _drumming.Settle(data.VipSignTime);
        }
    }

    private void CheckLimitBossState() => AskBossInfo(() =>
    {
        StartCheckLimitBossState();
        MSG_ACTIVITY_UNION_LimitBossState.Post();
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
