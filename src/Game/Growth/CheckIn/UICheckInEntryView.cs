/*
 * Offers the check-in button until ReceivedDays reaches 7; a tap opens the screen without a
 * receiving day, so looking grants nothing.
 */
namespace Game.Growth;

public sealed class UICheckInEntryView : EntranceEntry
{
    protected override bool IsAvailable => CheckInProxy.GetInstance().ReceivedDays < CheckInProxy.Days;

    protected override void OnTap() => OpenView(new UICheckInModel { ignorePopupQueue = true });
}
