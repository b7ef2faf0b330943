/*
 * Shows the themes as posters and leads from there into a theme, its ranking or the route map.
 * Every refresh fills the posters anew from the schedule; it is triggered by the state message
 * while the view is open and by a poster's countdown reaching its end. Each poster depends on
 * whether play has begun and whether the player has a run stored for that theme.
 */
using static Game.Meta.ActivityState;

namespace Game.Events.Fair;

/// <summary>A poster for the running theme and for each of the next three.</summary>
public sealed class UIActivityThemeGateView : UIBaseView<UIActivityThemeGateComponents>
{
    private const float GuidedSeconds = 0.01f;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    /// <summary>A guide points at a poster.</summary>
    public override void OnUIDrag(int value)
    {
        // An index outside the list gives null and is ignored.
        if (Ui.Posters.ElementAtOrDefault(value) is { } poster)
        {
            Ui.Scroll.StartSlide(poster.Root, duration: GuidedSeconds);
        }
    }

    protected override void OnLoadedFunction()
    {
        // The map gets a callback that opens this view again, since this view closes itself once
        // the map is open.
        Ui.Map.Clicked.Add(() =>
        {
            UIManager.GetInstance().Open<UIActivityThemeProgressMapView>(
                new UIActivityThemeProgressMapModel { OnCloseCB = () => UIManager.GetInstance().Open<UIActivityThemeGateView>() });
            CloseSelf();
        });
        Ui.MapDot.Watch(ThemeSouvenirs.ProgressRedpoint);
    }

    protected override void OnOpenFunction() => MSG_ACTIVITY_THEME_STATE_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Posters.Show(ActivityThemeTableDatas.GetAllActivityShow(), ShowPoster);
    }

    [Jump(SystemIds.ThemedActivity)]
    private static void Jump(object? args) => UIManagerExtension.GoTo<UIActivityThemeGateView>();

    private static void Enter(ScheduledTheme theme)
    {
        // The analytics event is sent only when entering succeeded.
        if (ActivityThemeSystem.Enter(theme))
        {
            BIEventHelper.AF_EnterThemeActivity(theme.ID);
        }
    }

    private void ShowPoster(UIActivityThemeGateComponents.Poster poster, ScheduledTheme theme)
    {
        // The colours, the rays and the countdown label follow whether play has begun, while the
        // Enter button needs the state to be PLAY at this moment.
        var (row, hasBegun) = (theme.Row, theme.HasBegun(PLAY));
        poster.Root.Name = theme.VisitKey;
        poster.Paper.Color = Theme.ColorOf(hasBegun ? row.Colour + "-light" : "tab-locked");
        poster.Paper.BottomColor = Theme.ColorOf(hasBegun ? row.Colour : "dormant");
        poster.Rays.Active = hasBegun;
        poster.Tent.Show(row.entranceBG);
        poster.Host.ShowRole(row.specialRoleID);
        poster.Emblem.Show(Rows<CollectionGroupTableData>.Find(row.Coonstellation)?.Icon ?? "");
        poster.Title.Key = row.entranceNameKey;
        poster.TimeLeft.CountDown(() => theme.GetActivityStateRemainingTime(), TimeHelper.GeneralTimeFormat_3Parts,
            hasBegun ? "周期活动结束" : "周期活动开始", onEnd: RefreshLocalizationFunction);
        poster.Enter.Active = theme.GetActivityState() == PLAY;
        // Posters are filled again on each refresh, so the handler is set, not added; otherwise
        // one click would enter several times.
        poster.Enter.Clicked.Set(() => Enter(theme));
        poster.Dot.Watch(() => theme.IsUnvisitedToday);

        // No run is looked up before play begins. Without a run the poster shows the theme's
        // description; with one it shows the rank instead.
        var run = hasBegun ? ActivityThemeProxy.GetInstance().GetStorageItemData(theme.ID) : null;
        poster.Rank.Active = run != null;
        UIHelper.SetText(poster.Words, run == null ? Localization.Format(row.ted_desc) : "");
        if (run != null)
        {
            var (rank, _) = ActivityThemeRankSystem.GetPlayerRankByTheme(run);
            poster.Place.Format("周期活动排名", rank);
            // The arrow compares the rank stored for display with the present one: 12 before and 8
            // now counts as a rise, and a stored 0 hides it.
            poster.Trend.Show(run.RankingForDisplay, rank);
            poster.Rank.Clicked.Set(() => UIManager.GetInstance().Open<UIActivityThemeRankView>(
                new UIActivityThemeRankModel(run) { EnterEventButtonCB = () => Enter(theme) }));
        }
    }
}
