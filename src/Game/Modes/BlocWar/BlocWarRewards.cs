namespace Game.Modes.BlocWar;

/// <summary>The two ladders of progress rewards, and the prizes of the final ranks.</summary>
public static class BlocWarRewards
{
    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    /// <summary>The heroes whom the player has sent, or all the energy that their faction has been given.</summary>
    public static long Progress(BlocWarLadder ladder) => ladder == BlocWarLadder.Personal
        ? CoinProxy.GetInstance().GetNumber(GameConstants.CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN)
        : War.OwnFaction?.Attributes.Values.Sum() ?? 0;

    public static bool IsReceived(RewardProgressTable step) => War.Data.ProgressReward.Contains(step.ID);

    /// <summary>Null once all are taken.</summary>
    public static RewardProgressTable? NextStep(BlocWarLadder ladder) =>
        RewardProgressTable.Of(ladder).FirstOrDefault(step => !IsReceived(step));

    public static bool CanReceive(BlocWarLadder ladder) => War.Data.Id > 0 && NextStep(ladder)?.Require <= Progress(ladder);

    /// <summary>Takes every step that is reached.</summary>
    public static DropResult ReceiveProgressReward(BlocWarLadder ladder)
    {
        var due = RewardProgressTable.Of(ladder).Where(step => !IsReceived(step) && step.Require <= Progress(ladder)).ToList();
        due.ForEach(step => War.Data.ProgressReward.Add(step.ID));
        return DropSystemHelper.MergeDropResult(
            [.. due.Select(step => DropSystem.GetInstance().Drop(step.DropID, CurrencyObtainPass.阵营活动))]);
    }

    public static bool CanReceiveReward() => War.Data is { TotalScore: > 0, Received: false } && War.Window?.GetLastTime() <= 0;

    /// <summary>Whether the final ranks are due and not known yet.</summary>
    public static bool NeedsRanks => CanReceiveReward() && War.Data.Rank < 0;

    /// <summary>The callback hears nothing of a failure or a refusal.</summary>
    public static void CalcResultRank(GameRequest request, Action<BlocWarMyRanK> onRanks) => War.Send<BlocWarMyRanK>(
        request,
        "blocWarSelfRank",
        reply =>
        {
            if (reply.Result == ApiResult.Success)
            {
                onRanks(reply);
            }
        },
        onFailure: null);

    /// <summary>Keeps the final ranks, once.</summary>
    public static void NoteRanks(BlocWarMyRanK ranks)
    {
        if (NeedsRanks)
        {
            (War.Data.Rank, War.Data.ResultGroupRank) = (ranks.SelfRank + 1, ranks.FactionRank + 1);
            BIEventHelper.SendBlocWarResult(ranks.Id);
        }
    }

    public static void ReceiveReward()
    {
        if (!NeedsRanks)
        {
            GrantRankRewards();
            return;
        }

        CalcResultRank(GameRequest.Masked, ranks =>
        {
            NoteRanks(ranks);
            GrantRankRewards();
        });
    }

    // Both prizes at once, with the personal steps not yet taken; the screens then show them one after the other.
    private static void GrantRankRewards()
    {
        if (!CanReceiveReward())
        {
            return;
        }

        var saved = War.Data;
        saved.Received = true;
        var personal = Grant(BlocWarLadder.Personal, saved.Rank, ReceiveProgressReward(BlocWarLadder.Personal));
        if (saved.ResultGroupRank > 0)
        {
            var faction = Grant(BlocWarLadder.Faction, saved.ResultGroupRank, new DropResult());
            personal.OnCollectionCB = () => UIManager.GetInstance().Open<UIUniversalAwardView>(faction);
        }

        UIManager.GetInstance().Open<UIUniversalAwardView>(personal);
        War.CheckActivity();
    }

    private static UIUniversalAwardModel Grant(BlocWarLadder ladder, int rank, DropResult besides)
    {
        var last = BlocWarRankRewardTable.GetMaxRank(ladder);
        var prize = DropSystem.GetInstance().Drop(BlocWarRankRewardTable.GetDropByRank(ladder, rank), CurrencyObtainPass.阵营活动);
        return new UIUniversalAwardModel(
            rank > 0 ? rank : last + 1, DropSystemHelper.MergeDropResult(prize, besides), CurrencyObtainPass.阵营活动)
        {
            MaxRank = last,
            IsGranted = true,
        };
    }
}
