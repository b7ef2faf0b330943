namespace Bot;

/// <summary>Taps what the eyes find and the mood chooses, and leaves a screen that has become boring.</summary>
public sealed class Hands(HeadlessHost host, Eyes eyes, Habits habits, Atlas atlas, Diary diary)
{
    private const double Glance = 0.6;
    private const double Watch = 4;
    private const double HoldSeconds = 2;
    private const float ScrollStep = 300;

    // A film or a fight may leave nothing to tap for a while.
    private const double Patience = 240;

    private double _lastTap;

    public void Play(TimeSpan length)
    {
        _lastTap = Time.RealTime;
        for (var end = Time.RealTime + length.TotalSeconds; Time.RealTime < end && !diary.HasComplaints;)
        {
            var targets = eyes.Look();
            if (atlas.IsBack && Eyes.SeeStreet(targets))
            {
                diary.ReturnToStreet();
            }

            var choice = habits.Choose(targets);
            if (choice is not { Appeal: >= Taste.Wanted } && !atlas.IsHomesick && atlas.Misses(targets)
                && habits.WantsToScroll(out var height, out var isDown))
            {
                Scroll(height, isDown);
            }
            else if (choice is { } target)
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

    /// <summary>Whether a button goes on buying while it is held.</summary>
    public static bool IsHeld(Widget widget) => widget is Button && widget.Get<LongPressListener>() != null;

    private void Tap(Target target)
    {
        var deals = diary.Deals;
        diary.Note(target);
        _lastTap = Time.RealTime;
        var point = target.Point;
        if (target.Widget is GuideHand { Swipe: not 0 and var way })
        {
            host.Drag(point, point + new Vector2(0, way));
        }
        else if (IsHeld(target.Widget))
        {
            host.Hold(target.Widget, HoldSeconds);
        }
        else
        {
            host.Tap(point);
        }

        Follow(target);
        host.Advance(Glance);
        habits.Note(target, isWorthwhile: diary.Deals > deals);
    }

    // What lies behind is looked at with fresh eyes, for a task or out of curiosity.
    private void Follow(Target target)
    {
        if (target.Screen == nameof(UITaskView))
        {
            habits.BeginErrand();
        }

        if (target.Place is { } place)
        {
            if (atlas.IsWanted(place))
            {
                habits.BeginVisit();
            }

            atlas.Enter(place);
        }
    }

    // There may be more further down a list. Otherwise Escape closes the window on top, and the street is worth watching.
    private void Rest()
    {
        if (Time.RealTime - _lastTap > Patience)
        {
            diary.Complain($"nothing to do for {Patience} s under {UIManager.GetInstance().ActiveViews[^1].UIName}");
        }

        if (Eyes.SeeFight())
        {
            _lastTap = Time.RealTime;
            host.Advance(Watch);
            return;
        }

        if (!atlas.IsHomesick && habits.WantsToScroll(out var height, out var isDown))
        {
            Scroll(height, isDown);
            return;
        }

        host.Press(Key.Escape);
        host.Advance(Watch);
    }

    private void Scroll(float height, bool isDown)
    {
        var from = Screen.Size * new Vector2(0.5f, height);
        host.Drag(from, from + new Vector2(0, isDown ? -ScrollStep : ScrollStep));
        host.Advance(Glance);
    }
}
