using Fields = (string Name, object Value)[];

namespace Game.Union;

// What the server is asked about the bosses, and what the player has it do.
public sealed partial class UnionBossProxy
{
    private const int SignExpConfig = 90012;

    /// <summary>Asks in the background, unless told otherwise. Who is in no union hears of it by the second callback alone.</summary>
    public void ReqBossInfo(Action<bool>? callBack = null, Action? unionNotFoundCallback = null, GameRequest? how = null) =>
        Send<UnionBossInfoResponse>(how ?? GameRequest.Poll, "bossinfo", reply =>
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
    }, how: UnionApi.MaskedLook);

    /// <summary>
    /// Asks for an attack. A refusal is told once the state that explains it has come. A fight that is still owed is settled first, as its
    /// report would use the new attack up.
    /// </summary>
    public void ReqAttackBoss(int bossID, int bossType, Action<bool> callBack)
    {
        if (Report.BossID != 0)
        {
            _report.Send(Views.HoldTapsUntil(() => ReqAttackBoss(bossID, bossType, callBack)));
            return;
        }

        Send<UnionBossInfoResponse>(
            UnionApi.Deed, "checkboss", _ => callBack(true), OnRefusal, null, ("bossType", bossType), ("bossID", bossID));

        void OnRefusal(UnionBossInfoResponse? refusal)
        {
            if (refusal == null)
            {
                callBack(false);
            }
            else
            {
                ReqBossInfo(_ => callBack(false), how: UnionApi.MaskedLook);
            }
        }
    }

    public void ReqRank(bool limitBoss, Action<bool>? callBack = null) =>
        Send<UnionBossDamageRankNet>(GameRequest.Look, "bossRank", reply =>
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
        Send<UnionBossInfoResponse>(UnionApi.Deed, opens ? "activeboss" : "notifyBossOpen", reply =>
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
    public void ReqSign(bool VipSign, Action<bool> callBack) => _drumming.Post(
        UnionApi.Deed,
        VipSign ? (VipSignCostID, VipSignCostNum) : default,
        Hear<UnionBossInfoResponse>(
            reply => OnSigned(VipSign, reply, callBack),
            refusal => Refuse(refusal, callBack),
            () => UnionApi.ShowRefusal((int)UnionResult.NoUnion)),

        // Without an answer, only another look tells whether the drum was heard.
        () => ReqBossInfo(_ => callBack(false)),
        ("signType", VipSign ? 1 : 0));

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
        where T : UnionCommon => how.Post(api, Hear(onSuccess, onFailure, onNoUnion), () => onFailure(null), fields);

    private static Action<T> Hear<T>(Action<T> onSuccess, Action<T> onRefusal, Action? onNoUnion)
        where T : UnionCommon => reply =>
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
                onRefusal(reply);
            }
        };

    private static void LeaveHall()
    {
        if (Union.IsInUnion)
        {
            Union.Forget();
        }
    }

    private void OnSigned(bool isVipSign, UnionBossInfoResponse reply, Action<bool> callBack)
    {
        var before = UnionBossData?.SignExp ?? 0;
        var isPlain = reply.SignValue < BaseConfig.Int(SignExpConfig, isVipSign ? 4 : 2);
        Take(reply);
        callBack(true);
        BIEventHelper.SendUnionBossSign(isVipSign ? 2 : 1, isPlain ? 2 : 1, before, reply.SignValue);
        MSG_ACTIVITY_UNION_LimitBossSign.Post();
    }

    private void Take(UnionBossInfoResponse reply) => UnionBossData = reply.BossInfo ?? UnionBossData;
}
