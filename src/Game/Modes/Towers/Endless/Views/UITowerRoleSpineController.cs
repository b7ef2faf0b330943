namespace Game.Modes.Towers;

/// <summary>The player's hero in the tower, who walks in the first time and is gone for a moment during a climb.</summary>
public sealed class UITowerRoleSpineController : FigureView
{
    private const int PointsOfWalk = 5;
    private const float WalkSeconds = 5;
    private const float WalkSpeed = 2;
    private const float FadeSeconds = 0.1f;
    private const float AwaySeconds = 0.3f;
    private const float AppearSeconds = 0.38f;
    private const string Greeting = "roar";

    /// <summary>How long the hero is away during a climb, less a moment.</summary>
    public float Duration { get; set; }

    /// <summary>Stands still where the layout has put it.</summary>
    public void Stay()
    {
        this.KillTweens();
        (LocalPosition, Facing, Alpha) = (Vector2.Zero, null, 1);
        Switch2Idle();
    }

    public void DoDisplay(bool display)
    {
        Alpha = 0;
        if (display)
        {
            this.TweenAlpha(1, AppearSeconds).Unscaled();
        }
    }

    public void GotoUpperFloor()
    {
        this.KillTweens();
        Tween.Sequence(this.TweenAlpha(0, FadeSeconds), Tween.Timer(Duration + AwaySeconds), this.TweenAlpha(1, FadeSeconds))
            .Unscaled().OwnedBy(Scope);
    }

    /// <summary>Walks along the five points, greets the tower, and then reports.</summary>
    public void FirstAppearanceShow(IReadOnlyList<Vector2> path, Action allCompleteCallback)
    {
        if (path.Count != PointsOfWalk)
        {
            return;
        }

        (Alpha, Motion, Actor.Speed, Position) = (1, "walk", WalkSpeed, path[0]);
        var length = path.Zip(path.Skip(1), Vector2.Distance).Sum();
        var walk = new Sequence();
        for (var i = 1; i < PointsOfWalk; i++)
        {
            // The hero zigzags: from the second point to the third it goes back the way it came.
            var isWayBack = i == 2;
            var leg = this.TweenPosition(path[i], WalkSeconds * Vector2.Distance(path[i - 1], path[i]) / length).WithEase(Ease.Linear);
            walk.Then(leg.OnStart(() => Facing = isWayBack ? null : Engine.Animation.Facing.Left));
        }

        walk.Unscaled().OwnedBy(Scope).OnComplete(() =>
        {
            Stay();
            PlayOnce(Greeting);
            Tween.Timer(Actor.ClipLength(Greeting), allCompleteCallback).Unscaled().OwnedBy(Scope);
        });
    }

    private void Switch2Idle() => (Motion, Actor.Speed) = ("idle", 1);
}
