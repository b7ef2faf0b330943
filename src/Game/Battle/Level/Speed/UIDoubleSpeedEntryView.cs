/// <summary>The round button that speeds the fight up and counts the time down. A screen only has to include it in its markup.</summary>
public sealed class UIDoubleSpeedEntryView : Widget
{
    private int _shownSeconds;

    private static DoubleSpeedCombatSystem Speed => DoubleSpeedCombatSystem.GetInstance();

    private UIDoubleSpeedEntryComponents Parts => field ??= UIDoubleSpeedEntryComponents.Bind(this);

    protected override void OnBuilt()
    {
        Active = false;
        Parts.Entry.Clicked.Add(OnClick);
        SystemManagement.WhenOpen(SystemIds.DoubleSpeed, Scope, () => Active = true);
        MSG_DOUBLE_SPEED_COMBAT_TIMER.Listen(Scope, ShowTimeLeft);
        MSG_DOUBLE_SPEED_COMBAT_ENTER.Listen(Scope, Refresh);
        MSG_DOUBLE_SPEED_COMBAT_EXIT.Listen(Scope, Refresh);
        // The card still counts while its removal is announced, so the refresh waits for a timer
        // of 0 instead of running at once.
        MSG_GLOBAL_BUFF_CHANGED.Listen(Scope, (_, _) => Scope.After(0, Refresh));
        Refresh();
    }

    private void Refresh()
    {
        bool isOn = Speed.InForce;
        // The caption set below replaces the countdown, so the shown second is forgotten: the next
        // message, say 300 again, rewrites the text, while a message of 0 is ignored.
        _shownSeconds = 0;
        Parts.Glow.Active = isOn;
        // This can only put the dot out; ShowTimeLeft lights it when the time reaches 0.
        Parts.Dot.Active &= !isOn;
        Parts.Caption.Key = !DoubleSpeedCombatSystem.HasCard ? "level_speed" : isOn ? "2倍速开文字" : "2倍速关文字";
    }

    private void ShowTimeLeft(int seconds)
    {
        if (seconds == _shownSeconds)
        {
            return;
        }

        _shownSeconds = seconds;
        Parts.Dot.Active = seconds == 0;
        Parts.Caption.Key = null;
        Parts.Caption.Text = $"2x {TimeHelper.FormatDuration(seconds)}";
    }

    private void OnClick()
    {
        Parts.Dot.Active = false;
        if (DoubleSpeedCombatSystem.HasCard)
        {
            Speed.ToggleInForceStatus();
        }
        else if (!Speed.InForce)
        {
            // Reached only without a card and while the speed is not doubled, so a click during
            // the timed speed just hides the dot.
            new UIVideoPopupModel(DoubleSpeedCombatSystem.AdID, "战斗2倍速广告标题", OnOfferDone).Offer();
        }
    }

    private static void OnOfferDone(bool isWatched, object? userData)
    {
        // EnableAdvertiseDouble refuses if the player has gained a card by now, and the free offer
        // is then not used up.
        if (isWatched && Speed.EnableAdvertiseDouble())
        {
            DoubleSpeedCombatProxy.GetInstance().UseFreeTime();
        }
    }
}
