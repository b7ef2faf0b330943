/*
 * Moves one figure along a horizontal line, from the origin at -90 to the exit at 625. Every
 * placement or walk first stops the tweens still running on the slot, so two movements never pull
 * at it together. Walks report their end through a callback, which the main screen uses to chain
 * its steps.
 */
namespace Game.Modes.Dungeons;

/// <summary>One hero of the team on a floor of the endless dungeon: comes in, stands, strikes and walks off.</summary>
public sealed class UIEndlessDungonItemRoleController(FigureView slot, int index)
{
    /// <summary>
    /// Distance per second: from -90 to 210 takes 2 seconds.
    /// </summary>
    private const float Speed = 150;
    private const float HideSeconds = 0.18f;
    private const float OriginPoint = -90;
    private const float IdlePoint = 210;
    private const float FightPoint = 340;
    private const float LeavePoint = 625;

    // By place in the team, so that nobody hides another.
    private static readonly (float From, float To)[] IdleSpread = [(40, 60), (140, 160), (-160, -140), (-60, -40), (-260, -240)];

    public void Show(int roleID)
    {
        StopTween();
        slot.ShowRole(roleID);
        (slot.Active, slot.Alpha) = (true, 1);
        StayAtOrigionPos();
    }

    public void Hide()
    {
        StopTween();
        slot.Active = false;
    }

    public void StayAtOrigionPos() => StandAt(OriginPoint);

    public void StayAtIdlePos() => StandAt(PickIdlePoint());

    public void Go2Scene(Action then)
    {
        StandAt(OriginPoint);
        Go2Destination(PickIdlePoint(), () =>
        {
            Switch2Idle();
            then();
        });
    }

    public void Go2Fight(Action then) => Go2Destination(FightPoint, () => Switch2Attack(then));

    public void GoAway(Action then) =>
        Go2Destination(LeavePoint, () => slot.TweenAlpha(0, HideSeconds).Unscaled().OnComplete(then));

    /// <summary>
    /// Index 0 stands between 250 and 270, index 4 between -50 and -30; an index past the table
    /// stands at exactly 210.
    /// </summary>
    private float PickIdlePoint() =>
        IdlePoint + (index < IdleSpread.Length ? Rng.Cosmetic.Range(IdleSpread[index].From, IdleSpread[index].To) : 0);

    private void StandAt(float point)
    {
        StopTween();
        slot.LocalPosition = new Vector2(point, 0);
        Switch2Idle();
    }

    private void Go2Destination(float point, Action then)
    {
        StopTween();
        (slot.Motion, slot.Actor.Speed) = ("walk", 2);
        // The time follows from the distance, so the pace is the same from any starting point.
        slot.TweenLocalX(point, Math.Abs(point - slot.LocalPosition.X) / Speed).Unscaled().OnComplete(then);
    }

    private void Switch2Attack(Action then)
    {
        // Walking doubles the actor's speed; idle sets it back to 1 before the strike is played
        // and timed.
        Switch2Idle();
        slot.PlayOnce("attack");
        Tween.Timer(slot.Actor.ClipLength("attack"), then).WithTarget(slot).Unscaled();
    }

    private void Switch2Idle() => (slot.Motion, slot.Actor.Speed) = ("idle", 1);

    private void StopTween() => slot.KillTweens();
}
