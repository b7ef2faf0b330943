namespace Game.Social;

/// <summary>The full list of one leaderboard; opened from the lord's screen it switches between that feature's two.</summary>
public sealed class UIRankDetailView : UIBaseView<UIRankDetailComponents, UIRankModel>
{
    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        return new UIRankModel(RankType.STAGE);
    }

    protected override void OnOpenFunction() => Ui.Gate.Open(
        Model.rankType, OpenScope, Model.source == UIRankModel.OpenSource.Lord ? [RankType.Lord, RankType.Slave] : [], Model.RequestData);

    protected override void RefreshLocalizationFunction() => Ui.Gate.Refresh();
}
