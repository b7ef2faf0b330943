namespace Game.Modes.Fishing;

/// <summary>Shows the permit of a pond unasked: once after the first casts, and at every arrival at a further pond without one.</summary>
public static class FishPondVipOffer
{
    private static FishPondProxy Ponds => FishPondProxy.GetInstance();

    [GameStep(GamePhase.StartUp, 23, 4)]
    public static void Init()
    {
        MSG_FISHPOND_UNLOCK_VIP.Listen(SingletonManager.UserScope, () => Ponds.Data.IsFishPondVipUnlocked = TryShow());
        MSG_FISH_ARRIVED.Listen(SingletonManager.UserScope, () =>
        {
            if (Ponds.Current.PreviousLevelID > 0 && !Ponds.HasVip(Ponds.CurrentFishPondID))
            {
                TryShow();
            }
        });
    }

    private static bool TryShow()
    {
        var views = UIManager.GetInstance();
        var isAtWater = views.PanelIsOpen<UIFishMainView>() || views.PanelIsOpen<UIFishRestaurantView>();
        if (isAtWater)
        {
            views.Open<UIFishPondVipView>(new UIFishPondVipModel(Ponds.Current));
        }

        return isAtWater;
    }
}
