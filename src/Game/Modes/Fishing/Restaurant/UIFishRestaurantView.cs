/*
 * Runs one guest's order from drawing to payment. `_plates` is the shared state: LayTable takes it
 * from the pending order, the player fills it by hand or automatically, and ShowLarder redraws
 * plates and shelves from it after each change. Serving goes through timers, from Feed to BeFull
 * to Pay, and Pay settles the meal and lays the table again. Ui.Busy doubles as the lock that
 * stops redraws during the meal, so LayTable must clear it before it calls ShowLarder.
 */
namespace Game.Modes.Fishing;

/// <summary>The screen while the boat is at home: a guest, the plates of its order, and the larder to fill them from.</summary>
public sealed class UIFishRestaurantView : UIBaseView<UIFishRestaurantComponents>
{
    private const float FlightSeconds = 0.18f;
    private const float BiteSeconds = 0.38f;
    private const float LastBiteSeconds = 0.1f;
    private const float FullSeconds = 0.8f;
    private const float ShelfHeight = 172;

    private List<FishPlate> _plates = [];

    private static UIManager Views => UIManager.GetInstance();

    private bool IsFull => _plates.TrueForAll(plate => plate.Fish != null);

    public override bool CanBeDismissed => true;

    public override void Dismiss() => FishingScene.Leave();

    /// <summary>Redraws the plates and the fish that are not on them.</summary>
    public void ShowLarder()
    {
        // While the guest eats, a redraw would kill the meal's tweens and put the food back on the
        // plates.
        if (!IsOpen || Ui.Busy.Active)
        {
            return;
        }

        var fishes = FishRestaurantProxy.GetInstance().Fishes.OrderBy(fish => fish.Id).ThenBy(fish => fish.Length).ToList();
        // Frees each plate whose fish is no longer in the larder, before the buttons and the
        // pearls are worked out from the plates.
        _plates.FindAll(plate => plate.Fish != null && !fishes.Contains(plate.Fish)).ForEach(plate => plate.Fish = null);
        Ui.Empty.Active = fishes.Count == 0;
        fishes.RemoveAll(fish => FishRestaurantSystem.IsPlated(_plates, fish));
        ShowShelves(fishes);
        Ui.Plates.Show(_plates, ShowPlate);
        (Ui.Feed.Active, Ui.Fill.Active) = (IsFull, !IsFull);
        Ui.Pearls.Text = $"+{FishRestaurantSystem.GetPearlNumber(_plates)}";
        Ui.Bill.Active = _plates.Exists(plate => plate.Fish != null);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Sail.Clicked.Add(() => Views.Open<UIFishAreaView>());
        Ui.Help.Clicked.Add(() => Views.Open<UIFishRestaurantHelperView>());
        Ui.Fill.Clicked.Add(AutoLoad);
        Ui.Feed.Clicked.Add(AskToFeed);
        Ui.NewOrder.Buys(() =>
        {
            // A paid refresh only clears the order; the new one is drawn when LayTable calls
            // CheckOrder.
            if (FishRestaurantSystem.RefreshOrder())
            {
                LayTable();
            }
        });
    }

