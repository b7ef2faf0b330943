namespace Game.Meta;

/// <summary>The top of an event's page: a street, a cheering hero, the title, a word from the hero and the time left.</summary>
public sealed class EventHeader : Widget
{
    private int _roleID;

    public CountDownLabel TimeLeft => Parts.TimeLeft;

    private EventHeaderComponents Parts => field ??= EventHeaderComponents.Bind(this);

    /// <summary>Moves the street out of the player's own land into another.</summary>
    public void ShowLand(int land) => Parts.Street.Show(land);

    /// <summary>Puts a scene of the event's own in place of the street.</summary>
    public void ShowPicture(string sprite)
    {
        Parts.Street.Active = false;
        Parts.Picture.Active = true;
        Parts.Picture.Show(sprite);
    }

    public void Show(ActivityBundle bundle) =>
        Show(bundle.activityInfo.nameKey, bundle.activityInfo.descKey, bundle.activityInfo.Mascot, () => bundle.LeftTime);

    public void Show(string titleKey, string textKey, int roleID, Func<long>? secondsLeft = null)
    {
        (Parts.Title.Key, Parts.Words.Key) = (titleKey, textKey);
        Parts.Clock.Active = secondsLeft != null;
        if (secondsLeft != null)
        {
            Parts.TimeLeft.CountDown(secondsLeft, TimeHelper.GeneralTimeFormat_3Parts, "activity_time_left");
        }

        if (roleID != _roleID)
        {
            _roleID = roleID;
            Parts.Host.ShowRole(roleID);
        }
    }
}
