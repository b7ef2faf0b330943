/*
 * Offers the switch for auto fishing while the deckhand's buff runs, and the purchase of his card
 * otherwise. Switching goes through AutoFishing or a posted message; the view redraws from the
 * proxies when the buff, the boat's arrival or the auto play state is announced.
 */
namespace Game.Modes.Fishing;

/// <summary>Starts and stops auto fishing, or sells the card that allows it.</summary>
public sealed class UIFishingAutoView : UIBaseView<UIFishingAutoComponents>
{
    private static IVipProxy Deckhand => FishVipProxy.GetInstance().ProxyAutoFish;

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Buy.Clicked.Add(() => Deckhand.Card.Buy(RefreshLocalizationFunction));
        Ui.Begin.Clicked.Add(Switch);
        Ui.Cards.Clicked.Add(() => UIManager.GetInstance().Open<UIFishVipView2>());
        Ui.CardsDot.Watch(FishVipProxy.GetInstance().ShowRedDot);
        Ui.Choices.Clicked.Add(() =>
        {
            CloseSelf();
            UIManager.GetInstance().Open<UIFishingAutoPlayView>();
        });
    }

    protected override void OnOpenFunction()
    {
        MSG_GLOBAL_BUFF_CHANGED.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
        MSG_FISH_ARRIVED.Listen(OpenScope, RefreshLocalizationFunction);
        MSG_FISHING_ON_AUTO_PLAY_CHANGED.Listen(OpenScope, _ => RefreshLocalizationFunction());
    }

    protected override void RefreshLocalizationFunction()
    {
        // The buff decides between beginning and buying, so exactly one of the two buttons shows,
        // and the text gives either the days left or the offer.
        var isHired = Deckhand.HasBuff();
        (Ui.Begin.Active, Ui.Buy.Active) = (isHired, !isHired);
        Ui.Begin.Key = Result.IsAutoPlay ? "自动钓鱼key05" : "自动钓鱼key04";
        // Passes null at the pond and the reason's text key elsewhere.
        Ui.Begin.RestsFor(FishProxy.GetInstance().IsAtPond ? null : "fish_auto_ashore");
        Ui.Buy.ShowProduct(Deckhand.Card.Package.paymentID);
        Ui.Words.Text = isHired
            ? Localization.Format("VIP会员key06", GlobalBuffProxy.GetInstance().GetLeftDays(Deckhand.buffType))
            : Localization.Format("自动钓鱼key02");
    }

    /// <summary>
    /// Stopping leaves the view open. Starting closes it only if Begin succeeds; otherwise Begin
    /// has already shown its tip and the view stays.
    /// </summary>
    private void Switch()
    {
        if (Result.IsAutoPlay)
        {
            MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        }
        else if (AutoFishing.Begin())
        {
            CloseSelf();
        }
    }
}
