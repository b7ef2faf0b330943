/*
 * Drives a land's arrival from plain shares of 0 to 1: ShowFall places the hero and shadow,
 * ShowFlight places the crowd. PlayJumpDown runs these shares over time, while ShowArrived sets
 * them straight to 1, so both end in the same picture. Prepare has to come first, because it sets
 * the hero's role, the crowd's facing and the starting positions that the rest build on.
 * PlayWalkAway then takes the hero out of the scene.
 */
namespace Game.Home;

/// <summary>The arrival in a land: the hero drops into its street, scatters the passers-by, roars and later walks off to work.</summary>
public sealed class UIWorldMap_EntranceSpinePlayer : Widget
{
    private const float StartHeight = 2000;
    private const float AwayDistance = 1000;
    private const float SmallestSize = 0.4f;
    private const float JumpDownSeconds = 1.5f;
    private const float RoarDelay = 0.4f;
    private const float WalkSeconds = 3.1f;
    private const float WalkSpeed = 2;
    private const float FleeDistance = 620;
    private const float FleeSeconds = 1.4f;
    private const string Roar = "skill5";

    private IEnumerable<FigureView> Crowd => Parts.Crowd.Children.OfType<FigureView>();

    private UIWorldMap_EntranceSpinePlayerComponents Parts => field ??= UIWorldMap_EntranceSpinePlayerComponents.Bind(this);

    /// <summary>Sets the scene, with the hero still out of sight. A land without a row leaves the scenery as it was.</summary>
    public void Prepare(int landID)
    {
        if (LevelCatalogue.Lands.GetWorldMapTableData(landID) is { } land)
        {
            Parts.Street.Land = land.backgroundImage;
            Parts.Title.Key = land.mapTitleKey;
            Parts.Number.Format("world_land_number", landID);
            Parts.Houses.Show(land.Houses, (house, figure) => house.Root.ShowHouse(figure, land));
        }

        foreach (var (index, person) in Crowd.Index())
        {
            (person.Motion, person.LocalPosition) = ("idle", Vector2.Zero);
            // Neighbours face opposite ways. TurnCrowd flips them later, so the person at index 0
            // starts facing right and flees to the left.
            person.Facing = index % 2 == 0 ? Facing.Right : Facing.Left;
        }

        Parts.Hero.ShowRole(Player.GetInstance().CurrentRoleID);
        (Parts.Hero.Motion, Parts.Hero.Actor.Speed) = ("cheer", 1);
        // Undoes what an earlier arrival may have left behind: the walk moves the shadow, and the
        // shake moves the scene. ShowFall resets the hero's place, but only the scale of the
        // shadow.
        Parts.Shadow.LocalPosition = Parts.Scene.LocalPosition = Vector2.Zero;
        ShowFall(0);
    }

    /// <summary>Sets the scene as the arrival leaves it.</summary>
    public void ShowArrived(int landID)
    {
        Prepare(landID);
        ShowFall(1);
        TurnCrowd();
        ShowFlight(1);
        Parts.Hero.Motion = "idle";
    }

    /// <summary>A clip that the hero lacks takes no time, so the scene always ends.</summary>
    public Tween PlayJumpDown() => new Sequence()
        .Then(Tween.Value(0, 1, JumpDownSeconds, ShowFall).WithEase(Ease.InQuad))
        .Call(Land)
        .With(Parts.Scene.Shake(new Vector2(3, 20), 0.9f, vibrato: 22))
        .With(Tween.Value(0, 1, FleeSeconds, ShowFlight).WithEase(Ease.Linear))
        .With(Tween.Value(8, 0, FleeSeconds, degrees => Parts.Sign.LocalRotation = degrees).WithEase(Ease.OutElastic))
        .Insert(JumpDownSeconds + RoarDelay, Tween.Timer(0, StartRoar))
        .With(Tween.Timer(Parts.Hero.Actor.ClipLength(Roar)))
        .Unscaled();

    /// <summary>
    /// The motion changes at the call, before the tween is played. The hero and shadow share one
    /// position and cover 1000 units in 3.1 seconds; the doubled actor speed lasts until Prepare
    /// sets it back to 1.
    /// </summary>
    public Tween PlayWalkAway()
    {
        (Parts.Hero.Motion, Parts.Hero.Actor.Speed) = ("walk", WalkSpeed);
        return Tween.Value(0, AwayDistance, WalkSeconds, x => Parts.Hero.LocalPosition = Parts.Shadow.LocalPosition = new Vector2(x, 0))
            .WithEase(Ease.Linear).Unscaled();
    }

    /// <summary>
    /// At a share of 0.5 the hero hangs at y -1000 with a scale of 0.7, and the shadow has half its
    /// size.
    /// </summary>
    private void ShowFall(float share)
    {
        Parts.Hero.LocalPosition = new Vector2(0, -StartHeight * (1 - share));
        Parts.Hero.SetScale(float.Lerp(SmallestSize, 1, share));
        Parts.Shadow.SetScale(share);
    }

    private void Land()
    {
        Parts.Hero.Motion = "idle";
        Parts.Quake.Play();
        UIManager.GetInstance().PlayOneShot("stomp");
        foreach (var house in Parts.Houses)
        {
            house.Root.PlayOnce("hit");
        }

        TurnCrowd();
    }

    /// <summary>
    /// This is a toggle, so it must run once after each Prepare; a second call would turn the crowd
    /// back.
    /// </summary>
    private void TurnCrowd()
    {
        foreach (var person in Crowd)
        {
            person.Motion = "walk";
            person.Facing = person.Facing == Facing.Left ? Facing.Right : Facing.Left;
        }
    }

    /// <summary>
    /// The direction comes from the current facing, so the crowd must have turned before. At a
    /// share of 0.5 a person facing left stands at x -310.
    /// </summary>
    private void ShowFlight(float share)
    {
        foreach (var person in Crowd)
        {
            person.LocalPosition = new Vector2((person.Facing == Facing.Left ? -FleeDistance : FleeDistance) * share, 0);
        }
    }

    private void StartRoar()
    {
        Parts.Hero.PlayOnce(Roar);
        UIManager.GetInstance().PlayOneShot("roar");
    }
}
