using System.Collections;
using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

// What the game and the server tell each other about the war.
public sealed partial class BlocWarProxy
{
    private const float NoticeDelay = 0.2f;

    private SelfBlocInfoGroupInfo? _selfBlocInfoGroup;

    /// <summary>The latest standings; null until the server has answered about this war.</summary>
    public BlocInfo? blocInfo { get; private set; }

    /// <summary>The player's faction as the latest standings tell it; 0 for none.</summary>
    public int GroupID => blocInfo?.Group ?? 0;

    private static FightData TeamPower => RoleProxy.GetInstance().GetAllPvpPower(ChooseRoleProxy.GetInstance().GetRoleIds());

    /// <summary>The first call of a war joins a faction. The callback hears whether the server has let the player in.</summary>
    public void ReqBlocInfo(Action<bool> callBack) => ReqBlocInfo(GameRequest.MaskedLook, callBack);

    /// <summary>The server may hold potions that came with a purchase.</summary>
    public void FetchPotions() => ReqBlocInfo(GameRequest.Poll, static _ => { });

    /// <summary>Asks for the player's own faction only, which the red points need. The callback hears only of a failure.</summary>
    public void ReqBlocInfoFroRed(Action<bool> callBack)
    {
        Send<SelfBlocInfoGroupInfo>(GameRequest.Poll, "blocWarSelfInfo", OnReply, () => callBack(false), ("power", TeamPower));

        void OnReply(SelfBlocInfoGroupInfo reply)
        {
            _selfBlocInfoGroup = reply.Result == ApiResult.Success ? reply : null;
            if (_selfBlocInfoGroup == null)
            {
                Log.Error($"Request /blocWarSelfInfo {reply.Result}");
                callBack(false);
            }
        }
    }

    /// <summary>The members of a faction by their scores; null when the server does not answer.</summary>
    public void RequestRankData(int group, Action<ServerRankData?> callBack)
    {
        (string, object)[] key = blocInfo?.GetInfoByGourpID(group) is { } faction ? [("groupId", faction.UUID)] : [];
        Send<RankReply<ScoreRank>>(
            GameRequest.MaskedLook, "blocWarGroupRank", reply => callBack(BlocWarRankBoard.ReadMembers(reply)), () => callBack(null), key);
    }

    /// <summary>Donates energy. It is up to the caller to take it, once the callback has heard that the server has added it.</summary>
    public void RequestAddExpData(long exp, FactionclashAttributeType type, Action<bool> callBack)
    {
        Send<BlocInfo>(GameRequest.Deed, "blocWarAddExp", OnReply, OnFailure, ("type", (int)type), ("exp", exp));

        void OnReply(BlocInfo reply)
        {
            if (reply.Result == ApiResult.Success)
            {
                Data.EnergyGiven += (int)exp;
                Keep(reply);
                callBack(true);
                return;
            }

            if (reply.Result == BlocInfo.EnergyCap)
            {
                UICommonTools.ShowTips("阵营争锋能量上限key1");
            }

            Log.Error($"Request /blocInfo {reply.Result} ");
            callBack(false);
        }

        // Only the answer may have been lost; the standings tell.
        void OnFailure() => ReqBlocInfo(GameRequest.Poll, _ => callBack(false));
    }

    /// <summary>Asks for the final ranks and keeps them. Nothing happens if the server does not know them.</summary>
    public void CalcResultRank(GameRequest request, Action onKnown) => CalcResultRank(request, ranks =>
    {
        if (!AreRanksKnown)
        {
            (Data.Rank, Data.ResultGroupRank) = (ranks.SelfRank + 1, ranks.FactionRank + 1);
            BIEventHelper.SendBlocWarResult(ranks.Id);
        }

        onKnown();
    });

    /// <summary>The ranks as they stand; the callback hears nothing of a failure or a refusal.</summary>
    public void CalcResultRank(GameRequest request, Action<BlocWarMyRanK> callBack)
    {
        if (Data.Id > 0)
        {
            Send<BlocWarMyRanK>(request, "blocWarSelfRank", OnReply, onFailure: null);
        }

        void OnReply(BlocWarMyRanK reply)
        {
            if (reply.Result == ApiResult.Success)
            {
                callBack(reply);
            }
        }
    }

    private static IEnumerator ShowPotions(DropResult potions, List<string> givers)
    {
        yield return Wait.Until(() => !UIManager.GetInstance().PanelIsOpen<UIInfoDropRewardView>());
        yield return Wait.RealSeconds(NoticeDelay);
        UIManager.GetInstance().Open<UIInfoDropRewardView>(
            new UIInfoDropRewardModel(potions) { InfoKey = "阵营争锋阵营恢复剂获取提升", Names = givers });
    }

    private void ReqBlocInfo(GameRequest request, Action<bool> callBack)
    {
        // The server counts from what has arrived, so that a lost reply loses no gift.
        var taken = Data.GiftsTaken;
        Send<BlocInfo>(request, "blocWarInfo", OnReply, () => callBack(false), ("power", TeamPower), ("received", taken));

        void OnReply(BlocInfo reply)
        {
            Keep(reply);
            if (reply.Result != ApiResult.Success)
            {
                Log.Error($"Request /blocInfo {reply.Result} ");
                callBack(false);
                return;
            }

            Data.GroupID = reply.Group;
            if (reply.UnReceivedItemCount > 0 && taken == Data.GiftsTaken)
            {
                Data.GiftsTaken += reply.UnReceivedItemCount;
                var potions = DropSystem.GetInstance().DropItem(
                    DropResultItem.OfID(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN, reply.UnReceivedItemCount), CurrencyObtainPass.阵营活动);
                GameCoroutineUtil.Instance.StartCoroutine(ShowPotions(potions, reply.Names));
            }

            callBack(true);
        }
    }

    // An answer about an earlier war is none.
    private void Send<T>(
        GameRequest request, string api, Action<T> onReply, Action? onFailure, params (string Name, object Value)[] fields)
    {
        var war = Data.Id;
        request.Post<T>(api, OnReply, onFailure, [("id", war), .. fields]);

        void OnReply(T reply)
        {
            if (war == Data.Id)
            {
                onReply(reply);
            }
            else
            {
                onFailure?.Invoke();
            }
        }
    }

    internal void Keep(BlocInfo standings)
    {
        standings.GroupInfos.Sort();
        blocInfo = standings;

        // A donation whose answer was lost has been added all the same, and is paid now.
        var unpaid = standings.Donated - Data.EnergyGiven;
        if (unpaid > 0)
        {
            Data.EnergyGiven = standings.Donated;
            Wallet.TrySpend(CURRENCY_TYPE_BLOCWAR_EXP_COIN, Math.Min(unpaid, EnergyHeld), CurrencyObtainPass.阵营活动);
        }
    }

    private void ForgetServer() => (blocInfo, _selfBlocInfoGroup, _isLookingUp, _failedLookUps, _nextLookUp) = (null, null, false, 0, 0);
}
