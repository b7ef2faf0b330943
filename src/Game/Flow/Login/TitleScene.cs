/*
 * Counts down in Tick to the next stomp, which only starts Rumbo's animation. The street, logo and
 * neighbours react when that animation raises its "strike" event, so the impact follows the
 * picture and not the timer. A tap on Rumbo goes through the same Stomp.
 */
namespace Game.Flow;

/// <summary>Keeps the title picture alive: every few seconds, or when tapped, Rumbo stomps and the whole street feels it.</summary>
public sealed class TitleScene : Widget
{
    private const float FirstStompSeconds = 1.6f;
    private const float SecondsBetweenStomps = 6.4f;
    private const float RayTurnSeconds = 90;

    private TitleSceneComponents _parts = null!;
    private float _untilStomp = FirstStompSeconds;

    protected override void OnBuilt()
    {
        _parts = TitleSceneComponents.Bind(this);
        _parts.Rumbo.Actor.Event.Add(OnRumboEvent);
        _parts.Rumbo.Clicked.Add(Stomp);
        _parts.Lumi.Clicked.Add(() => _parts.Lumi.PlayOnce("cheer"));
        _parts.Knoll.Clicked.Add(() => _parts.Knoll.PlayOnce("cheer"));
    }

    protected override void Tick(float seconds)
    {
        // At 90 seconds a turn the rays move 360 / 90 = 4 degrees per second.
        _parts.Rays.LocalRotation += seconds * 360 / RayTurnSeconds;
        _untilStomp -= seconds;
        if (_untilStomp <= 0)
        {
            Stomp();
        }
    }

    private void Stomp()
    {
        // Restarting the countdown here makes a tap postpone the next automatic stomp to 6.4
        // seconds after it.
        _untilStomp = SecondsBetweenStomps;
        _parts.Rumbo.PlayOnce("stomp");
    }

    private void OnRumboEvent(string name)
    {
        if (name != "strike")
        {
            return;
        }

        _parts.Quake.Play();
        // Completes a shake that is still running, so that the next one does not start from a
        // displaced street.
        _parts.Street.KillTweens(complete: true);
        _parts.Street.Shake(new Vector2(0, 10), 0.35f);
        _parts.Logo.Actor.Seek(0);
        _parts.DustLeft.Pulse(1.35f, 0.5f);
        _parts.DustRight.Pulse(1.35f, 0.5f);
        _parts.ClockTower.PlayOnce("hit");
        _parts.Bakery.PlayOnce("hit");
        _parts.Zuzu.PlayOnce("stomp");
        _parts.Nib.PlayOnce("stomp");
    }
}
