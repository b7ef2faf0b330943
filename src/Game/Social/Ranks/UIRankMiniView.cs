namespace Game.Social;

/// <summary>The small panel in a corner of a mode's screen: the first three and the player's own place. A tap opens the list.</summary>
public sealed class UIRankMiniView : UIBaseView<UIRankMiniComponents, UIRankModel>
{
    private const int Leaders = 3;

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
        MSG_RANK_REFRESH.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
        RankSystem.GetInstance().RequestData(Model.rankType, data: Model.RequestData);
    }

    protected override void RefreshLocalizationFunction()
    {
        var data = RankSystem.GetInstance().GetCached(Model.rankType);
        Ui.Title.Key = UIRankGate.TitleKey(Model.rankType);
        Ui.Own.Text = data?.Self == null
            ? Localization.Format("排行榜未上榜")
            : $"{Localization.Format("排行榜文字key01")}  {data.selfRank + 1}";
        Ui.Rows.Show([.. data?.rankData.Take(Leaders).Index() ?? []], static (line, rank) =>
        {
            line.Badge.Show(rank.Index + 1);
            line.PlayerName.Show(rank.Item.Look());
            line.Score.Text = rank.Item.GetInfo();
        });
    }
}
