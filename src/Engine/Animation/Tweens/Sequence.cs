namespace Engine.Animation;

/// <summary>Tweens, waits and calls on one time line, which loops as a whole.</summary>
public sealed class Sequence() : Tween(null)
{
    private readonly List<(float Start, Tween Tween)> _members = [];
    private float _duration;
    private float _shownUntil;

    public override float Duration => _duration;

    /// <summary>Adds a tween after everything so far.</summary>
    public Sequence Then(Tween tween) => Insert(_duration, tween);

    /// <summary>Adds a tween that starts together with the last one.</summary>
    public Sequence With(Tween tween) => Insert(_members.Count > 0 ? _members[^1].Start : 0, tween);

    public Sequence Wait(float seconds) => Then(Timer(seconds));

    public Sequence Call(Action action) => Then(Timer(0, action));

    public Sequence Insert(float start, Tween tween)
    {
        tween.Detach();
        _members.Add((start, tween));
        _duration = Math.Max(_duration, start + tween.TotalDuration);
        if (Target is null && tween.Target is not null)
        {
            WithTarget(tween.Target);
        }

        return this;
    }

    internal override bool Moves(Node node)
    {
        foreach (var member in _members)
        {
            if (member.Tween.Moves(node))
            {
                return true;
            }
        }

        return base.Moves(node);
    }

    internal override void Rewind()
    {
        base.Rewind();
        BeginLoop();
    }

    internal override void Renew()
    {
        base.Renew();
        foreach (var member in _members)
        {
            member.Tween.Renew();
        }
    }

    private protected override void BeginLoop()
    {
        _shownUntil = 0;
        foreach (var member in _members)
        {
            member.Tween.Rewind();
        }
    }

    private protected override void Show(float time, int loop)
    {
        for (var i = 0; i < _members.Count && !IsDone; i++)
        {
            var (start, tween) = _members[i];

            // Past a member's end, rounding must not leave it a hair short of completing.
            if (time >= start + tween.TotalDuration && !tween.IsEndless)
            {
                tween.Advance(tween.TotalDuration + 1);
            }
            else if (time >= start)
            {
                tween.Advance(time - Math.Max(start, _shownUntil));
            }
        }

        _shownUntil = time;
    }
}
