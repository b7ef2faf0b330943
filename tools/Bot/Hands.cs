namespace Bot;

/// <summary>Taps what the eyes find and the mood chooses, and leaves a screen that has become boring.</summary>
public sealed class Hands(HeadlessHost host, Fingers fingers, Eyes eyes, Habits habits, Tour tour, Atlas atlas, Diary diary)
{
    private const double Glance = 0.6;
    private const double Watch = 4;
    private const double HoldSeconds = 2;
    private const float ScrollStep = 300;

    // A film or a fight may leave nothing to tap for a while.
    private const double Patience = 240;

    private const double LongestFight = 900;

    // What covers a fight for longer wants to be closed.
    private const double LongestShow = 100;

    // Where Escape does not lead out.
    private const double Hesitation = 10, Reluctance = 60;
    private const int MostAnswers = 6;

    private readonly Routine _routine = new(fingers, atlas);
    private double _lastTap;
    private int _answers;

    public void Play(TimeSpan length)
    {
        _lastTap = Time.RealTime;
        for (var end = Time.RealTime + length.TotalSeconds; Time.RealTime < end && !diary.HasComplaints;)
        {
            var targets = eyes.Look();
            var seesStreet = Eyes.SeeStreet(targets);
            if (!seesStreet)
            {
                atlas.LeaveStreet();
            }
            else if (atlas.IsBack)
            {
                diary.ReturnToStreet();
            }

            if (!seesStreet || !SeeToRoutine())
            {
                tour.Look(seesStreet);
                Act(targets);
                diary.Look(host);
            }
        }
    }

    /// <summary>Whether a button goes on buying while it is held.</summary>
    public static bool IsHeld(Widget widget) => widget is Button && widget.Get<LongPressListener>() != null;

    private bool SeeToRoutine()
    {
        if (_routine.Catch())
        {
            return true;
        }

        if (!_routine.IsDue || tour is { Goal: not null, IsOver: false })
        {
            return false;
        }

        _routine.Do();
        _lastTap = Time.RealTime;
        return true;
    }

    private void Act(List<Target> targets)
    {
        var choice = habits.Choose(targets);
        if (tour.Goal != null && choice is not { Appeal: Taste.Led })
        {
            Travel(targets, choice);
        }
        else if (choice is not { Appeal: >= Taste.Wanted } && !atlas.IsHomesick && atlas.Misses(targets)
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
            Rest(targets);
        }
    }

    // Where there is nothing to do for the goal, whatever looks inviting may help, but no other place.
    private void Travel(List<Target> targets, Target? choice)
    {
        if (tour.Choose(targets) is { } step)
        {
            Tap(step);
        }
        else if (tour.WayIn is { } wayIn && wayIn.GetAbove<ScrollView>() is { } list)
        {
            var way = Vector2.Clamp(list.WorldRect.Center - wayIn.WorldRect.Center, new(0, -ScrollStep), new(0, ScrollStep));
            host.Drag(list.WorldRect.Center, list.WorldRect.Center + way);
            host.Advance(Glance);
        }
        else if (tour.IsThere && choice is { Place: null, Widget.Name: not Taste.GivingUp } other
            && (!tour.IsOver || Time.RealTime - _lastTap > Hesitation))
        {
            Tap(other);
        }
        else
        {
            Rest(targets);
        }
    }

    private void Tap(Target target)
    {
        var deals = diary.Deals;
        _answers = 0;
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
            fingers.Tap(point);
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
            if (atlas.IsAsked(place) || place == tour.Goal)
            {
                habits.BeginVisit();
            }

            atlas.Enter(place);
        }
    }

    // There may be more further down a list. Otherwise Escape closes the window on top, and the street is worth watching.
    private void Rest(List<Target> targets)
    {
        var isFight = Eyes.SeeFight();
        if (Time.RealTime - _lastTap is var idle && idle > (isFight ? LongestFight : Patience))
        {
            diary.Complain($"nothing to do for {idle:0} s under {UIManager.GetInstance().ActiveViews[^1].UIName}");
        }

        if (isFight && (Eyes.SeeWayOut(targets) || idle < LongestShow))
        {
            host.Advance(Watch);
            return;
        }

        // A window that no key closes has to be answered, however boring it is.
        if (idle > Reluctance + (isFight ? LongestShow : 0) && !Eyes.SeeStreet(targets) && habits.Choose(targets, least: 0) is { } answer)
        {
            Answer(answer);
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

    // What still lies there after a few answers can never be left.
    private void Answer(Target answer)
    {
        var answers = _answers + 1;
        Tap(answer);
        _answers = answers;
        if (answers == MostAnswers)
        {
            diary.Complain($"no way out of {answer.Screen}");
        }
    }

    private void Scroll(float height, bool isDown)
    {
        var from = Screen.Size * new Vector2(0.5f, height);
        host.Drag(from, from + new Vector2(0, isDown ? -ScrollStep : ScrollStep));
        host.Advance(Glance);
    }
}
