/*
 * Joins the board to SheepSystem and the props. When a tap moves a card, Moved lets the system
 * settle the outcome at once; Rested comes after the motion, updates the progress and opens the
 * result if there is one, so that the last cards are seen to move first. The prop buttons are
 * redrawn whenever coins change.
 */
using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>The screen of the tile-matching game: the heap, the tray and the three props.</summary>
public sealed class UISheepMainView : UIBaseView<UISheepMainComponents, UISheepMainModel>
{
    private static readonly int[] Props = [CURRENCY_TYPE_SHEEP_REVOKE, CURRENCY_TYPE_SHEEP_HINT, CURRENCY_TYPE_SHEEP_SHUFFLE];

    protected override long CurrentRun => Game.Entrance.CurrentRun;

    private static SheepSystem Game => SheepSystem.GetInstance();

    public override UIModel CreateSample()
    {
        // Deals nine kinds of six cards, 30 on the lower floor and 24 above. Card 31 gets x 2, y
        // 1, floor 1 and kind 6.
        var cards = Enumerable.Range(0, 54).Select(card => new CardAsset(1 + (card % 6), 1 + (card / 6 % 5), card / 30, 1 + (card / 6)));
        // The board turns cells into places through this map, so it must be set before the board
        // is shown.
        GameServer.GetInstance().sheepMap = new SheepMap();
        return new UISheepMainModel(SheepProxy.GetInstance().CreateLevelData(new SheepLevelConfig(0, new DataAsset([.. cards]))));
    }

    public override void Dismiss()
    {
        // With no level loaded the view just closes. An unfinished level asks first, and a decided
        // one ignores the call, as its result is about to open.
        if (Game.levelData == null)
        {
            CloseSelf();
        }
        else if (!Game.levelData.IsOver())
        {
            Game.Entrance.AskToLeave();
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UISheepPropsHelperView>());
        Ui.Meadow.PointerDown.Add(_ => Ui.Board.OnClick());
        Ui.Board.Moved.Add(() => Game.EndIfDecided());
        Ui.Board.Rested.Add(() =>
        {
            ShowProgress();
            if (Game.Result is { } result)
            {
                Game.Entrance.ShowResult(result);
            }
        });
    }

    protected override void OnOpenFunction()
    {
        var isSnowy = SheepEvent.Current.IsSpeAct;
        Ui.Meadow.IsSnowy = Ui.Board.IsFestive = isSnowy;
        Ui.Blanket.Show(isSnowy ? "sheep-blanket-snow" : "sheep-blanket");
        // Bound to this level and board, so that the prop buttons act on what is on screen.
        GameServer.GetInstance().sheepOperation = new SheepOperation(Model.Level, Ui.Board);
        Ui.Board.Show(Model.Level, OpenScope);
        ShowProgress();
        MSG_COIN_CHANGED.Listen(OpenScope, (_, _, _, _, _) => Ui.Props.Show(Props, ShowProp));
    }

    // A level that is decided shows its result, from which the map would lead on.
    protected override void OnRunEnded()
    {
        if (Game.Result == null)
        {
            LeaveAfterNotice(MSG_GAMESTATE_TRANS_2_LEVEL.Post);
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Level.Format("event_level", Game.Entrance.CurrentLevel);
        Ui.Props.Show(Props, ShowProp);
    }

    private void ShowProgress()
    {
        // Cards in the tray count as cleared: with 27 of 54 left on the heap, the value is 1 - 27
        // / 54 = 0.5. The cast keeps the division from being done in integers.
        Ui.Cleared.Value = 1 - ((float)Model.Level.GetAllCards().Count() / Model.Level.Config.cards.Count);
        Ui.Runner.TweenLocalX(Ui.Cleared.Value * Ui.Cleared.Size.X, 0.3f);
    }

    private void ShowProp(UISheepMainComponents.Prop button, int prop)
    {
        // The click handler below keeps this number, so a button must be redrawn when the coins
        // change.
        var owned = CoinProxy.GetInstance().GetNumber(prop);
        button.Root.Name = $"Prop{prop}";
        button.Icon.Show(CurrencyHelper.GetCurrencyIconName(prop));
        button.Words.Key = CurrencyHelper.GetCurrencyNameKey(prop);
        button.Count.Text = owned > 0 ? $"{owned}" : "+";
        button.Root.Clicked.Set(() =>
        {
            // With none owned, a press opens the offer for this prop instead of using it.
            if (owned < 1)
            {
                SheepPackageSystem.GetInstance().OpenPackagePopupView(prop);
            }
            else if (GameServer.GetInstance().sheepOperation?.UseProp(prop) == true)
            {
                // Paid only after UseProp has returned true, so a prop that could not act costs
                // nothing.
                Game.PayForProp(prop);
            }
        });
    }
}
