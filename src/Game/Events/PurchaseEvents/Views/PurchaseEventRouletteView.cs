namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's roulette. From the player's second event on, it first asks what the two grand prizes should be.</summary>
public abstract class PurchaseEventRouletteView : PurchaseEventView<PurchaseEventRouletteComponents>
{
    private const int FirstWing = 20000001;
    private const int FirstGodWeapon = 17000001;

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
        Ui.Board.RanShort.Add(() => UILackView.Show(Event.Terms.Coin));
    }

    protected override void OnOpenFunction()
    {
        Ui.Ground.Show(Event.Ground);
        Ui.Host.ShowRole(Event.Terms.HostRoleID);
        Ui.Board.Show(Event.RouletteProxy, OpenScope);
        ShowTimeLeft(Ui.Timer);
        SetWishPool();
    }

    protected override void RefreshLocalizationFunction() => Ui.Board.Refresh();

    private void SetWishPool()
    {
        var wheel = Event.RouletteProxy;
        if (wheel.HasWishedWing && wheel.HasWishedWeapon)
        {
            return;
        }

        if (UIWishPoolView.EventCount(SystemIds.PurchaseEvents) <= 1)
        {
            Wish(FirstWing, FirstGodWeapon);
            return;
        }

        UIManager.GetInstance().Open<UIWishPoolView>(new UIWishPoolModel(Wish)
        {
            WingsID = wheel.HasWishedWing ? [] : UIWishPoolView.WingChoices(SystemIds.PurchaseEvents),
            GodWeaponsID = wheel.HasWishedWeapon ? [] : UIWishPoolView.WeaponChoices(SystemIds.PurchaseEvents),
        });
    }

    // Prizes that nothing was wished for keep their own reward, and the next opening asks again.
    private void Wish(int wing, int weapon)
    {
        Event.RouletteProxy.Wish(wing, weapon);
        Ui.Board.Refresh();
    }
}
