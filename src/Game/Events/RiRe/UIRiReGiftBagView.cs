/*
 * Shows a card for each RiReGiftBag, with what is left of it taken from RiReProxy. Each refresh
 * redraws the cards and then slides the list on; a finished payment hands over the bag and
 * triggers such a refresh.
 */
namespace Game.Events.RiRe;

/// <summary>The event's gift bags, scrolled on past those that are sold out.</summary>
public sealed class UIRiReGiftBagView : UIBaseView<UIRiReGiftBagComponents>
{
    // Of the bags after the last that is sold out, the second one is scrolled to.
    private const int StepsAhead = 2;

    private static RiReProxy Event => RiReProxy.GetInstance();

    protected override void OnOpenFunction()
    {
        Ui.Timer.CountDown(
            () => Event.GetLastTime(), left => $"{Localization.Format("冲刺本地化key01")}: {TimeHelper.GeneralTimeFormat_2Parts(left)}");
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Bags.Show(Rows<RiReGiftBag>.All, ShowBag);
        OpenScope.After(0, MoveToItem);
    }

    private void MoveToItem()
    {
        var soldOut = Rows<RiReGiftBag>.All.ToList().FindLastIndex(Event.IsSoldOut);
        // With six bags, index 2 as the last sold out leads to index 4; index 5 would lead to 7
        // and is held at 5. If none is sold out, the list goes to the first.
        Ui.Scroll.StartSlide(Ui.Bags[soldOut < 0 ? 0 : Math.Min(soldOut + StepsAhead, Ui.Bags.Count - 1)].Root);
    }

    private void ShowBag(UIRiReGiftBagComponents.Bag card, RiReGiftBag bag)
    {
        card.Root.Name = $"Bag{bag.ID}";
        card.Title.Key = bag.Title;
        card.Goods.ShowDrop(bag.DropID);
        card.Limit.Active = bag.IsLimited;
        card.Limit.Text = $"{Localization.Format("冲刺本地化key21")} ({Event.RemainingPurchases(bag)}/{bag.PurchaseTimes})";
        card.Buy.ShowProduct(bag.PaymentID);
        // A payment can finish after the view has closed, so the redraw is bound to the open view,
        // while the bag is handed over regardless.
        var refresh = WhileOpen(RefreshLocalizationFunction);
        card.Buy.Clicked.Set(() => PayProxy.GetInstance().PayInReal(bag.PaymentID, () =>
        {
            Event.OnBuyGiftPackage(bag);
            refresh();
        }));
        if (Event.IsSoldOut(bag))
        {
            card.Buy.ShowUnavailable();
        }
    }
}
