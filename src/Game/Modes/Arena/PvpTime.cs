namespace Game.Modes.Arena;

/// <summary>One of the arena's cycles: hours open, then hours of pause.</summary>
[Table("pvp_time")]
public sealed record PvpTime(int ID, int Process, int CD, string Begin)
{
    public const int Day = 101;
    public const int Season = 102;

    public PvpCycle Cycle => new(TimeHelper.ParseDataTime(Begin), Process * TimeHelper.SecondsPerHour, CD * TimeHelper.SecondsPerHour);
}
