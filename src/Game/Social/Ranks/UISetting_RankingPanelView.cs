namespace Game.Social;

/// <summary>The ranks tab of the player's own screen, with a card for each of the lasting leaderboards.</summary>
public sealed class UISetting_RankingPanelView : UIBaseView<UISetting_RankingPanelComponents>
{
    private static readonly RankType[] Boards = [RankType.STAGE, RankType.TOWER, RankType.Lord, RankType.Slave];

    [Jump(SystemIds.Leaderboards)]
    internal static void Jump(object? args) => UIManager.GetInstance().Open<UISettingView>(new UISettingModel(SettingTab.Ranks));

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Leaderboards);
        return null;
    }

    protected override void OnOpenFunction()
    {
        // Only the tower's card waits for its feature; the others say that they are locked.
        var boards = Boards.Where(board => board != RankType.TOWER || RankSystem.GetInstance().IsSystemOpen(board));
        Ui.Scroll.Offset = Vector2.Zero;
        Ui.Gates.Show([.. boards], (card, board) =>
        {
            card.Root.Name = $"{board}Gate";
            card.Gate.Open(board, OpenScope, isCard: true);
        });
        RankSystem.GetInstance().RequestData(RankType.STARRYBASE);
    }

    protected override void RefreshLocalizationFunction()
    {
        foreach (var card in Ui.Gates)
        {
            card.Gate.Refresh();
        }
    }
}
