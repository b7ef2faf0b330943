namespace Game.Modes.Fishing;

/// <summary>What the pond and the restaurant have in common: the row of entries above, and the bait and tackle below.</summary>
public sealed class FishingHud : Widget
{
    private const int PackageShelfID = 100572;

    private FishingHudComponents Parts => field ??= FishingHudComponents.Bind(this);

    private static UIManager Views => UIManager.GetInstance();

    private static FishPondProxy Ponds => FishPondProxy.GetInstance();

    /// <summary>The pond that shops and offers start with.</summary>
    public static FishingLevelConfig PondInMind => FishProxy.GetInstance().InHome ? Ponds.Highest : Ponds.Current;

    public void Open(Scope scope)
    {
        Refresh();
        scope.Every(TimeHelper.MillisecondsPerSecond / 2, Refresh);
    }

    protected override void OnBuilt()
    {
        Parts.Orders.Clicked.Add(() => Views.Open<UIFishDailyTaskView>());
        Parts.Book.Clicked.Add(() => Views.Open<UIFishingIllustrationView>());
        Parts.Ranks.Clicked.Add(() => Views.Open<UIRankDetailView>(new UIRankModel(RankType.FISH)));
        Parts.Snacks.Clicked.Add(() => Views.Open<UIFishingFoodView>());
        Parts.Shop.Clicked.Add(() => Views.Open<UIFishShopView>());
        Parts.Permit.Clicked.Add(() => Views.Open<UIFishPondVipView>());
        Parts.Pass.Clicked.Add(() => Views.Open<UIFishNewPassView>());
        Parts.Packs.Clicked.Add(() => ShopSystem.GetInstance().OpenShopShlefPopupView(PackageShelfID));
        Parts.Skills.Clicked.Add(() => Views.Open<UIFishMainAttributeHelperView>());
        Parts.Bait.Clicked.Add(() => Views.Open<UIFishBaitView>());
        Parts.Leave.Clicked.Add(FishingScene.Leave);
        Parts.Aquarium.Clicked.Add(() =>
        {
            if (FishProxy.GetInstance().InHome)
            {
                BIEventHelper.SendAquarium("Aquarium", ("aquarium_type", "1"));
            }

            Views.Open<UIFishbowlGateView>();
        });
        Parts.Pieces.Show(TackleEntity.All, (slot, piece) =>
        {
            slot.Root.Name = $"{piece.Type}Slot";
            slot.Root.Clicked.Add(() => Views.Open<UIFishTackleView>(new UIFishTackleModel(piece.Type)));
        });
    }

    private void Refresh()
    {
        Parts.Bait.Show(FishBaitProxy.GetInstance().Current.Look);
        Parts.BaitDot.ActiveValue = FishBaitProxy.GetInstance().HasOtherFishBait();
        Parts.OrdersDot.ActiveValue = FishDailyTaskSystem.Redpoint();
        Parts.BookDot.ActiveValue = FishingIllustrationProxy.GetInstance().HasRedPoint
            && !GameServer.GetInstance().GetFishingKernelWrapper().IsFishing;
        Parts.SnacksDot.ActiveValue = FishProxy.GetInstance().IsAtPond
            && FishingFoodProxy.GetInstance() is { Next: not null, SecondsLeft: 0 };
        Parts.ShopDot.ActiveValue = ShopSystem.GetInstance().HasRedpoint(UIFishShopView.ShelfID);
        Parts.Permit.Grey = !Ponds.HasVip(PondInMind.ID);
        Parts.PassDot.ActiveValue = FishNewPassSystem.GetInstance().HasRedpoint;
        Parts.AquariumDot.ActiveValue = FishbowlProxy.GetInstance().CanBuyProgress;
        Parts.Pieces.Show(TackleEntity.All, (slot, piece) =>
        {
            slot.Root.Show(piece.Table.LookAt(piece.Level));
            slot.Dot.ActiveValue = piece.CanBreakThrough;
        });
    }
}
