namespace Game.Events.RiRe;

/// <summary>The event's gift bags, scrolled to the one after those that are sold out.</summary>
public sealed class UIRiReGiftBagView : UIBaseView<UIRiReGiftBagComponents>
{
    private static RiReProxy Event => RiReProxy.GetInstance();

    protected override void OnOpenFunction()
    {
        Ui.Timer.CountDown(
            () => Event.GetLastTime(), left => $"{Localization.Format("冲刺本地化key01")}: {TimeHelper.GeneralTimeFormat_2Parts(left)}");
        MSG_ACTIVITY_RIRE_END.Listen(OpenScope, _ => CloseSelf());
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Bags.Show(Rows<RiReGiftBag>.All, ShowBag);
        OpenScope.After(0, MoveToItem);
    }

    private void MoveToItem()
    {
        var lastSoldOut = Rows<RiReGiftBag>.All.Index().LastOrDefault(bag => Event.IsSoldOut(bag.Item), (-3, null!)).Index;
        Ui.Scroll.StartSlide(Ui.Bags[Math.Clamp(lastSoldOut + 2, 0, Ui.Bags.Count - 1)].Root);
    }

    private void ShowBag(UIRiReGiftBagComponents.Bag card, RiReGiftBag bag)
    {
        card.Root.Name = $"Bag{bag.ID}";
        card.Title.Key = bag.Title;
        card.Goods.ShowDrop(bag.DropID);
        card.Limit.Active = bag.IsLimited;
        card.Limit.Text = $"{Localization.Format("冲刺本地化key21")} ({Event.RemainingPurchases(bag)}/{bag.PurchaseTimes})";
        card.Buy.ShowProduct(bag.PaymentID);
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
