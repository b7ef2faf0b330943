/*
 * Owns the rocket's node, its exhaust and, in flight, a borrowed passenger. The constructor sets
 * it on the pad with the waiting smoke, WaitIn moves it to the level's area, and Launch takes the
 * passenger on, changes the smoke and starts the climb. Dispose ends all of this.
 */
namespace Game.Modes.Dungeons;

/// <summary>The toy rocket that waits at the end of the street and flies off with a passenger.</summary>
public sealed class RocketScene : IDisposable
{
    /// <summary>
    /// Also the time RocketSettlement waits before leaving, so climb and wait both last 2.3
    /// seconds.
    /// </summary>
    public const int FlightMilliseconds = 2300;

    private const float Climb = 40;

    private static readonly Vector2 Pad = StreetLayout.FromCanvas(940, 720);

    private readonly Node _rocket = new("sf_scene_rocket_event") { Position = Pad };
    private EffectEntity? _exhaust;
    private Node? _passenger;

    public RocketScene()
    {
        // The drawing points to the upper right.
        new Node("body", _rocket) { LocalRotation = 45 }
            .Add(new SpriteRenderer("icon-sk-rocket") { Size = new Vector2(380), SortingLayer = Building.LayerName, Order = 1 });
        Smoke("ef_Rocket_02");
    }

    public void WaitIn(Area area) => _rocket.Position = Pad + new Vector2(area.Middle, 0);

    public void Launch(Node? passenger)
    {
        // Lines the rocket up with the camera's present position; its height stays.
        _rocket.Position = _rocket.Position with { X = CameraControl.GetInstance().WorldAt(940, 0).X };
        _passenger = passenger.IsAlive() ? passenger : null;
        _passenger?.SetParent(_rocket, keepWorld: true);
        Smoke("ef_Rocket_01");
        _rocket.TweenLocalY(_rocket.LocalPosition.Y + Climb, FlightMilliseconds / 1000f).WithEase(Ease.InCubic);
    }

    public void Dispose()
    {
        EffectManager.GetInstance().RemoveFromTarget(_exhaust);
        // Let go before the rocket is destroyed, or the passenger's node would be destroyed with
        // it.
        if (_passenger.IsAlive())
        {
            _passenger.SetParent(null, keepWorld: true);
        }

        _rocket.DestroyNow();
    }

    private void Smoke(string effect)
    {
        // The old exhaust goes first, so waiting and launching smoke do not burn together.
        EffectManager.GetInstance().RemoveFromTarget(_exhaust);
        _exhaust = EffectManager.GetInstance().AddToTarget(effect, new Vector2(0, -4), _rocket);
    }
}
