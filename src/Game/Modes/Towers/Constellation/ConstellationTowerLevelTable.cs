namespace Game.Modes.Towers;

/// <summary>A level of one constellation's tower, with the drops of winning and of sweeping it.</summary>
[Table("collection_challenge")]
public sealed record ConstellationTowerLevelTable(int ID, int Type, int LevelID, int Reward1, int Reward2, [Field("OpenTime")] int[] Days)
{
    /// <summary>Its place in its tower, from 1.</summary>
    public int Number => Of(Type).IndexOf(this) + 1;

    public static List<int> Types => [.. Rows<ConstellationTowerLevelTable>.All.Select(level => level.Type).Distinct()];

    public static List<ConstellationTowerLevelTable> Of(int type) =>
        [.. Rows<ConstellationTowerLevelTable>.All.Where(level => level.Type == type).OrderBy(level => level.LevelID)];

    public static ConstellationTowerLevelTable? OfLevel(int levelID) =>
        Rows<ConstellationTowerLevelTable>.All.FirstOrDefault(level => level.LevelID == levelID);

    /// <summary>The days of a tower's first level hold for all of it.</summary>
    public static bool IsOpen(int type) => Of(type)[0].Days.Contains((int)TimeHelper.GetCurrentDateTime().DayOfWeek);

    /// <summary>The names of the open days, from Monday on.</summary>
    public static string GetOpenWeekStr(int type) =>
        string.Join('/', Of(type)[0].Days.OrderBy(day => (day + 6) % 7).Select(day => Localization.Format($"tower_day_{day}")));
}
