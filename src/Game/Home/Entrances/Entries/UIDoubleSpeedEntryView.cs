/*
 * Drives the button for double combat speed. Messages from the combat system bring the seconds
 * left and the start and end of the boost, and lead to refreshes that redraw caption, glow and red
 * point. A tap toggles the boost for a card holder; for others, while no boost is in force, it
 * offers a video whose callback tries to enable it.
 */
namespace Game.Home;

/// <summary>The button that speeds the fight up and counts the time down.</summary>
public sealed class UIDoubleSpeedEntryView : EntranceEntry
{
    private int _secondsLeft;
    /// <summary>
    /// Lets the red point show: set at creation and when the time reaches 0, cleared by a tap.
    /// </summary>
    private bool _hasRunOut;

    protected override RedpointNode.ePointType? Point =>
        _hasRunOut && !Speed.InForce ? RedpointNode.PointFor(IsFree, IsOffered) : null;

    protected override string? Caption => DoubleSpeedCombatSystem.HasCard
        ? Localization.Format(Speed.InForce ? "2倍速开文字" : "2倍速关文字")
        : Speed.InForce && _secondsLeft > 0 ? $"2x {TimeHelper.GeneralTimeFormat_2Parts(_secondsLeft)}" : null;

    private static DoubleSpeedCombatSystem Speed => DoubleSpeedCombatSystem.GetInstance();

    private static bool IsFree => DoubleSpeedCombatSystem.HasCard || DoubleSpeedCombatProxy.GetInstance().FreeTimes > 0;

    // Once the day's videos are used up, an offer would lead nowhere.
    private static bool IsOffered => IsFree || !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(DoubleSpeedCombatSystem.AdID);

    protected override void OnCreate()
    {
        _hasRunOut = true;
        MSG_DOUBLE_SPEED_COMBAT_TIMER.Listen(Scope, ShowTimeLeft);
        MSG_DOUBLE_SPEED_COMBAT_ENTER.Listen(Scope, Refresh);
        MSG_DOUBLE_SPEED_COMBAT_EXIT.Listen(Scope, Refresh);
    }

    protected override void OnRefresh() => (Button.Glows, Button.Face.Interactable) = (Speed.InForce, Speed.InForce || IsOffered);

    protected override void OnTap()
    {
        _hasRunOut = false;
        if (DoubleSpeedCombatSystem.HasCard)
        {
            Speed.ToggleInForceStatus();
        }
        else if (!Speed.InForce)
        {
            MSG_VIDEO_OPEN_POPUP_VIEW.Post(new UIVideoPopupModel(DoubleSpeedCombatSystem.AdID, "战斗2倍速广告标题", OnOfferDone));
        }
    }

    private static void OnOfferDone(bool isWatched, object? userData)
    {
        if (!isWatched || !Speed.EnableAdvertiseDouble())
        {
            return;
        }

        var store = DoubleSpeedCombatProxy.GetInstance();
        // By now the boost is enabled; a remaining free time pays for it and spares the player the
        // shop offer.
        if (store.FreeTimes > 0)
        {
            store.UseFreeTime();
            return;
        }

        ShopSystem.GetInstance().OpenPopupShelf_ADFree();
    }

    private void ShowTimeLeft(int seconds)
    {
        // Only a change counts, so a repeated 0 does not bring back the red point that a tap has
        // cleared.
        if (seconds != _secondsLeft)
        {
            _secondsLeft = seconds;
            _hasRunOut = seconds == 0;
            Refresh();
        }
    }
}