    protected override void OnOpenFunction()
    {
        LayTable();
        Ui.Hud.Open(OpenScope);
        Ui.NewOrder.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, FishRestaurantSystem.RefreshOrderPrice);
        Ui.SailDot.Watch(() => FishPondProxy.GetInstance().Unseen.Count > 0);
        MSG_FISHBOWL_ADD_FISH.Listen(OpenScope, _ => ShowLarder());
        if (FishProxy.GetInstance().Hold.Count > 0)
        {
            Views.Open<UIFishPutInRestaurantView>();
        }
    }

    // A new day must not clear the table while a guest is being served.
    protected override void RefreshLocalizationFunction() => ShowLarder();

    private void LayTable()
    {
        Ui.Busy.Active = false;
        Ui.Guest.Motion = "idle";
        // CheckOrder returns new, empty plates even for an order that was already pending, so fish
        // laid out earlier go back to the shelves.
        _plates = FishRestaurantSystem.CheckOrder();
        Ui.NewOrder.Means(_plates);
        ShowLarder();
        foreach (var (index, plate) in Ui.Plates.Index())
        {
            plate.Root.PopIn(from: 0, delay: index * 0.1f);
        }
    }

    // Shelves that fill the larder look better than a row that ends somewhere.
    private void ShowShelves(List<RTSFishData> fishes)
    {
        var lanes = Ui.Larder.Lanes;
        // As many shelves as fit the visible height, or more if the fish need them, rounded up:
        // with 4 lanes, 9 fish need (9 + 3) / 4 = 3 shelves. Places after the last fish are null
        // and leave a bare cell.
        var shelves = Math.Max((int)MathF.Round(Ui.Larder.Size.Y / ShelfHeight), (fishes.Count + lanes - 1) / lanes);
        List<RTSFishData?> places = [.. Enumerable.Range(0, shelves * lanes).Select(fishes.ElementAtOrDefault)];
        Ui.Larder.Show(places, (UIFishRestaurantComponents.Stock cell, RTSFishData? fish) =>
        {
            cell.Card.Active = fish != null;
            if (fish == null)
            {
                return;
            }

            cell.Card.Show(fish.Read().Look);
            // Marks the fish that an empty plate could still take.
            cell.Card.IsChosen = FreePlateFor(fish) != null;
            cell.Kind.Show(FishGroupRow.Of(fish.Read().Item.Group).FishGroupIcon);
            cell.Card.Clicked.Set(() =>
                Views.Open<UIFishRestaurantFishDetailView>(new UIFishRestaurantFishDetailModel(fish, PutFishOnPlate)));
        });
    }

    private void ShowPlate(UIFishRestaurantComponents.Plate dish, FishPlate plate)
    {
        // Feed moves the dish to the guest's mouth and shrinks it to nothing, so its tweens are
        // stopped and its position and scale restored before it is used again.
        dish.Meal.KillTweens();
        dish.Meal.Show(plate.Fish?.Read().Item.UIIcon ?? FishGroupRow.Of(plate.Group).FishGroupIcon);
        dish.Meal.Color = plate.Fish != null ? Color.White : Color.Black.WithAlpha(0.25f);
        dish.Meal.LocalPosition = default;
        dish.Meal.SetScale(plate.Group == FishingGroup.SmallFish ? 0.75f : 1);
        dish.Wish.Text = plate.Fish?.Read().LengthText ?? FishGroupRow.NameOf(plate.Group);
        dish.Root.Clicked.Set(() =>
        {
            plate.Fish = null;
            ShowLarder();
        });
    }

    private FishPlate? FreePlateFor(RTSFishData fish) => _plates.Find(plate => plate.Fish == null && plate.Group == fish.Read().Item.Group);

    private void PutFishOnPlate(RTSFishData fish)
    {
        if (FreePlateFor(fish) is { } free)
        {
            free.Fish = fish;
            ShowLarder();
            return;
        }

        var group = fish.Read().Item.Group;
        // Either the order asks for this kind but has no plate left for it, key07, or it does not
        // ask for it at all, key06.
        UICommonTools.ShowTips(_plates.Exists(plate => plate.Group == group) ? "餐厅key07" : "餐厅key06", FishGroupRow.NameOf(group));
    }

    private void AutoLoad()
    {
        FishRestaurantSystem.AutoLoad(_plates);
        ShowLarder();
        if (!IsFull)
        {
            UICommonTools.ShowTips("没有合适的鱼");
        }
    }

    private void AskToFeed()
    {
        var hasKing = _plates.Exists(plate => plate.Fish?.Read().IsKing == true);
        if (hasKing && !Player.GetInstance().GetPlayerFlag_Daily(Player.PLAYER_DAILY_FLAG_FISH_RESTAURANT_KING_TIPS))
        {
            Views.Open<UIFishRestaurantTipsView>(new UIFishRestaurantTipsModel(Feed));
        }
        else
        {
            Feed();
        }
    }

    // The meal is paid when it has been eaten; leaving before that keeps the fish.
    private void Feed()
    {
        Ui.Busy.Active = true;
        Ui.Guest.Motion = "munch";
        foreach (var (index, dish) in Ui.Plates.Take(_plates.Count).Index())
        {
            // Dish 0 leaves at once, dish 1 after 0.18 s and dish 2 after 0.36 s, so each starts
            // as the one before arrives.
            dish.Meal.TweenPosition(Ui.Mouth.Position, FlightSeconds).WithDelay(index * FlightSeconds);
            dish.Meal.TweenScale(0, FlightSeconds).WithDelay(index * FlightSeconds).WithEase(Ease.InExpo).OnComplete(Gulp);
        }

        // Three plates take 3 * 0.38 + 0.1 = 1.24 s, well after the last dish has arrived at 3 *
        // 0.18 = 0.54 s. BeFull then adds 0.8 s before Pay.
        Tween.Timer((_plates.Count * BiteSeconds) + LastBiteSeconds, BeFull).OwnedBy(OpenScope);
    }

    private void Gulp()
    {
        Ui.Guest.Bump();
        SoundManager.GetInstance().PlayOneshotSound("bubble");
    }

    private void BeFull()
    {
        Ui.Guest.Motion = "cheer";
        Tween.Timer(FullSeconds, Pay).OwnedBy(OpenScope);
    }

    private void Pay()
    {
        // Takes the fish out of the larder and clears the pending order, so that LayTable below
        // draws a new one.
        FishRestaurantSystem.Feeding(_plates);
        FishingItemHelper.SellFishAni(Ui.Bill.Position);
        LayTable();
    }
}
