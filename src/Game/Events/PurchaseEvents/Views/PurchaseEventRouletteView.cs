namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's roulette. From the second run on, it first asks what the two grand prizes should be.</summary>
public abstract class PurchaseEventRouletteView : PurchaseEventView<PurchaseEventRouletteComponents>
{
    protected override int[] Currencies => [Event.Terms.Coin, Event.Terms.Points];

    public override void Dismiss()
    {
        if (!Ui.Board.IsSpinning)
        {
            CloseSelf();
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Title.Key = Event.Terms.RouletteKey;
        Ui.PointIcon.Show(CurrencyHelper.GetCurrencyIconName(Event.Terms.Points));
        Ui.Board.RanShort.Add(() => UILackView.Show(Event.Terms.Coin));
    }

    protected override void OnOpenFunction()
    {
        Ui.Board.Show(Event.Roulette, OpenScope);
        ShowTimeLeft(Ui.Timer);
        if (Event.Roulette.HasWished)
        {
            return;
        }

        var (wings, weapons) = (UIWishPoolView.WingChoices(), UIWishPoolView.WeaponChoices());
        if (Event.IsFirstRun)
        {
            Wish(wings[0], weapons[0]);
        }
        else
        {
            UIManager.GetInstance().Open<UIWishPoolView>(new UIWishPoolModel(Wish) { WingsID = wings, GodWeaponsID = weapons });
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Points.Format("转盘本地化09", PurchaseEventRoulette.RewardOfTurn(1));
        Ui.Board.Refresh();
    }

    private void Wish(int wing, int weapon)
    {
        Event.Roulette.Wish(wing, weapon);
        Ui.Board.Refresh();
    }
}
