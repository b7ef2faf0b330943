namespace Game.Modes.DestroyBuilding;

/// <summary>The skyline of a weekday, Monday 1 to Sunday 7.</summary>
[Table("skyline")]
public sealed record SkyLineInfo(int Id, int levelID, int Reward, string Name, string Picture)
{
    public static SkyLineInfo Today => Rows<SkyLineInfo>.Get(TimeHelper.GetWeekNum());

    /// <summary>By rising damage.</summary>
    public List<SkyLinePointInfo> Chests() => [.. Rows<SkyLinePointInfo>.All.Where(chest => chest.SkylineId == Id)];
}
