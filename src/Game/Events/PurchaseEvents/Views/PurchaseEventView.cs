namespace Game.Events.PurchaseEvents;

/// <summary>A screen that each purchase event has once, with that event's currencies in the top bar.</summary>
public abstract class PurchaseEventView<TComponents> : UIBaseView<TComponents>
    where TComponents : ViewComponents, IViewComponents<TComponents>
{
    protected abstract PurchaseEvent Event { get; }

    protected virtual int[] Currencies => [GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Event.Terms.Points, Event.Terms.Coin];

    protected override void OnCtorFunction() => TopBarModel.ShowTokenIDs = Currencies;

    /// <summary>Runs now and then every second, while the view is open.</summary>
    protected void KeepShowing(Action show)
    {
        show();
        OpenScope.EverySecond(show);
    }

    protected void ShowTimeLeft(CountDownLabel label) => label.CountDown(() => Event.SecondsLeft, FormatTimeLeft, "周期活动结束");

    protected virtual string FormatTimeLeft(long seconds) => $"<color=#41FF59>{TimeHelper.GeneralTimeFormat_3Parts(seconds)}</color>";
}
