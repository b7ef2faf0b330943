/// <summary>The gift for a first purchase of anything; it shows itself once a day until it is claimed.</summary>
public sealed class UIFirstPurchaseEntryNewView : EntranceEntry
{
    private const string LastShownKey = "_FirstPurchaseEntryNewView";

    protected override bool IsAvailable => !FirstRechargeGift.IsClaimed;

    protected override bool HasRedpoint => FirstRechargeGift.IsEarned;

    protected override void OnOpen() => PopUpOnceADay();

    protected override void OnUnlock() => PopUpOnceADay();

    protected override void OnTap() => Show(model: null);

    private void PopUpOnceADay()
    {
        if (IsUnlocked && IsAvailable && ShopSystem.MayInterrupt
            && TimeHelper.GetTimeStamp_Zero() >= Player.GetInstance().GetPlayerPrefsInt(LastShownKey))
        {
            Show(new UIModel { onlyInPopupQueue = true });
        }
    }

    private void Show(UIModel? model)
    {
        OpenView(model);
        Player.GetInstance().SetPlayerPrefsInt(LastShownKey, int.CreateSaturating(TimeHelper.GetTimeStamp()));
    }
}
