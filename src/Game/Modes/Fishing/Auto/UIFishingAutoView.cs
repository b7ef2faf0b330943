namespace Game.Modes.Fishing;

/// <summary>Auto fishing: its card with the daily gift, what it stops for, and its start.</summary>
public sealed class UIFishingAutoView : UIBaseView<UIFishingAutoComponents>
{
    private static RTSFishingAutoPlay Choices => FishingAutoPlayProxy.GetInstance().Data;

    protected override void OnLoadedFunction()
    {
        Ui.ForKind.Changed.Add(isOn => Choices.IsConcernIllustration = isOn);
        Ui.ForRecord.Changed.Add(isOn => Choices.IsConcernRecord = isOn);
        Ui.ForOrder.Changed.Add(isOn => Choices.IsStopWhenCanSubmit = isOn);
        Ui.Buy.Clicked.Add(() => FishVipProxy.Card.Buy(RefreshLocalizationFunction));
        Ui.Begin.Clicked.Add(Begin);
        Ui.Claim.Clicked.Add(() =>
        {
            UICommonTools.ShowRewards(FishVipProxy.GetInstance().Receive());
            RefreshLocalizationFunction();
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.ForKind.SetSilently(Choices.IsConcernIllustration);
        Ui.ForRecord.SetSilently(Choices.IsConcernRecord);
        Ui.ForOrder.SetSilently(Choices.IsStopWhenCanSubmit);
        MSG_GLOBAL_BUFF_CHANGED.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
        BIEventHelper.SendFishVipEvent(trigger: 1);
    }

    protected override void RefreshLocalizationFunction()
    {
        var owed = FishVipProxy.GetInstance().Gifts.GetReceiveTimes();
        Ui.Begin.Active = Ui.Days.Active = FishVipProxy.HasBuff;

        // A new card starts its count of gifts afresh, so those still owed come first.
        (Ui.Buy.Active, Ui.Claim.Active) = (!FishVipProxy.HasBuff && owed == 0, owed > 0);
        Ui.Buy.ShowProduct(FishVipProxy.Card.Package.paymentID);
        Ui.Days.Format("VIP会员key06", Math.Ceiling((double)FishVipProxy.SecondsLeft / TimeHelper.SecondsPerDay));
        Ui.Gifts.ShowDrop(FishVipProxy.DailyDropID);
        Ui.Claim.Text = Localization.Format("fish_auto_claim", owed);
    }

    private void Begin()
    {
        if (GameServer.GetInstance().GetFishingKernelWrapper().Phase == FishingPhase.Show)
        {
            FishingItemHelper.StowOrSell();
        }

        if (!FishVipProxy.HasBuff || FishProxy.GetInstance() is not { IsAtPond: true, BoatMax: false })
        {
            UICommonTools.ShowTips("fish_auto_ashore");
            return;
        }

        MSG_FISHING_AUTO_PLAY_SWITCH.Post(true);
        CloseSelf();
    }
}
