using Game.Events.Stomp;
using Game.Modes.Mining;

namespace Bot;

/// <summary>Finds what can be tapped now. A covered button cannot, so the topmost window is all there is while it is open.</summary>
public sealed class Eyes(Atlas atlas, Random mood)
{
    /// <summary>The button that shows what a side of the street has no room for.</summary>
    public const string Fold = "Fold";

    private const float PointMargin = 24;

    // Ways out of the game or its account, and fields that want a keyboard.
    private static readonly HashSet<string> Avoided = ["LogOut", "Delete", "Terms", "Privacy", "Quit", "Language"];

    private readonly Taste _taste = new(atlas);

    public List<Target> Look()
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

                if (widget is RedpointNode { ActiveValue: true } dot)
                {
                    points.Add((view.UIName, dot.WorldRect.Center));
                }
                else if (widget is GuideHand { Alpha: > 0 } hand && (hand.Leads || !IsCovered(hand, view)))
                {
                    targets.Add(new Target(widget, view.UIName, Taste.Shown, null, widget.WorldRect.Center));
                }
                else if (PointOf(widget) is var point && CanTap(widget, point))
                {
                    var place = atlas.Behind(widget, view.UIName);
                    targets.Add(new Target(widget, view.UIName, _taste.AppealOf(widget, view, place), place, point));
                }
            }
        }

        foreach (var (screen, place) in points)
        {
            Mark(targets, screen, place);
        }

        if (atlas.Misses(targets, nameof(UISystemEntrancesView)))
        {
            WantFolds(targets);
        }

        return targets;
    }

    /// <summary>A fight that Escape would give up. The street and the fair go on by themselves.</summary>
    public static bool SeeFight() => LevelCatalogue.TypeOf(LevelHelper.GetInstance().CurrentEpisodeID)
        is not (0 or GameConstants.LEVEL_TYPE_MAIN or GameConstants.LEVEL_TYPE_ACTIVITY_THEME);

    /// <summary>Whether nothing covers the way out of a fight.</summary>
    public static bool SeeWayOut(List<Target> targets) => targets.Exists(target => target.Widget.Name == Taste.GivingUp);

    /// <summary>Whether the street lies open in front of the player.</summary>
    public static bool SeeStreet(List<Target> targets) =>
        targets.Exists(target => target.Screen is nameof(UISystemEntrancesView) or nameof(UITaskView));

    /// <summary>Whether a tap counts wherever it falls.</summary>
    public static bool IsMap(Widget widget) => widget is GestureController or MiningBoard or MonsterStompScene;

    private static bool IsCovered(Widget widget, UIBaseView view) =>
        CanvasRoot.Main.Pointer.PressTargetAt(widget.WorldRect.Center)?.IsBelow(view.Root!) != true;

    private Vector2 PointOf(Widget widget)
    {
        if (widget is MonsterStompScene { Standing: var standing } && standing.FindShown("Body") is { } raider)
        {
            return raider.WorldRect.Center;
        }

        var area = widget.WorldRect;
        return IsMap(widget) ? area.Min + area.Size * new Vector2(mood.NextSingle(), mood.NextSingle()) : area.Center;
    }

    private static bool CanTap(Widget widget, Vector2 point) =>
        widget is { TakesPress: true } and not TextField and not Button { Interactable: false }
        && !Avoided.Contains(widget.Name)
        && CanvasRoot.Main.Pointer.PressTargetAt(point) == widget;

    // The sides of the street fold away what they have no room for.
    private static void WantFolds(List<Target> targets)
    {
        for (var i = 0; i < targets.Count; i++)
        {
            targets[i] = targets[i].Widget.Name == Fold ? targets[i] with { Appeal = Taste.Wanted } : targets[i];
        }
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

        var appeal = screen == nameof(UITaskView) ? Taste.Finished : Taste.Marked;
        if (best >= 0 && targets[best].Appeal is not Taste.Wasteful and var plain && plain < appeal)
        {
            targets[best] = targets[best] with { Appeal = appeal };
        }
    }
}
