namespace Game.Social;

/// <summary>The ranks tab of the player's own screen: one board at a time, with a tab for each once several are unlocked.</summary>
public sealed class UISetting_RankingPanelView : UIBaseView<UISetting_RankingPanelComponents>
{
    private static RankSystem Ranks => RankSystem.GetInstance();

    [Jump(SystemIds.Leaderboards)]
    internal static void Jump(object? args) => UIManager.GetInstance().Open<UISettingView>(new UISettingModel(SettingTab.Ranks));

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        return null;
    }

    protected override void OnOpenFunction()
    {
        var boards = Ranks.Boards.Where(board => board.IsInRanksTab).Select(board => board.Type).Where(Ranks.IsSystemOpen).ToList();
        Ui.Stage.Open(RankType.STAGE, OpenScope, choices: boards, offersGift: true);
    }

    protected override void RefreshLocalizationFunction() => Ui.Stage.Refresh();
}
