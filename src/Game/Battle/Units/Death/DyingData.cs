namespace Game.Battle;

/// <summary>The death show that a unit collects while it is about to die.</summary>
public sealed class DyingData
{
    public const float JumpSeconds = 1;

    /// <summary>Effects, sounds and drops, in the order they were added.</summary>
    public List<PerformanceData> Data { get; } = [];

    /// <summary>The items of which there is at most one; the first of a kind stays.</summary>
    public OrderedDictionary<PerformanceEnum, PerformanceData> SingleData { get; } = [];

    /// <summary>How long the show lasts.</summary>
    public float Seconds => SingleData.GetValueOrDefault(PerformanceEnum.TimeWaitting).FloatParameter;

    /// <summary>The unit jumps or flies off, in place of a death animation.</summary>
    public bool LeavesTheGround =>
        SingleData.ContainsKey(PerformanceEnum.JumpingOffBuilding) || SingleData.ContainsKey(PerformanceEnum.FlyByStriking);

    public void CreateEffect(string name, Vector2 position) => Data.Add(new(PerformanceEnum.Effect, name, Position: position));

    public void CreateFollowingEffect(string name, string mount) => Data.Add(new(PerformanceEnum.FollowingEffect, name, mount));

    public void CreateSound(string name) => Data.Add(new(PerformanceEnum.Sound, name));

    public void CreateDrop(float number, int power, Vector2 position) =>
        Data.Add(new(PerformanceEnum.Drop, FloatParameter: number, IntParameter: power, Position: position));

    public void CreateAnimation(string name, float time) => AddSingle(new(PerformanceEnum.Animation, name), time);

    public void CreateJumpingOffBuilding(float y) => AddSingle(new(PerformanceEnum.JumpingOffBuilding, FloatParameter: y), JumpSeconds);

    public void CreateFlyByStriking(bool toRight, float time) =>
        AddSingle(new(PerformanceEnum.FlyByStriking, BoolParameter: toRight, FloatParameter: time), time);

    /// <summary>Makes the show last at least that long.</summary>
    public void CraeteTimeWaitting(float time) =>
        SingleData[PerformanceEnum.TimeWaitting] = new(PerformanceEnum.TimeWaitting, FloatParameter: Math.Max(Seconds, time));

    private void AddSingle(PerformanceData item, float time)
    {
        if (SingleData.TryAdd(item.Type, item))
        {
            CraeteTimeWaitting(time);
        }
    }
}
