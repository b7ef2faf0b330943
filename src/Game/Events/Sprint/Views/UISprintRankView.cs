namespace Game.Events.Sprint;

/// <summary>The rewarded places of a sprint's leaderboard, and the player's own.</summary>
public sealed class UISprintRankView : Widget
{
    private UISprintRankComponents Parts => field ??= UISprintRankComponents.Bind(this);

    /// <summary>Waits for the leaderboard, or stays blank when none is coming.</summary>
    public void Clear(bool isLoading)
    {
        Parts.List.HideItemList();
        (Parts.Own.Active, Parts.Loading.Active) = (false, isLoading);
    }

    public void Show(RTSSprintData sprint, ServerRankData board, ServerRank own)
    {
        var prizes = new SprintPrizes(sprint);
        (Parts.Own.Active, Parts.Loading.Active) = (true, false);
        Parts.Self.Refresh(board.selfRank + 1, RankType.Sprint, own, prizes);
        Parts.List.Show(
            [.. board.rankData.Take(prizes.RewardRankCount).Index()],
            (UISprintRankComponents.Line line, (int Index, ServerRank Row) place) =>
                line.Info.Refresh(place.Index + 1, RankType.Sprint, place.Row, prizes));
    }
}
