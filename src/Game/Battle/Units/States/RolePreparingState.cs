/*
 * Moves a unit evenly to the place given by OnAppeared, and keeps the flag that the unit's
 * transition to playing reads. Leaving the state puts a unit that is still on its way straight
 * onto its place and lowers the flag, so that the next fight needs a new signal.
 */
namespace Game.Battle;

/// <summary>A unit of the team walks to its place and waits for the fight.</summary>
public sealed class RolePreparingState() : State<BaseSprite>(SpriteStateConstants.StateID_Preparing)
{
    private const float NoTime = 0.0001f;

    private Vector2? _target;
    private float _seconds;
    private float? _speed;

    public bool HasBattleBegan { get; private set; }

    public void OnAppeared(Vector2 position, float seconds) => (_target, _seconds, _speed) = (position, seconds, null);

    public void OnBattleBegan() => HasBattleBegan = true;

    public void OnCancelBattleBegan() => HasBattleBegan = false;

    public override void Update(BaseSprite owner)
    {
        if (_target is not { } target)
        {
            return;
        }

        // Set on the first update after OnAppeared, from where the unit then stands: 6 units in 2
        // seconds give a speed of 3. With 0 seconds the largest float avoids a division by zero.
        _speed ??= _seconds < NoTime ? float.MaxValue : Vector2.Distance(owner.go.Position, target) / _seconds;
        if (SpriteMoveHelper.Move(owner, target, _speed.Value, Time.Delta, isLimitInScr: false))
        {
            _target = null;
        }
    }

    public override void Exit(BaseSprite owner, object? parameter)
    {
        if (_target is { } target)
        {
            SpriteMoveHelper.MoveRightNow(owner, target, isLimitInScr: false);
        }

        _target = null;
        HasBattleBegan = false;
    }
}
