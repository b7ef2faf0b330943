namespace Game.Meta;

/// <summary>The top of an event's page: its ground, a cheering hero, the title, a word from the hero and the time left.</summary>
public sealed class EventHeader : Widget
{
    private int _roleID;

    public CountDownLabel TimeLeft => Parts.TimeLeft;

    private EventHeaderComponents Parts => field ??= EventHeaderComponents.Bind(this);

    /// <summary>Sets the page where its mode or event is played.</summary>
    public void ShowScenery(string view)
    {
        Parts.Ground.Active = false;
        Parts.Scenery.Show(view);
    }

    /// <summary>Sets the page in a scene of the event's own.</summary>
    public void ShowPicture(string sprite)
    {
        (Parts.Ground.Active, Parts.Picture.Active) = (false, true);
        Parts.Picture.Show(sprite);
    }

    public void Show(ActivityBundle bundle) => Show(
        bundle.activityInfo.nameKey, bundle.activityInfo.descKey, bundle.activityInfo, () => bundle.LeftTime);

    /// <summary>With the colour, emblem and mascot of an activity.</summary>
    public void Show(string titleKey, string textKey, ActivityInfo info, Func<long>? secondsLeft)
    {
        Parts.Ground.Show(info);
        Show(titleKey, textKey, info.Mascot, secondsLeft);
    }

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
