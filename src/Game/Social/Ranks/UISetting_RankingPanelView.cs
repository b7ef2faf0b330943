/// <summary>The ranks tab of the player's own screen.</summary>
public sealed class UISetting_RankingPanelView : UIBaseView<UISetting_RankingPanelComponents>
{
    [Jump(SystemIds.Leaderboards)]
    internal static void Jump(object? args) => UIManager.GetInstance().Open<UISettingView>(new UISettingModel(SettingTab.Ranks));

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        return null;
    }

    protected override void OnOpenFunction() => Ui.Stage.Open(RankType.STAGE, OpenScope);

    protected override void RefreshLocalizationFunction() => Ui.Stage.Refresh();
}
