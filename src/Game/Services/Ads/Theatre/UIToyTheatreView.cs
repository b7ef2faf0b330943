/*
 * Shows one film between opening and closing curtains, with a countdown. The stage's Ended signal
 * reports Watched and then closes the view, and closing reports Left. A full viewing therefore
 * gives Watched before Left, an early exit only Left.
 */
namespace Game.Services;

/// <summary>The puppet stage on which the <see cref="ToyTheatre"/> shows its films. Who leaves early goes without the reward.</summary>
public sealed class UIToyTheatreView : UIBaseView<UIToyTheatreComponents, UIToyTheatreModel>
{
    private const float CurtainSeconds = 0.4f;

    private int _shownSeconds;

    /// <summary>
    /// Rounded up, so 0 appears only at the end: a film of 12 seconds at 3.4 has 8.6 left and shows
    /// 9.
    /// </summary>
    private int SecondsLeft => (int)MathF.Ceiling(FilmStage.LengthOf(Model.Film) - Ui.Stage.Seconds);

    public override UIModel CreateSample() => new UIToyTheatreModel("FilmBakery");

    protected override void OnLoadedFunction() => Ui.Stage.Ended.Add(OnFilmEnded);

    protected override void OnOpenFunction()
    {
        Pause();
        Ui.Close.Active = true;
        Ui.Stage.Play(Model.Film);
        MoveCurtains(from: 1, to: 0);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Title.Key = $"{Model.Film}_title";
        ShowTimeLeft(SecondsLeft);
    }

    protected override void UpdateFunction(float deltaTime)
    {
        // The text is written only when the whole second changes, not every frame.
        if (SecondsLeft != _shownSeconds)
        {
            ShowTimeLeft(SecondsLeft);
        }
    }

    protected override void OnCloseFunction()
    {
        Ui.Stage.Stop();
        Model.Left?.Invoke();
    }

    private void OnFilmEnded()
    {
        // The button goes first, so it cannot close the view while the curtains are still falling.
        Ui.Close.Active = false;
        Model.Watched?.Invoke();
        MoveCurtains(from: 0, to: 1).OnComplete(CloseSelf);
    }

    private void ShowTimeLeft(int seconds)
    {
        _shownSeconds = seconds;
        Ui.TimeLeft.Format(seconds > 0 ? "film_time_left" : "film_over", seconds);
    }

    /// <summary>
    /// The value closed runs from 0 (open) to 1 (shut). At 0 each curtain is shifted outwards by
    /// the left one's full width, at 1 both stand at their place. With reduced motion they stay
    /// there and fade instead.
    /// </summary>
    private Tween MoveCurtains(float from, float to) => Tween.Value(from, to, CurtainSeconds, closed =>
    {
        var open = Comfort.ReducedMotion ? 0 : (1 - closed) * Ui.LeftCurtain.Size.X;
        Ui.LeftCurtain.LocalPosition = new Vector2(-open, 0);
        Ui.RightCurtain.LocalPosition = new Vector2(open, 0);
        Ui.LeftCurtain.Alpha = Ui.RightCurtain.Alpha = Comfort.ReducedMotion ? closed : 1;
    }).WithEase(Ease.InOutQuad).Unscaled().OwnedBy(OpenScope);
}
