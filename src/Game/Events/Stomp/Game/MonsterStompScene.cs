namespace Game.Events.Stomp;

/// <summary>The field of the stomp game, seen from above, with the player's hero on it. Places are in field units, with y up.</summary>
public sealed class MonsterStompScene : Widget
{
    private const float UnitSize = 80;
    private const int PrintCount = 8;
    private const float LandingPose = 0.4f;

    private static readonly Vector2 HeroStart = new(-4, -0.8f);

    private int _nextPrint;

    public override bool TakesPress => true;

    /// <summary>Raised with the place of every press.</summary>
    public Signal<Vector2> Tapped { get; } = new();

    /// <summary>Whatever stands on the ground, the home and the hero among it: who stands lower hides the others.</summary>
    public Widget Standing => Parts.Standing;

    public Widget Effects => Parts.Effects;

    public Widget Labels => Parts.Labels;

    private MonsterStompSceneComponents Parts => field ??= MonsterStompSceneComponents.Bind(this);

    public static Vector2 ToPixels(Vector2 place) => place * new Vector2(UnitSize, -UnitSize);

    /// <summary>A place of the field on the canvas.</summary>
    public Vector2 PointOf(Vector2 place) => Parts.Ground.ToWorld(ToPixels(place));

    public override void OnPointerDown(PointerEvent pointer) =>
        Tapped.Raise(Parts.Ground.ToLocal(pointer.Position) / new Vector2(UnitSize, -UnitSize));

    public void Leap(Vector2 place, float seconds)
    {
        var (hero, point) = (Parts.Hero, ToPixels(place));
        hero.Facing = point.X < hero.LocalPosition.X ? Facing.Left : Facing.Right;
        hero.PlayOnce("stomp");
        hero.Actor.Seek(LandingPose);
        hero.KillTweens();
        hero.TweenLocalPosition(point, seconds);
    }

    public void LeavePrint(Vector2 place)
    {
        var print = Parts.Prints[_nextPrint++ % PrintCount].Root;
        print.KillTweens();
        (print.LocalPosition, print.Alpha) = (ToPixels(place), 0.45f);
        print.TweenAlpha(0, 2.5f);
    }

    public void Quake(float strength, float seconds)
    {
        if (!Comfort.ReducedMotion)
        {
            Parts.Ground.KillTweens(complete: true);
            Parts.Ground.Shake(new Vector2(strength), seconds, vibrato: 24);
        }
    }

    protected override void OnBuilt()
    {
        Parts.Prints.Show(new int[PrintCount], static (print, _) => print.Root.Alpha = 0);
        Parts.Hero.ShowRole(Player.GetInstance().CurrentRoleID);
        Parts.Hero.LocalPosition = ToPixels(HeroStart);
    }

    protected override void Tick(float seconds)
    {
        var standing = Parts.Standing.Children;
        for (var i = 1; i < standing.Count; i++)
        {
            var (place, foot) = (i, FootOf(standing[i]));
            while (place > 0 && FootOf(standing[place - 1]) > foot)
            {
                place--;
            }

            if (place < i)
            {
                standing[i].SiblingIndex = place;
            }
        }
    }

    private static float FootOf(Node sprite) => ((Widget)sprite).WorldRect.Max.Y;
}
