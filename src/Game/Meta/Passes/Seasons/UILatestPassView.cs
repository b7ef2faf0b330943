/*
 * Shows the season of LatestPassSystem and sells levels on top of the shared pass screen. Loading,
 * opening and refreshing run the base class first and then adjust the board, the tab and the level
 * button. Bought levels come back through OnBuyLevel, which collects prizes and redraws only if
 * AddLevel succeeds.
 */
namespace Game.Meta;

/// <summary>The main season pass, whose levels can also be bought.</summary>
public sealed class UILatestPassView : SeasonPassView
{
    private const int LeastToCollectAtOnce = 4;
    private const float BarRight = 30;
    private const float BarRightOfButton = 290;

    public UILatestPassView() => UIPanelOpenType = UIPanelOpenType.PopupQueue;

    protected override ISeasonPass Pass => LatestPassSystem.GetInstance();

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.SeasonPass);
        if (Pass.CurPassBundle == null)
        {
            // Without a running season one is set up here, since the lines below need a bundle.
            LatestPassSystem.GetInstance().InitForOld(TimeHelper.GetTimeStamp_Zero());
        }

        var data = Pass.CurPassBundle!.PassData;
        // Two and a half levels: with LvExp 100 the score becomes at least 250, and a higher one
        // stays.
        data.passScore = Math.Max(data.passScore, Pass.CurPassBundle.PassInfo.LvExp * 5 / 2);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        Ui.Board.PresentsNewRole = static _ => { }; // the screen that greets every new hero is enough
        Ui.Board.CollectAllFrom = LeastToCollectAtOnce;
        Ui.MoreLevels.Clicked.Add(() => UIManager.GetInstance().Open<UILevelBuyPanel>(new UILevelBuyModel(OnBuyLevel)));
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        Ui.Tabs.Select(PrizesTab);
    }

    protected override void Refresh()
    {
        base.Refresh();
        Ui.MoreLevels.Active = !IsFull;
        // The bar gives way to the level button, which is gone once the pass is full.
        Ui.Bar.Right = IsFull ? BarRight : BarRightOfButton;
    }

    private void OnBuyLevel(int levels)
    {
        if (LatestPassSystem.GetInstance().AddLevel(levels))
        {
            Ui.Board.CollectAll();
            Refresh();
        }
    }
}
