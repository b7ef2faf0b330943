namespace Game.Events.Sprint;

/// <summary>The gift bags of a sprint, those that are sold out last.</summary>
public sealed class UISprintGiftBagView : Widget
{
    private UISprintGiftBagComponents Parts => field ??= UISprintGiftBagComponents.Bind(this);

    public void Show(RTSSprintData sprint) => Parts.List.Show(
        [.. SprintTables.GiftBags(sprint.Type).OrderBy(bag => SprintGiftBagSubManager.RemainingPurchases(sprint, bag) < 1)],
        (UISprintGiftBagComponents.Line line, SprintOutGiftBag bag) => Fill(line, sprint, bag));

    private void Fill(UISprintGiftBagComponents.Line line, RTSSprintData sprint, SprintOutGiftBag bag)
    {
        var left = SprintGiftBagSubManager.RemainingPurchases(sprint, bag);
        line.Root.Name = $"Bag{bag.ID}";
        line.Title.Format(bag.Title, bag.Level);
        line.Limit.Text = $"{Localization.Format("冲刺本地化key21")} ({left}/{bag.PurchaseTimes})";
        line.Rewards.ShowDrop(bag.DropID);
        line.Video.Active = left > 0 && bag.IsForVideo;
        line.Buy.Active = !line.Video.Active;
        if (left < 1)
        {
            line.Buy.ShowUnavailable();
        }
        else if (bag.IsForVideo)
        {
            line.Video.Show(SprintGiftBagSubManager.AdID, Localization.Format("冲刺本地化key05"));
            line.Video.Clicked.Set(() => UIVideoPopupModel.Offer(SprintGiftBagSubManager.AdID, line.Title.Text, Grant));
        }
        else
        {
            line.Buy.ShowProduct(bag.PaymentID);
            line.Buy.Clicked.Set(() => PayProxy.GetInstance().PayInReal(bag.PaymentID, Grant));
        }

        void Grant()
        {
            SprintGiftBagSubManager.Grant(sprint, bag);
            Show(sprint);
        }
    }
}
