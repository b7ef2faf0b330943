namespace Bot;

/// <summary>Taps, holds and scrolls to a widget that the player knows by name.</summary>
public sealed partial class Fingers(HeadlessHost host, Diary diary)
{
    private const double Glance = 0.6;
    private const double HandSeconds = 2.5;
    private const double DoubleTapSeconds = 0.25;
    private const int TapsPerDoubleTap = 3;
    private const double FightSeconds = 180;
    private const double MarchSeconds = 60;
    private const int MostTaps = 12, MostDrags = 12;
    private const float Near = 0.3f, Reach = 0.45f;
    private const string Boss = "UILevelMsgView/Boss", NextLand = "UILevelMsgView/NextLand";
    private const string Onwards = "UIDungeonRunningView/Next";
    private const string SpentFace = "ui-btn-disabled";

    private int _taps;

    /// <summary>Waits for the end of the fight that has begun; false when none has.</summary>
    public bool WatchFight()
    {
        host.Advance(HandSeconds);
        var isFight = Eyes.SeeFight();
        for (var end = Time.RealTime + FightSeconds; SeesWayOut() && Time.RealTime < end;)
        {
            // A won fight may wait for the player to go on.
            if (host.FindWidget(Onwards) is not { } next || Press(next, 0) == null)
            {
                Wait();
            }
        }

        return isFight;
    }

    /// <summary>Calls the boss of the street, and watches the team for as long as it passes one street after the other.</summary>
    public void March()
    {
        if (!GoHome() || (Find(Boss) != null && (Await(Boss) is not { } call || Press(call, 0) == null)))
        {
            return;
        }

        for (var end = Time.RealTime + MarchSeconds; Time.RealTime < end && Find(Boss) == null;)
        {
            // The journey to the next land tells a story, which takes more than one tap.
            if (Find(NextLand) is { } boots && Press(boots, 0) != null)
            {
                return;
            }

            Wait();
        }
    }

    /// <summary>Taps once, but goes on with a button that is held, or one that sells for anything but diamonds.</summary>
    public void Use(Widget widget)
    {
        const double longHold = 2;
        for (var taps = 0; taps < MostTaps && Press(widget, longHold) is { } button; taps++)
        {
            if (!Hands.IsHeld(button) && button is not CostButton { Currency: not GameConstants.CURRENCY_TYPE_DIAMOND, IsAffordable: true })
            {
                return;
            }
        }
    }

    /// <summary>Taps a widget, or holds it if that buys more; answers what took the tap, or null if nothing would.</summary>
    public Widget? Press(Widget widget, double seconds)
    {
        BringIntoView(widget);
        ClearTheWay();
        LetRest(widget);
        if (ButtonOf(widget) is not { } button)
        {
            return null;
        }

        var point = widget.WorldRect.Center;
        diary.Note(new Target(button, nameof(Chores), 1, null, point));
        if (Hands.IsHeld(button))
        {
            host.Hold(button, seconds);
        }
        else
        {
            Tap(point);
        }

        Wait();
        return button;
    }

    /// <summary>Taps as people do, who often tap twice.</summary>
    public void Tap(Vector2 point)
    {
        host.Tap(point);
        if (++_taps % TapsPerDoubleTap == 0)
        {
            host.Advance(DoubleTapSeconds);
            host.TapHastily(point);
        }
    }

    /// <summary>Taps a spot of a map; false when something covers it.</summary>
    public bool Touch(Widget map, Vector2 point)
    {
        if (CanvasRoot.Main.Pointer.PressTargetAt(point) != map)
        {
            return false;
        }

        diary.Note(new Target(map, nameof(Chores), 1, null, point));
        Tap(point);
        Wait();
        return true;
    }

    /// <summary>Sees a fight through and closes whatever lies on the street; false when something keeps the player there.</summary>
    public bool GoHome()
    {
        for (var tries = 0; tries < MostTaps && !UIManager.GetInstance().InTutorial; tries++)
        {
            if (IsHome)
            {
                return true;
            }

            if (SeesWayOut())
            {
                WatchFight();
                continue;
            }

            host.Press(Key.Escape);
            Wait();
        }

        return false;
    }

    private static bool SeesWayOut() =>
        CanvasRoot.Main.GetAllBelow<Button>().Exists(button => button.Name == Taste.GivingUp && ButtonOf(button) != null);

    // What would take a tap on a widget: itself, a part of it, or the button that it is a part of or points at.
    private static Widget? ButtonOf(Widget widget) =>
        widget.ActiveInTree && CanvasRoot.Main.Pointer.PressTargetAt(widget.WorldRect.Center) is { } target
        && (target == widget || target.IsBelow(widget) || widget.IsBelow(target) || widget is GuideHand)
        && target is not (Button { Interactable: false } or Image { Sprite.Name: SpentFace })
            ? target
            : null;

    // What has just come up under the finger takes no tap yet, and looks switched off meanwhile.
    private void LetRest(Widget widget)
    {
        for (var end = Time.RealTime + HandSeconds; CanvasRoot.Main.Pointer.IsSpent(widget.WorldRect.Center) && Time.RealTime < end;)
        {
            Wait();
        }
    }

    private void BringIntoView(Widget widget)
    {
        if (widget.GetAbove<ScrollView>() is not { } list)
        {
            return;
        }

        var (middle, reach, before) = (list.WorldRect.Center, list.WorldRect.Height * Reach, float.NaN);
        for (var drags = 0; drags < MostDrags; drags++)
        {
            var way = widget.WorldRect.Center.Y - middle.Y;
            if (way == before || Math.Abs(way) <= list.WorldRect.Height * Near)
            {
                return;
            }

            before = way;
            host.Drag(middle, middle - new Vector2(0, Math.Clamp(way, -reach, reach)));
            Wait();
        }
    }

    private void Wait()
    {
        host.Advance(Glance);
        diary.Look(host);
    }
}
