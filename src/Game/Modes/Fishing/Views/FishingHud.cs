/*
 * Runs the frame around the pond and the restaurant: entry buttons, their red dots and the tackle
 * panel. OnBuilt wires the buttons to their screens. Open draws the dots at once and then polls
 * them twice a second while the scope lives, since no messages are listened to here. Whether the
 * player is at home decides the default pond, the packs button and the aquarium report.
 */
namespace Game.Modes.Fishing;

/// <summary>What the pond and the restaurant have in common: the row of entries above, and the panel with the tackle below.</summary>
public sealed class FishingHud : Widget
{
    private const int PackageShelfID = 100572;

    private FishingHudComponents Parts => field ??= FishingHudComponents.Bind(this);

    private static UIManager Views => UIManager.GetInstance();

    private static FishPondProxy Ponds => FishPondProxy.GetInstance();

    /// <summary>The pond that shops and offers start with.</summary>
    public static FishingLevelConfig PondInMind => FishProxy.GetInstance().InHome ? Ponds.UnlockedMaxFishPond : Ponds.Current;

    public void Open(Scope scope)
    {
        Refresh();
        scope.Every(TimeHelper.MillisecondsPerSecond / 2, Refresh);
        Parts.MsgPanel.Open(scope, isExpanded: FishProxy.GetInstance().IsAtPond);
        // This is set here and not in Refresh, so it keeps its state until the next Open.
        Parts.Packs.Active = FishProxy.GetInstance().InHome;
    }

    protected override void OnBuilt()
    {
        Parts.Orders.Clicked.Add(() => Views.Open<UIFishDailyTaskView>());
        Parts.Book.Clicked.Add(() => Views.Open<UIFishingIllustrationView>());
        Parts.Ranks.Clicked.Add(() => Views.Open<UIRankDetailView>(new UIRankModel(RankType.FISH)));
        Parts.Shop.Clicked.Add(() => Views.Open<UIFishShopView>());
        Parts.Permit.Clicked.Add(() => Views.Open<UIFishPondVipView>());
        Parts.Pass.Clicked.Add(() => Views.Open<UIFishNewPassView>());
        Parts.Packs.Clicked.Add(() => ShopSystem.GetInstance().OfferShelf(new UIShopShelfPopupModel(PackageShelfID)));
        Parts.Leave.Clicked.Add(FishingScene.Leave);
        Parts.Aquarium.Clicked.Add(() =>
        {
            if (FishProxy.GetInstance().InHome)
            {
                BIEventHelper.SendAquarium("Aquarium", ("aquarium_type", "1"));
            }

            Views.Open<UIFishbowlGateView>();
        });
    }

    private void Refresh()
    {
        Parts.OrdersDot.ActiveValue = FishDailyTaskSystem.Redpoint();
        // The book's dot is held back while fishing is going on, and can return with the first
        // refresh after it.
        Parts.BookDot.ActiveValue = FishingIllustrationProxy.GetInstance().HasRedPoint
            && !GameServer.GetInstance().GetFishingKernelWrapper().IsFishing;
        Parts.Snacks.Refresh();
        Parts.ShopDot.ActiveValue = ShopSystem.GetInstance().HasRedpoint(UIFishShopView.ShelfID);
        // The button is grey without a VIP for PondInMind, so it can change when the player goes
        // from home to a pond.
        Parts.Permit.Grey = !Ponds.HasVip(PondInMind.ID);
        Parts.PassDot.ActiveValue = FishNewPassSystem.GetInstance().HasRedpoint;
        Parts.AquariumDot.ActiveValue = FishbowlSystem.CanBuyProgress;
    }
}
