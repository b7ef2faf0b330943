namespace Game.Roles;

/// <summary>One place of a team: a round stand that is taken, free or locked.</summary>
public sealed class FigureStand : Button
{
    private const float HopHeight = 120;
    private const float LaterPlaceAlpha = 0.45f;

    private Tween? _unlocking;

    /// <summary>Points at the stand, to ask for a tap.</summary>
    public bool ShowsHand { get => Parts.Hand.Active; set => Parts.Hand.Active = value; }

    private FigureStandComponents Parts => field ??= FigureStandComponents.Bind(this);

    /// <summary>A newcomer jumps onto the stand.</summary>
    public void ShowFigure(string figure, string badge = "")
    {
        var isNew = Parts.Figure.Figure != figure;
        Show(figure, badge, note: "");
        if (isNew)
        {
            HopOn();
        }
    }

    /// <param name="isNext">Whether the next one to join will stand here.</param>
    public void ShowFree(bool isNext, string note = "")
    {
        Show(figure: "", badge: "", note);
        Parts.Vacancy.Active = true;
        Parts.Vacancy.Alpha = isNext ? 1 : LaterPlaceAlpha;
        Parts.Plus.Active = isNext;
    }

    public void ShowLocked(string condition)
    {
        Show(figure: "", badge: "", condition);
        Parts.Padlock.Active = true;
    }

    public void HopOn(float delay = 0)
    {
        var figure = Parts.Figure;
        if (!figure.Active)
        {
            return;
        }

        figure.KillTweens();
        figure.Alpha = 0;
        figure.LocalPosition = new Vector2(0, -HopHeight);
        new Sequence()
            .With(figure.TweenAlpha(1, 0.08f))
            .With(figure.TweenLocalY(0, 0.16f).WithEase(Ease.InQuad))
            .Call(Parts.Dust.Play)
            .Then(figure.TweenScale(new Vector2(1.1f, 0.9f), 0.06f))
            .Then(figure.TweenScale(1, 0.2f).WithEase(Ease.OutBack))
            .WithDelay(delay).WithTarget(figure).Unscaled();
    }

    /// <summary>Lets the padlock burst off a place that has just been opened.</summary>
    public void PlayUnlock() => _unlocking = Parts.Padlock.BurstOff(Parts.Dust);

    private void Show(string figure, string badge, string note)
    {
        Parts.Vacancy.Active = false;
        Parts.Padlock.Active = _unlocking is { IsPlaying: true };
        Parts.Figure.Figure = figure;
        Parts.Figure.Active = figure.Length > 0;
        Parts.Base.Show(figure.Length > 0 ? "ui-stand" : "ui-stand-empty");
        Parts.Badge.Active = badge.Length > 0;
        Parts.BadgeText.Text = badge;
        Parts.Note.Text = note;
    }
}
