namespace Game.Replay.Pvp;

/// <summary>One phase of a skill: its length, and the moments in it at which something happens.</summary>
public sealed class SkillState(Skill skill, State state)
{
    private const float UsableSeconds = 10;

    // In order of time, the end last.
    private readonly List<(float Time, Event Event)> _events = [];

    public enum Event
    {
        END_EVENT,
        SKILL_EVENT,
    }

    /// <summary>The seconds since the phase was last entered.</summary>
    public float CurTime { get; set; }

    public float TotalTime { get; private set; }

    /// <summary>Lays out the moments anew, for an entry from another phase.</summary>
    public void Build(SkillData data)
    {
        _events.Clear();
        TotalTime = state switch
        {
            State.USABLE => UsableSeconds,
            State.RELEASE => data.releaseTime + data.releaseEmpty,
            _ => data.cdTime,
        };
        for (var action = 0; state == State.RELEASE && action < data.releaseLimit; action++)
        {
            var time = data.releaseEmpty + (action * data.releaseInterval);
            if (time < TotalTime)
            {
                _events.Add((time, Event.SKILL_EVENT));
            }
        }

        _events.Add((TotalTime, Event.END_EVENT));
    }

    public void Update(float delta)
    {
        // The end may start this very phase again, so the step is taken from the time that it leaves.
        var (from, to) = (CurTime, CurTime + delta);
        for (var i = 0; i < _events.Count; i++)
        {
            if (_events[i].Time >= from && _events[i].Time < to)
            {
                skill.OnEvent(_events[i].Event);
            }
        }

        CurTime += delta;
    }
}
