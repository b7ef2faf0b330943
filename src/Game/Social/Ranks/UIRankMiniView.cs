/*
 * Draws everything from RankSystem's cache, first with whatever is known and again whenever
 * standings are announced. Opening it requests the board, and a tap passes its own model on, so
 * the full list gets the same board and request data.
 */
namespace Game.Social;

/// <summary>The small panel in a corner of a mode's screen: the first three and the player's own place. A tap opens the list.</summary>
public sealed class UIRankMiniView : UIBaseView<UIRankMiniComponents, UIRankModel>
{
    public override bool CanBeDismissed => false;

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        return new UIRankModel(RankType.STAGE) { miniPosition = new Vector2(12, 414) };
    }

    protected override void OnLoadedFunction() =>
        Ui.ButtonOpen.Clicked.Add(() => UIManager.GetInstance().Open<UIRankDetailView>(Model));

    protected override void OnOpenFunction()
    {
        Ui.ButtonOpen.LocalPosition = Model.miniPosition;
        // The message's content can be ignored because RankSystem stores new standings before it
        // posts them; another board's message merely causes a redraw.
        MSG_RANK_REFRESH.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
        RankSystem.GetInstance().RequestData(Model.rankType, data: Model.RequestData);
    }

    protected override void RefreshLocalizationFunction()
    {
        var data = RankSystem.GetInstance().GetCached(Model.rankType, Model.RequestData);
        Ui.Title.Key = UIRankGate.TitleKey(Model.rankType);
        foreach (var (place, row) in new[] { Ui.Rank1, Ui.Rank2, Ui.Rank3 }.Index())
        {
            Show(row, place, data?.rankData.ElementAtOrDefault(place));
        }

        // An unlisted player is shown with a plain row of their own, which has no score text. The
        // place of -1 would give a badge of 0, so the badge is hidden afterwards.
        Show(Ui.Self, ServerRankData.Unlisted, data?.Self ?? ServerRank.GetMyInfo());
        Ui.Self.Badge.Active = false;
        // A listed player at selfRank 4 reads as 5. Before any data is known the sum is null,
        // which leaves the label without a number instead of claiming that the player is unlisted.
        Ui.Own.Text = data is { Self: null }
            ? Localization.Format("排行榜未上榜")
            : $"{Localization.Format("排行榜文字key01")}  {data?.selfRank + 1}";
    }

    private static void Show(RankMiniRowComponents row, int place, ServerRank? rank)
    {
        row.Badge.Show(place + 1);
        row.Head.Active = rank != null;
        row.Score.Text = rank?.GetInfo() ?? "";
        if (rank == null)
        {
            row.PlayerName.Show(Localization.Format("排行榜文字key06"));
            return;
        }

        row.Head.Show(rank.Look(), withVipBadge: false);
        row.PlayerName.Show(rank.Look());
    }
}
