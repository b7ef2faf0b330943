namespace Bot;

/// <summary>Finds what can be tapped now. A covered button cannot, so the topmost window is all there is while it is open.</summary>
public static class Eyes
{
    private const double Plain = 1, Bright = 3, Marked = 10, Shown = 50, Led = 10_000, Way = 0.05;
    private const float PointMargin = 24;

    // Ways out of the game or its account, and fields that want a keyboard.
    private static readonly HashSet<string> Avoided = ["Logout", "LogOut", "Delete", "Terms", "Privacy", "Quit", "Sleep", "Language"];
    private static readonly HashSet<string> WaysBack = ["Close", "Back", "Cancel", "Leave", "Exit", "GiveUp"];
    private static readonly HashSet<string> WaysOn = ["Boss", "NextLand"];
    private static readonly HashSet<string> BrightFaces = ["ui-btn-primary", "ui-btn-confirm"];

    public static List<Target> Look()
    {
        var targets = new List<Target>();
        var points = new List<(string Screen, Vector2 Place)>();
        foreach (var view in UIManager.GetInstance().ActiveViews)
        {
            foreach (var widget in view.Root?.GetAllBelow<Widget>() ?? [])
            {
                if (!widget.ActiveInTree)
                {
                    continue;
                }

                if (widget is RedpointNode { ActiveValue: true } point)
                {
                    points.Add((view.UIName, point.WorldRect.Center));
                }
                else if (widget is GuideHand { Alpha: > 0 })
                {
                    targets.Add(new Target(widget, view.UIName, Shown));
                }
                else if (CanTap(widget))
                {
                    targets.Add(new Target(widget, view.UIName, AppealOf(widget, view)));
                }
            }
        }

        foreach (var (screen, place) in points)
        {
            Mark(targets, screen, place);
        }

        return targets;
    }

    /// <summary>A fight outside the street, which Escape would give up.</summary>
    public static bool SeeFight() =>
        UIManager.GetInstance().ActiveViews.Any(view => view.UIName.EndsWith("RunningView", StringComparison.Ordinal));

    private static bool CanTap(Widget widget) =>
        widget is { TakesPress: true } and not TextField and not Button { Interactable: false }
        && !Avoided.Contains(widget.Name)
        && CanvasRoot.Main.Pointer.PressTargetAt(widget.WorldRect.Center) == widget;

    /// <summary>Whether holding it goes on buying, which is how a hero grows.</summary>
    public static bool CanHold(Widget widget) => widget.Get<LongPressListener>() is not null;

    private static double AppealOf(Widget widget, UIBaseView view)
    {
        if (view is UITutorialView or UIWorldPlotView)
        {
            return Led;
        }

        if (WaysBack.Contains(widget.Name))
        {
            return Way;
        }

        if (view is UITaskView || WaysOn.Contains(widget.Name) || CanHold(widget))
        {
            return Marked;
        }

        return widget is Button { Sprite.Name: { } face } && BrightFaces.Contains(face) ? Bright : Plain;
    }

    // A marker belongs to the smallest thing that it sticks to.
    private static void Mark(List<Target> targets, string screen, Vector2 point)
    {
        var (best, area) = (-1, float.MaxValue);
        for (var i = 0; i < targets.Count; i++)
        {
            var rect = targets[i].Widget.WorldRect;
            if (targets[i].Screen == screen && rect.Inflate(PointMargin).Contains(point) && rect.Width * rect.Height < area)
            {
                (best, area) = (i, rect.Width * rect.Height);
            }
        }

        if (best >= 0)
        {
            targets[best] = targets[best] with { Appeal = Marked };
        }
    }
}
