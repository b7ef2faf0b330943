namespace Game.Social;

/// <summary>The full list of one leaderboard; opened from the lord's screen it switches between that feature's two.</summary>
public sealed class UIRankDetailView : UIBaseView<UIRankDetailComponents, UIRankModel>
{
    private const int ShownPositions = 50;

    private RankType _rankType;

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        return new UIRankModel(RankType.STAGE);
    }

    protected override void OnLoadedFunction() =>
        Ui.Choice.Changed.Add(place => SetRankType(place == 0 ? RankType.Lord : RankType.Slave));

    protected override void OnOpenFunction()
    {
        _rankType = Model.rankType;
        MSG_RANK_REFRESH.Listen(OpenScope, Refresh);
        Ui.Choice.Active = Model.source == UIRankModel.OpenSource.Lord;
        Ui.Choice.Select(_rankType == RankType.Slave ? 1 : 0);
        Ui.List.HideItemList();
        Ui.Gate.Open(_rankType, OpenScope, Model.RequestData);
        ShowRows(RankSystem.GetInstance().GetCached(_rankType));
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.TextTitle3.Key = _rankType == RankType.DestroyBuilding ? "世界BOSS玩法标题8" : "排行榜文字key05";
        Ui.Gate.Refresh();
    }

    private void SetRankType(RankType rankType)
    {
        if (Ui.Choice.Active && rankType != _rankType)
        {
            _rankType = rankType;
            ShowRows(RankSystem.GetInstance().GetCached(rankType));
            Ui.Gate.SetRankType(rankType);
        }
    }

    private void Refresh(RankType rankType, ServerRankData data)
    {
        if (rankType == _rankType)
        {
            ShowRows(data);
        }
    }

    // Those who follow the first three, whom the gate shows.
    private void ShowRows(ServerRankData? data) => Ui.List.Show(
        [.. data?.rankData.Take(ShownPositions).Index().Skip(UIRankGate.Leaders) ?? []],
        (UIRankDetailComponents.Line line, (int Index, ServerRank Item) rank) => line.Info.Refresh(rank.Index, _rankType, rank.Item));
}
