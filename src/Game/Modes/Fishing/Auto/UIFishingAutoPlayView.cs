/*
 * Edits the stop conditions held by FishingAutoPlayProxy and starts auto fishing, or leads to the
 * cards when the deckhand's buff is missing. The toggles are loaded from the archive on opening,
 * and a buff change swaps the two buttons.
 */
namespace Game.Modes.Fishing;

/// <summary>What auto fishing stops for, and the way into it.</summary>
public sealed class UIFishingAutoPlayView : UIBaseView<UIFishingAutoPlayComponents>
{
    private static FishingAutoPlayProxy Choices => FishingAutoPlayProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        // These handlers flip the stored value and ignore the toggle's own, so the two must agree
        // before the player taps.
        Ui.ForKind.Changed.Add(_ => Choices.ChangeConcernIllustration());
        Ui.ForOrder.Changed.Add(_ => Choices.ChangeAutoSubmit());
        Ui.ForRecord.Changed.Add(_ => Choices.ChangeConcernRecord());
        Ui.Select.Clicked.Add(() => UIManager.GetInstance().Open<UIFishingAutoPlaySelectItemView>());
        Ui.Confirm.Clicked.Add(() =>
        {
            CloseSelf();
            // The view is closed even if the player lacks the one unit needed to begin.
            if (CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_FISH_PHYSICAL, 1))
            {
                AutoFishing.Begin();
            }
        });
        Ui.Vip.Clicked.Add(() =>
        {
            CloseSelf();
            UIManager.GetInstance().Open<UIFishVipView2>();
        });
    }

    protected override void OnOpenFunction()
    {
        // Set silently, since a change event here would flip the very value being shown.
        Ui.ForKind.SetSilently(Choices.Data.IsConcernIllustration);
        Ui.ForOrder.SetSilently(Choices.Data.IsStopWhenCanSubmit);
        Ui.ForRecord.SetSilently(Choices.Data.IsConcernRecord);
        MSG_GLOBAL_BUFF_CHANGED.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Confirm.Active = FishVipProxy.GetInstance().ProxyAutoFish.HasBuff();
        Ui.Vip.Active = !Ui.Confirm.Active;
    }
}
