/*
 * Shows the catch taken from FishingResultProxy at opening and carries out the player's choice.
 * Keep and Sell both run through Stow, HandIn goes to the daily task, and a place in the aquarium
 * goes through Offer and House. The kernel stays in Show until the hook is empty.
 */
namespace Game.Modes.Fishing;

/// <summary>The catch on the hook and what can be done with it. Closed without a choice, it stays on the hook.</summary>
public sealed class UIFishingResultView : UIBaseView<UIFishingResultComponents>
{
    /// <summary>
    /// The numbers are sent with the event, so a new order would change what they mean there.
    /// </summary>
    private enum Step
    {
        Opened = 1,
        Sold,
        HandedIn,
        Housed,
        Swapped,
    }

    private CaughtFish _fish;

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    /// <summary>
    /// Overwrites the current result with a king of median length. Null is enough, as the view
    /// reads the proxy and not a model.
    /// </summary>
    public override UIModel? CreateSample()
    {
        var item = Longest.Of(Rows<FishingItemTableData>.All.Where(item => item.IsFish), item => item.Name);
        Result.CatchItem(item.ID, item.LengthMedian, FishingConstant.FISHING_FISH_TAG_KING);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Keep.Clicked.Add(Stow);
        // Same path as Keep, because StowOrSell sells whatever is not a fish; the difference is
        // the report.
        Ui.Sell.Clicked.Add(() =>
        {
            Report(Step.Sold);
            Stow();
        });
        Ui.HandIn.Clicked.Add(() =>
        {
            Report(Step.HandedIn);
            FishDailyTaskSystem.SubmitFish();
            CloseSelf();
        });
    }

    protected override void OnOpenFunction()
    {
        // Set before Report, which reads it.
        _fish = Result.Fish;
        Report(Step.Opened);
        if (_fish.IsKing || Result.Data.IsNewIllustration)
        {
            Ui.Confetti.Play();
        }

        SoundManager.GetInstance().PlayOneshotSound($"reward-{(_fish.IsKing ? "legendary" : _fish.Item.IsFish ? "rare" : "common")}");
    }

    protected override void RefreshLocalizationFunction()
    {
        var isFish = _fish.Item.IsFish;
        Ui.Portrait.Show(_fish);
        Ui.News.Active = Result.Data.IsNewRecord || Result.Data.IsNewIllustration;
        // A first catch of its kind outranks a new record.
        Ui.NewsText.Key = Result.Data.IsNewIllustration ? "common_new" : "鱼获展示界面文字key10";
        Ui.Keep.Active = Ui.Tank.Active = isFish;
        Ui.Sell.Active = Ui.Worth.Active = !isFish;
        Ui.Price.Text = $"{FishingAttributeFormula.GetAdjustPrice(_fish.Item.Price)}";
        Ui.HandIn.Active = FishDailyTaskSystem.IsEnableSubmitFish(_fish.Item);
        Ui.Places.Show(FishbowlProxy.GetInstance().Places(_fish.Item.Group),
            (row, resident) => row.Root.ShowPlace(resident, () => Offer(resident)));
        // One place gives 148 and two give 296; from three on it stays at 384.8, which cuts the
        // third row.
        Ui.List.Height = Math.Min(Ui.Places.Count, 2.6f) * 148;
    }

    private void Stow()
    {
        CloseSelf();
        // With a full hold the catch stays on the hook, and the player is shown the way back to
        // the restaurant.
        if (!FishingItemHelper.StowOrSell())
        {
            UIManager.GetInstance().Open<UIFishBack2RestaurantView>();
        }
    }

    /// <summary>
    /// Null is a free place and needs no question; a resident would be replaced, so the player
    /// confirms first.
    /// </summary>
    private void Offer(RTSFishData? resident)
    {
        if (resident == null)
        {
            House(null);
        }
        else
        {
            UIInfoConfirmView.Ask("鱼获出售提示key", "鱼获展示界面文字key11", () => House(resident), isGrave: true);
        }
    }

    private void House(RTSFishData? resident)
    {
        Report(resident == null ? Step.Housed : Step.Swapped);
        FishbowlSystem.Current.AddFromHook(resident);
        SoundManager.GetInstance().PlayOneshotSound("splash");
        CloseSelf();
    }

    private void Report(Step step) => BIEventHelper.SendEvent("FishCatch",
        ("fishcatch_type", (int)step), ("fishcatch_id", _fish.Id), ("fishcatch_quailty", _fish.Item.Quality));
}
