using System.Collections;
using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

/// <summary>What the game and the server tell each other about the war.</summary>
public sealed partial class BlocWarProxy
{
    private const int RetrySeconds = 10;
    private const float NoticeDelay = 0.2f;

    private SelfBlocInfoGroupInfo? _selfBlocInfoGroup;
    private bool _isLookingUp;
    private int _failedLookUps;
    private double _nextLookUp;

    private bool _isReporting;
    private bool _mayHaveArrived = true;
    private long _syncAt;

    /// <summary>The latest standings; null until the server has answered about this war.</summary>
    public BlocInfo? blocInfo { get; private set; }

    /// <summary>The best faction first.</summary>
    public List<BlocGroupInfo> Standings =>
        [.. (blocInfo?.GroupInfos ?? []).OrderByDescending(faction => faction.Score).ThenBy(faction => faction.Id)];

    public BlocGroupInfo? OwnFaction => blocInfo?.GetInfoByGourpID(blocInfo.Group) ?? _selfBlocInfoGroup?.GroupInfo;

    private static FightData TeamPower => RoleProxy.GetInstance().GetAllPvpPower(ChooseRoleProxy.GetInstance().GetRoleIds());

    private bool HasUnreported => Data.ReportedScore < Data.TotalScore;

    /// <summary>The first call of a war joins a faction. The callback hears whether the server has let the player in.</summary>
    public void ReqBlocInfo(Action<bool> onAnswer) => ReqBlocInfo(GameRequest.Plain, onAnswer);

    /// <summary>Asks for the player's own faction only, which the red points need. The callback hears only of a failure.</summary>
    public void ReqBlocInfoFroRed(Action<bool> onFailure)
    {
        Send<SelfBlocInfoGroupInfo>(GameRequest.Silent, "blocWarSelfInfo", OnReply, () => onFailure(false), ("power", TeamPower));

        void OnReply(SelfBlocInfoGroupInfo reply)
        {
            _selfBlocInfoGroup = reply.Result == ApiResult.Success ? reply : null;
            if (_selfBlocInfoGroup == null)
            {
                Log.Error($"Request /blocWarSelfInfo {reply.Result}");
                onFailure(false);
            }
        }
    }

    /// <summary>Sends what the player has scored since the last report; should that fail, it follows later, also after a restart.</summary>
    public void SendBattleResultToServer()
    {
        if (_isReporting || !HasUnreported)
        {
            return;
        }

        _isReporting = true;
        _syncAt = TimeHelper.GetTimeStamp_UTC() + RetrySeconds;
        if (_mayHaveArrived)
        {
            ReqBlocInfo(GameRequest.Silent, OnStandings);
            return;
        }

        var score = Data.TotalScore - Data.ReportedScore;
        _mayHaveArrived = true;
        Send<BlocWarBattleResultResonse>(
            GameRequest.Silent, "blocWarReport", OnReported, () => _isReporting = false, ("score", score), ("power", score));

        // The server adds up what it is sent, so a report without an answer is not repeated before its own sum is known.
        void OnStandings(bool isAnswered)
        {
            _isReporting = false;
            if (isAnswered)
            {
                _mayHaveArrived = false;
                Data.ReportedScore = Math.Min(blocInfo!.Score, Data.TotalScore);
                SendBattleResultToServer();
            }
        }

        // What comes too late for the server does not count in the player's own record either.
        void OnReported(BlocWarBattleResultResonse reply)
        {
            _isReporting = _mayHaveArrived = false;
            if (reply.Result == BlocInfo.Closed)
            {
                Data.TotalScore = Data.ReportedScore;
                return;
            }

            Data.ReportedScore += score;
            if (blocInfo != null)
            {
                blocInfo.Score += score;
            }
        }
    }

    /// <summary>Posts a request about this war. An answer about an earlier war is none.</summary>
    public void Send<T>(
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

    public void Keep(BlocInfo standings)
    {
        standings.GroupInfos.Sort();
        blocInfo = standings;
    }

    private static IEnumerator ShowPotions(DropResult potions, List<string> givers)
    {
        yield return Wait.Until(() => !UIManager.GetInstance().PanelIsOpen<UIInfoDropRewardView>());
        yield return Wait.RealSeconds(NoticeDelay);
        UIManager.GetInstance().Open<UIInfoDropRewardView>(
            new UIInfoDropRewardModel(potions) { InfoKey = "阵营争锋阵营恢复剂获取提升", Names = givers });
    }

    private void ReqBlocInfo(GameRequest request, Action<bool> onAnswer)
    {
        // The server counts from what has arrived, so that a lost reply loses no gift.
        var taken = Data.GiftsTaken;
        Send<BlocInfo>(request, "blocWarInfo", OnReply, () => onAnswer(false), ("power", TeamPower), ("received", taken));

        void OnReply(BlocInfo reply)
        {
            Keep(reply);
            if (reply.Result != ApiResult.Success)
            {
                Log.Error($"Request /blocInfo {reply.Result} ");
                onAnswer(false);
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

            onAnswer(true);
        }
    }

    private void ForgetServer()
    {
        (blocInfo, _selfBlocInfoGroup, _isLookingUp, _failedLookUps, _nextLookUp) = (null, null, false, 0, 0);
        (_isReporting, _mayHaveArrived, _syncAt) = (false, true, 0);
    }

    private void Synchronize()
    {
        _mayHaveArrived &= HasUnreported;
        if (Data.GroupID == 0)
        {
            return;
        }

        if (IsRunning)
        {
            LookUpOwnFaction();
        }

        if (TimeHelper.GetTimeStamp_UTC() < _syncAt)
        {
            return;
        }

        if (HasUnreported)
        {
            SendBattleResultToServer();
        }
        else if (BlocWarRewards.NeedsRanks && !BlocWarBattle.GetInstance().IsFighting)
        {
            _syncAt = TimeHelper.GetTimeStamp_UTC() + RetrySeconds;
            BlocWarRewards.CalcResultRank(GameRequest.Silent, BlocWarRewards.NoteRanks);
        }
    }

    // The red points need the faction's standing also before the player has opened the war.
    private void LookUpOwnFaction()
    {
        if (OwnFaction != null || _selfBlocInfoGroup != null || _isLookingUp || Time.RealTime < _nextLookUp)
        {
            return;
        }

        _isLookingUp = true;
        ReqBlocInfoFroRed(_ =>
        {
            _isLookingUp = false;
            _failedLookUps++;
            _nextLookUp = Time.RealTime + Math.Pow(2, _failedLookUps);
        });
    }
}
