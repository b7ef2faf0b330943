namespace Game.Meta;

/// <summary>The gift for a first purchase of anything; it shows itself once a day until it is claimed.</summary>
public sealed class UIFirstPurchaseEntryNewView : EntranceEntry
{
    private const string LastShownKey = "_FirstPurchaseEntryNewView";

    protected override bool IsAvailable => !FirstRechargeGift.IsClaimed;

    protected override bool HasRedpoint => FirstRechargeGift.IsEarned;

    protected override void OnOpen() => PopUpOnceADay();

    protected override void OnUnlock() => PopUpOnceADay();

    protected override void OnTap()
    {
        OpenView();
        RememberShown();
    }

    private static void RememberShown() =>
        Player.GetInstance().SetPlayerPrefsInt(LastShownKey, int.CreateSaturating(TimeHelper.GetTimeStamp()));

    // It is in no queue, so it must not lie over another pop-up of the login.
    private void PopUpOnceADay()
    {
        if (UIManagerExtension.MayInterrupt && IsUnlocked && IsAvailable
            && !WrongClock.IsOfToday(Player.GetInstance().GetPlayerPrefsInt(LastShownKey)))
        {
            UIManager.GetInstance().Open_WaitUntilReturnToMainViewScene(nameof(UIFirstPurchaseGiftpackageNewView));
            RememberShown();
        }
    }
}
