/*
 * Lists a sprint's gift bags and sells each for a video or for a payment. Show fills the lines
 * through Fill, which hangs Grant on the button that fits the bag. Once the ad or the payment
 * calls Grant, the bag is delivered, the list is redrawn and MoveToItem scrolls it. The remaining
 * counts come from SprintGiftBagSubManager at each drawing, so the view keeps none itself.
 */
namespace Game.Events.Sprint;

/// <summary>The gift bags of a sprint, in their order.</summary>
public sealed class UISprintGiftBagView : Widget
{
    // Of the bags after the last that is sold out, the second one is put into the middle.
    private const int StepsAhead = 2;

    private UISprintGiftBagComponents Parts => field ??= UISprintGiftBagComponents.Bind(this);

    public void Show(RTSSprintData sprint) => Parts.List.Show(
        [.. SprintGiftBagSubManager.GetGiftPackage(sprint.Type)],
        (UISprintGiftBagComponents.Line line, SprintOutGiftBag bag) => Fill(line, sprint, bag));

    /// <summary>Slides on past what is sold out.</summary>
    public void MoveToItem(RTSSprintData sprint)
    {
        var bags = SprintGiftBagSubManager.GetGiftPackage(sprint.Type).ToList();
        var soldOut = bags.FindLastIndex(bag => SprintGiftBagSubManager.CanBuyGiftPackage(sprint, bag));
        // With 6 bags, a found index of 1 leads to 3, and an index of 5 stays at 5, the last; when
        // none is found, the list goes to its start.
        Parts.List.GotoItem(soldOut < 0 ? 0 : Math.Min(soldOut + StepsAhead, bags.Count - 1), toMiddle: true);
    }

    private void Fill(UISprintGiftBagComponents.Line line, RTSSprintData sprint, SprintOutGiftBag bag)
    {
        var left = SprintGiftBagSubManager.GetPackageStorageData(sprint, bag).RemainingPurchaseTimes;
        line.Root.Name = $"Bag{bag.ID}";
        line.Title.Format(bag.Title, bag.Level);
        line.Limit.Text = $"{Localization.Format("冲刺本地化key21")} ({left}/{bag.PurchaseTimes})";
        line.Rewards.ShowDrop(bag.DropID);
        // A video bag with nothing left falls back to the buy button, which is then shown as
        // unavailable.
        line.Video.Active = left > 0 && bag.IsForVideo;
        line.Buy.Active = !line.Video.Active;
        if (left < 1)
        {
            line.Buy.ShowUnavailable();
        }
        else if (bag.IsForVideo)
        {
            line.Video.Show(SprintGiftBagSubManager.AdID, Localization.Format("冲刺本地化key05"));
            line.Video.Clicked.Set(() => AdSystem.GetInstance().PlayAd(SprintGiftBagSubManager.AdID, Grant));
        }
        else
        {
            line.Buy.ShowProduct(bag.PaymentID);
            line.Buy.Clicked.Set(() => PayProxy.GetInstance().PayInReal(bag.PaymentID, Grant));
        }

        void Grant()
        {
            // Delivery comes first, because Show reads the remaining count anew.
            SprintGiftBagSubManager.SendPackage(sprint, bag);
            Show(sprint);
            MoveToItem(sprint);
        }
    }
}
