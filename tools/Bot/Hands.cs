namespace Bot;

/// <summary>Taps what the eyes find and the mood chooses, and leaves a screen that has become boring.</summary>
public sealed class Hands(HeadlessHost host, Habits habits, Diary diary)
{
    private const double Glance = 0.6;
    private const double Watch = 4;
    private const double HoldSeconds = 2;
    private const float ScrollStep = 420;

    // A film or a fight may leave nothing to tap for a while.
    private const double Patience = 240;

    private double _lastTap;

    public void Play(TimeSpan length)
    {
        _lastTap = Time.RealTime;
        for (var end = Time.RealTime + length.TotalSeconds; Time.RealTime < end && !diary.HasComplaints;)
        {
            if (habits.Choose(Eyes.Look()) is { } target)
            {
                Tap(target);
            }
            else
            {
                Rest();
            }

            diary.Look(host);
        }
    }

    private void Tap(Target target)
    {
        var deals = diary.Deals;
        diary.Note(target);
        _lastTap = Time.RealTime;
        if (target.Widget is CostButton)
        {
            host.Hold(target.Widget, HoldSeconds);
        }
        else
        {
            host.Tap(target.Widget.WorldRect.Center);
        }

        host.Advance(Glance);
        habits.Note(target, isWorthwhile: diary.Deals > deals);
    }

    // There may be more further down a list. Otherwise Escape closes the window on top, and the street is worth watching.
    private void Rest()
    {
        if (Time.RealTime - _lastTap > Patience)
        {
            diary.Complain($"nothing to do for {Patience} s under {UIManager.GetInstance().ActiveViews[^1].UIName}");
        }

        if (habits.WantsToScroll())
        {
            var from = Screen.Size * new Vector2(0.5f, 0.7f);
            host.Drag(from, from - new Vector2(0, habits.ScrollsUp() ? -ScrollStep : ScrollStep));
            host.Advance(Glance);
            return;
        }

        host.Press(Key.Escape);
        host.Advance(Watch);
    }
}
