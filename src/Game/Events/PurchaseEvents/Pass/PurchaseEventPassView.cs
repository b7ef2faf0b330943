/*
 * Feeds the shared track view from the purchase event that a subclass names. Ladder, progress and
 * header are read from that event, and a track bought while the view is open is shown as unlocked.
 */
namespace Game.Events.PurchaseEvents;

/// <summary>The three-track pass of a purchase event.</summary>
public abstract class PurchaseEventPassView : TrackPassView
{
    protected abstract PurchaseEvent Event { get; }

    protected override int CollectAllFrom => 0;

    protected override PassLadder Ladder => Event.Pass.Ladder;

    protected override string ProgressText =>
        $"{Localization.Format(CurrencyHelper.GetCurrencyNameKey(Event.Terms.Points))} {Event.Pass.CurExp}";

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        // The enum's number is also the track's position in the ladder, 1 for gold and 2 for
        // luxury.
        Event.Pass.GotVip.Listen(OpenScope, track => ShowUnlock((int)track));
    }

    protected override void ShowHeader(EventHeader header)
    {
        header.ShowScenery(Event.Ground);
        header.Show(Event.Terms.PassKey, Event.Terms.PassTipKey, Event.Terms.HostRoleID, () => Event.SecondsLeft);
    }
}
