/*
 * Lays out one round of themes as stops on a zigzag path and redraws the whole path on each
 * refresh. ShowPlace works out from a theme's state, a waiting souvenir and past participation how
 * much of a stop is revealed. Clicking a stop collects its souvenir and redraws.
 */
namespace Game.Events.Fair;

/// <summary>The fair's route: a tent for each theme type, the hero at the open one, and a souvenir from each that was visited.</summary>
public sealed class UIActivityThemeProgressMapView : UIBaseView<UIActivityThemeProgressMapComponents, UIActivityThemeProgressMapModel>
{
    private const float Zigzag = 210;
    private const float UnbuiltAlpha = 0.55f;

    protected override UIActivityThemeProgressMapModel DefaultModel => new();

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    // Only the player's own way out leads back, not one that clears the screen for something else.
    public override void Dismiss()
    {
        // The callback is taken before closing and run after it, so the view that it opens appears
        // once the map is gone.
        var goBack = Model.OnCloseCB;
        CloseSelf();
        goBack?.Invoke();
    }

    protected override void RefreshLocalizationFunction()
    {
        var round = ActivityThemeTableDatas.GetRound();
        // Several themes can count as running at once, as PRE, PLAY and CD all do; the hero stands
        // at the last of them.
        var lastOpen = round.FindLast(IsRunning);
        Ui.Places.Show([.. round.Index()], (place, stop) =>
        {
            // Even stops lie 210 to the left, odd ones 210 to the right.
            place.Stop.LocalPosition = new Vector2(stop.Index % 2 == 0 ? -Zigzag : Zigzag, 0);
            ShowPlace(place, stop.Item);
            place.Hero.Active = stop.Item == lastOpen;
        });
    }

    private static bool IsRunning(ScheduledTheme theme) =>
        theme.GetActivityState() is ActivityState.PRE or ActivityState.PLAY or ActivityState.CD;

    private void ShowPlace(UIActivityThemeProgressMapComponents.Place place, ScheduledTheme theme)
    {
        var (row, state) = (theme.Row, theme.GetActivityState());
        var hasAward = ThemeSouvenirs.IsWaiting(row.type);
        // A stop is strange only if its theme is not running, no souvenir waits and the player
        // never took part. It hides its content, and its tent is grey when the theme is closed, or
        // at 0.55 opacity in any other state.
        var isStrange = !IsRunning(theme) && !hasAward && !ActivityThemeProxy.GetInstance().ParticipatedInThemeIDList.Contains(theme.ID);
        place.Stop.Name = $"Item_a{row.type}";
        place.Tent.Show(row.entranceBG);
        place.Tent.Grey = isStrange && state == ActivityState.CLOSE;
        place.Tent.Alpha = isStrange && state != ActivityState.CLOSE ? UnbuiltAlpha : 1;
        place.Content.Active = !isStrange;
        place.Title.Key = row.entranceNameKey;
        place.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        place.Award.Active = hasAward;
        UIHelper.SetCoinIcon(place.Coin, ThemeSouvenirs.Currency);
        place.Amount.Text = $"{ThemeSouvenirs.Amount}";
        // Set replaces the handler from the last redraw, so a click collects once. The redraw
        // afterwards brings the award mark up to date.
        place.Stop.Clicked.Set(() =>
        {
            place.Tent.Bump();
            ThemeSouvenirs.Collect(row.type, place.Coin.Position);
            RefreshLocalizationFunction();
        });
    }
}
