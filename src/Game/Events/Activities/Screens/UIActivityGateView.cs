/*
 * Lists the activities as posters and opens the one that is chosen. The list is taken from
 * ActivityScreens once per opening; Fill sets what stays the same on a poster, and
 * RefreshLocalizationFunction sets what follows the activity's state. A state change therefore
 * updates the posters in place and leaves their number and order alone. Poster and bundle share an
 * index, which the scrolling for guides relies on.
 */
namespace Game.Events.Activities;

/// <summary>The list of activities, a poster for each.</summary>
public sealed class UIActivityGateView : UIBaseView<UIActivityGateComponents>
{
    private const float PosterShade = 0.35f;
    private const float GuidedSeconds = 0.01f;

    private List<ActivityBundle> _bundles = [];

    /// <summary>
    /// Starts several activities so that the list has something to show; the screen itself needs no
    /// model.
    /// </summary>
    public override UIModel? CreateSample()
    {
        Array.ForEach([ActivityIds.CookieParty, ActivityIds.BalloonParty, ActivityIds.Parade, ActivityIds.GuidePass],
            id => ActivitySystem.GetInstance().StartNow(id));
        return null;
    }

    /// <summary>A guide points at a poster, which may lie outside the view.</summary>
    public override void OnUIDrag(int value)
    {
        // An index without a poster is ignored.
        if (Ui.Posters.ElementAtOrDefault(value) is { } poster)
        {
            Ui.Scroll.StartSlide(poster.Root, duration: GuidedSeconds);
        }
    }

    protected override void OnOpenFunction()
    {
        // Must be set before the posters are shown, since the later refreshes and the guide's
        // search work on this same list.
        _bundles = ActivityScreens.Listed();
        Ui.Nothing.Active = _bundles.Count == 0;
        Ui.Posters.Show(_bundles, Fill);
        Ui.Scroll.Offset = Vector2.Zero;
        Ui.Wall.Cascade();
        // Tied to OpenScope, so the subscription belongs to this opening and not to the life of
        // the view.
        MSG_ACTIVITY_CHANGE_STATE.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
    }

    protected override void OnOpenAnimationDoneFunction()
    {
        // FindIndex gives -1 when the tutorial's activity is not listed, and the view then stays
        // at the top.
        var guided = _bundles.FindIndex(bundle => bundle.PeriodId == ActivitySystem.GetInstance().TutorialPeriodId);
        if (guided >= 0 && Tutorial.GetInstance().InTutorial)
        {
            Ui.Scroll.StartSlide(Ui.Posters.ElementAt(guided).Root);
        }
    }

    protected override void RefreshLocalizationFunction() => Ui.Posters.Show(_bundles, (poster, bundle) =>
    {
        // In PRE the remaining time is worded as the time until the start; otherwise it is the
        // time until the end.
        var isComing = bundle.activityState == ActivityState.PRE;
        poster.Enter.Active = bundle.IsOpen;
        poster.Dot.Watch(() => ActivityScreens.HasRedpoint(bundle));
        // The clock is hidden at zero or less and from EndlessSeconds upwards, so an activity
        // without a real end shows no countdown.
        poster.Clock.Active = bundle.LeftTime is > 0 and < ActivityConfig.EndlessSeconds && (isComing || bundle.IsOpen);
        poster.TimeLeft.CountDown(
            () => bundle.LeftTime, TimeHelper.GeneralTimeFormat_3Parts, isComing ? "activity_starts_in" : "activity_time_left");
    });

    private void Fill(UIActivityGateComponents.Poster poster, ActivityBundle bundle)
    {
        var info = bundle.activityInfo;
        poster.Root.Name = $"Activity{info.Id}";
        poster.Paper.Color = Color.Parse(info.Tint);
        // The lower edge is the poster's own tint moved 35 % of the way towards the theme colour.
        poster.Paper.BottomColor = Color.Lerp(poster.Paper.Color, Theme.ColorOf("plum-3"), PosterShade);
        (poster.Title.Key, poster.Words.Key) = (info.nameKey, info.descKey);
        poster.Host.ShowRole(info.Mascot);
        UIHelper.SetImage(poster.Emblem, info.listBg);
        // Set and not Add, because Fill runs at every opening and the handler must belong to the
        // bundle shown now.
        poster.Enter.Clicked.Set(() =>
        {
            // The fish party is a pop-up over the list.
            if (info.activityType != ActivityType.FISH_PARTY)
            {
                CloseSelf();
            }

            ActivityScreens.Open(bundle);
        });
    }
}
