using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

// The two ladders of progress rewards, and the prizes of the final ranks.
public sealed partial class BlocWarProxy
{
    /// <summary>Null until the war has ended and the server has told them.</summary>
    public BlocWarMyRanK? FinalRanks => AreRanksKnown
        ? new BlocWarMyRanK(ApiResult.Success, Data.Rank - 1, Data.ResultGroupRank - 1, Data.GroupID)
        : null;

    private bool AreRanksKnown => Data is { Rank: >= 0, ResultGroupRank: >= 0 };

    private bool HasPrizes => Data is not { Received: true, ReceivedGroup: true };

    public static int GetDropByRank(int rank) => BlocWarTableDatas.GetBlocWarRankRewardTable(BlocWarLadder.Personal, rank).Reward;

    public static int GetDropByGroupRank(int rank) => BlocWarTableDatas.GetBlocWarRankRewardTable(BlocWarLadder.Faction, rank).Reward;

    /// <summary>The heroes whom the player has sent, or all the energy that their faction has been given.</summary>
    public long Progress(BlocWarLadder ladder) => ladder == BlocWarLadder.Personal
        ? Wallet.GetNumber(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN)
        : (GetGroupInfo() ?? _selfBlocInfoGroup?.GroupInfo)?.Attributes.Values.Sum() ?? 0;

    public bool ReceiveDoneProgressReward(int id) => Data.ProgressReward.Contains(id);

    /// <summary>The player's first step that is not taken yet, whether it is due or not; -1 once all are.</summary>
    public int GetMinReceiveProgressRewardId() => FirstOpenStep(BlocWarLadder.Personal);

    public int GetMinReceiveGroupProgressRewardId() => FirstOpenStep(BlocWarLadder.Faction);

    /// <summary>The steps that have been reached and not been taken, which are taken together.</summary>
    public List<RewardProgressTable> DueSteps(BlocWarLadder ladder)
    {
        var progress = Progress(ladder);
        return [.. BlocWarTableDatas.Steps(ladder).Where(step => step.Require <= progress && !ReceiveDoneProgressReward(step.ID))];
    }

    public bool CanReceiveProgressReward() => IsStepDue(BlocWarLadder.Personal);

    public bool CanReceiveGroupProgressReward(bool checkTimes)
    {
        if (!checkTimes)
        {
            (_failedLookUps, _nextLookUp) = (0, 0);
        }

        return Data.Id > 0 && FindOwnFaction(checkTimes) != null && IsStepDue(BlocWarLadder.Faction);
    }

    public void ReceiveProgressReward() => UICommonTools.ShowRewards(Pay(TakeSteps(BlocWarLadder.Personal)));

    public void ReceiveGroupProgressReward()
    {
        UICommonTools.ShowRewards(Pay(TakeSteps(BlocWarLadder.Faction)));
        MSG_ACTIVITY_BLOCWAR_ReceiveGroupProgressReward.Post();
    }

    /// <summary>Whether the war has ended and still owes the player a prize.</summary>
    public bool CanReceiveReward() => Window?.GetLastTime() <= 0 && HasPrizes;

    /// <summary>Hands out the prizes of the final ranks, one after the other. The callback runs once the player has seen them.</summary>
    public void ReceiveReward(Action onDone)
    {
        if (!CanReceiveReward())
        {
            return;
        }

        if (AreRanksKnown)
        {
            ReceiveRankReward(onDone);
        }
        else
        {
            CalcResultRank(GameRequest.MaskedLook, () => ReceiveRankReward(onDone));
        }
    }

    // Each prize is granted and noted at once, and then shown: closing the game in between neither loses nor doubles it.
    private void ReceiveRankReward(Action onDone)
    {
        if (Data.Received)
        {
            ReceiveGroupRankReward(onDone);
            return;
        }

        // Everybody beyond the rewarded ranks gets the last prize.
        var last = BlocWarTableDatas.GetMaxRank(BlocWarLadder.Personal);
        var rank = Data.Rank is > 0 and var place && place <= last ? place : last + 1;
        Data.Received = true;
        var prize = DropSystem.GetInstance().Drop(GetDropByRank(rank), CurrencyObtainPass.阵营活动);
        ShowPrize(rank, prize, () => ReceiveGroupRankReward(onDone));
    }

    private void ReceiveGroupRankReward(Action onDone)
    {
        var hasPrize = !Data.ReceivedGroup && Data.ResultGroupRank > 0;
        Data.ReceivedGroup = true;
        if (!hasPrize)
        {
            Finish();
            return;
        }

        var prize = DropSystem.GetInstance().Drop(GetDropByGroupRank(Data.ResultGroupRank), CurrencyObtainPass.阵营活动);
        ShowPrize(Data.ResultGroupRank, prize, Finish);

        void Finish()
        {
            JoinCurrent();
            onDone();
        }
    }

    private static void ShowPrize(int rank, DropResult prize, Action onShown) =>
        UIManager.GetInstance().Open<UIUniversalAwardView>(new UIUniversalAwardModel(rank, prize, CurrencyObtainPass.阵营活动)
        {
            MaxRank = BlocWarTableDatas.GetMaxRank(BlocWarLadder.Personal),
            IsGranted = true,
            OnCollectionCB = onShown,
        });

    private int FirstOpenStep(BlocWarLadder ladder) =>
        BlocWarTableDatas.Steps(ladder).FirstOrDefault(step => !ReceiveDoneProgressReward(step.ID))?.ID ?? -1;

    private bool IsStepDue(BlocWarLadder ladder) => Data.Id > 0 && DueSteps(ladder).Count > 0;

    private static DropResult Pay(List<int> drops) =>
        DropSystemHelper.MergeDropResult(DropSystemHelper.DropGroup(drops, CurrencyObtainPass.阵营活动));

    /// <summary>Notes the steps that are due as taken, and answers what they are to pay.</summary>
    private List<int> TakeSteps(BlocWarLadder ladder)
    {
        var due = DueSteps(ladder);
        due.ForEach(step => Data.ProgressReward.Add(step.ID));
        return due.ConvertAll(step => step.DropID);
    }
}
