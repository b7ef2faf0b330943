namespace Engine;

/// <summary>What a routine can yield besides null (one frame), a task, another routine or a tween.</summary>
public sealed class Wait(Func<bool> isDone) : IWaitable
{
    public bool IsDone => isDone();

    public static Wait Seconds(float seconds)
    {
        var end = Time.Now + seconds;
        return new Wait(() => Time.Now >= end);
    }

    public static Wait RealSeconds(float seconds)
    {
        var end = Time.RealTime + seconds;
        return new Wait(() => Time.RealTime >= end);
    }

    public static Wait Until(Func<bool> condition) => new(condition);
}
