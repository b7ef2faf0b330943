namespace Game.Battle;

/// <summary>The clock of one state of a skill, with the times of its hits and of its end.</summary>
public sealed class SkillState(Skill skill, Skill.State state)
{
    private readonly List<float> _hitTimes = [];
    private bool _hasEnd;

    public float CurTime { get; set; }

    public float TotalTime { get; private set; }

    /// <summary>The seconds from the first hit to the last.</summary>
    public float HitSpan => _hitTimes.Count > 0 ? _hitTimes[^1] - _hitTimes[0] : 0;

    /// <summary>Starts a new plan without hits.</summary>
    public void BuildEvent(float lifeTime)
    {
        TotalTime = Math.Max(0, lifeTime);
        _hasEnd = true;
        _hitTimes.Clear();
    }

    /// <summary>Plans a hit, unless it would come at or after the end, or not after the one before.</summary>
    public void AddHit(float time)
    {
        if (time < TotalTime && (_hitTimes.Count == 0 || time > _hitTimes[^1]))
        {
            _hitTimes.Add(time);
        }
    }

    /// <summary>Fires what is due from the present time up to, but not at, the end of this step.</summary>
    public void Update(float delta)
    {
        var (from, until) = (CurTime, CurTime + delta);

        // A hit can reset the skill, which calls off the rest.
        for (var i = 0; i < _hitTimes.Count && skill.CurState == state; i++)
        {
            if (_hitTimes[i] >= from && _hitTimes[i] < until)
            {
                skill.Hit();
            }
        }

        if (_hasEnd && TotalTime < until && skill.CurState == state)
        {
            skill.EndState();
        }

        CurTime += delta;
    }
}
