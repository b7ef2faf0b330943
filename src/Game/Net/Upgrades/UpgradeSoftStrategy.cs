/*
 * Runs the callback at once if the stored day mark has reached today; otherwise it stores the mark
 * and shows the dialog, which then holds the callback as its "later" choice.
 */
namespace Game.Net;

/// <summary>Offers the store update once in each UTC day.</summary>
public sealed class UpgradeSoftStrategy : IUpgradeProcess
{
    public const string LAST_SHOW_TIME = "LAST_SHOW_TIME";

    private static float Today => ServerTimeManager.Instance.GetCurrentDayZeroTime();

    public static void MarkShownToday() => Preferences.SetFloat(LAST_SHOW_TIME, Today);

    public void Execute(UpgradeResponse ur, Action action)
    {
        // A mark later than today, as after the clock moved back, also skips the dialog.
        if (Preferences.GetFloat(LAST_SHOW_TIME) >= Today)
        {
            action();
            return;
        }

        Preferences.SetInt(HotfixProcessTask.CompletionKey, 0);
        MarkShownToday();
        UpgradeDialogs.ShowStoreUpdate(ur, WebPage.OpenStorePage, onLater: action);
    }
}
