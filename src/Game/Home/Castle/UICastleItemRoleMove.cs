/*
 * Each tick counts down the work time and either plays the work motion on the spot or walks one
 * step. Walk turns the figure at the walls and sets a new work time when a step crosses the work
 * place.
 */
namespace Game.Home;

/// <summary>A small resident who strolls from wall to wall of its room and stops to work whenever it passes the furniture.</summary>
public sealed class UICastleItemRoleMove : Widget
{
    private const float LeftEnd = 70;
    private const float RightEnd = 690;
    private const float Speed = 40;
    private const float ShortestWork = 2;
    private const float LongestWork = 4;

    private float _workX;
    private float _workLeft;

    public bool IsRight { get; private set; }

    private FigureView Role => field ??= UICastleItemRoleMoveComponents.Bind(this).Role;

    public void Init(string figure, float workX, float startX)
    {
        Role.Figure = figure;
        _workX = workX;
        LocalPosition = new Vector2(Math.Clamp(startX, LeftEnd, RightEnd), 0);
        SetDir(toRight: true);
    }

    protected override void Tick(float seconds)
    {
        // Runs on below zero while walking; only its sign matters until the next stop sets it
        // anew.
        _workLeft -= seconds;
        var motion = _workLeft > 0 ? "attack" : "walk";
        if (Role.Motion != motion)
        {
            Role.Motion = motion;
        }

        if (_workLeft <= 0)
        {
            Walk(seconds);
        }
    }

    private void Walk(float seconds)
    {
        var from = LocalPosition.X;
        var to = from + (IsRight ? Speed : -Speed) * seconds;
        LocalPosition = new Vector2(to, 0);
        // Stops only on the way right. The test is open at one end, so a place counts once: with
        // _workX at 300, the step from 300 to 302 starts work and the next one, from 302, does
        // not.
        if (IsRight && from <= _workX && to > _workX)
        {
            _workLeft = Rng.Cosmetic.Range(ShortestWork, LongestWork);
        }
        else if (IsRight ? to >= RightEnd : to <= LeftEnd)
        {
            SetDir(!IsRight);
        }
    }

    private void SetDir(bool toRight)
    {
        IsRight = toRight;
        Role.Facing = toRight ? Facing.Right : Facing.Left;
    }
}
