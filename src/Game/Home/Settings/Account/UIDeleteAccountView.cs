/*
 * Turns a long press into one request to delete the account. The hold button reports the seconds
 * so far to OnHeld, which fills the bar and sends the request at the limit; OnAnswer speaks up
 * only on failure.
 */
namespace Game.Home;

/// <summary>Deletes the account, but only when its button is held down for five seconds.</summary>
public sealed class UIDeleteAccountView : UIBaseView<UIDeleteAccountComponents>
{
    private const float HoldSeconds = 5;
    private const float SmallestFill = 0.06f;

    private bool _hasRequested;

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(Dismiss);
        Ui.Hold.OnLongPressCallback = OnHeld;
        Ui.Hold.OnLongPressOut = () => Ui.Progress.Value = 0;
    }

    protected override void OnOpenFunction() => Ui.Hero.ShowRole(Player.GetInstance().CurrentRoleID);

    private static void OnAnswer(bool deleted)
    {
        if (!deleted)
        {
            UICommonTools.ShowTips("settings_delete_failed");
        }
    }

    private void OnHeld(bool isFirstReport, float seconds)
    {
        // The first report of a press clears the flag and later ones keep it, so holding on past
        // five seconds sends nothing more, while a new press can try again.
        _hasRequested &= !isFirstReport;
        // At 0.1 seconds the share is 0.02 and is raised to 0.06; at 2.5 seconds it is 0.5.
        Ui.Progress.Value = Math.Clamp(seconds / HoldSeconds, SmallestFill, 1);
        if (seconds >= HoldSeconds && !_hasRequested)
        {
            _hasRequested = true;
            AccountSDKProxy.GetInstance().DelectAccount(OnAnswer);
        }
    }
}
