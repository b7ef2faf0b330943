namespace Game.Meta;

/// <summary>The top of an event's page: a street, a cheering hero, the title, a word from the hero and the time left.</summary>
public sealed class EventHeader : Widget
{
    private Func<long>? _secondsLeft;
    private long _shownSeconds;
    private int _roleID;

    private EventHeaderComponents Parts => field ??= EventHeaderComponents.Bind(this);

    public void Show(ActivityBundle bundle) =>
        Show(bundle.activityInfo.nameKey, bundle.activityInfo.descKey, bundle.activityInfo.Mascot, () => bundle.LeftTime);

    public void Show(string titleKey, string textKey, int roleID, Func<long>? secondsLeft = null)
    {
        (Parts.Title.Key, Parts.Words.Key) = (titleKey, textKey);
        (_secondsLeft, _shownSeconds) = (secondsLeft, -1);
        Parts.Clock.Active = secondsLeft != null;
        if (roleID != _roleID)
        {
            _roleID = roleID;
            Parts.Host.ShowRole(roleID);
        }
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (_secondsLeft?.Invoke() is { } left && left != _shownSeconds)
        {
            _shownSeconds = left;
            Parts.TimeLeft.Format("activity_time_left", TimeHelper.GeneralTimeFormat_3Parts(left));
        }
    }
}
