using System.Globalization;

namespace Game.Events.Fair;

/// <summary>One theme of the calendar's round. A boundary is a player day, counted from 1, and a time of that day.</summary>
[Table("activity_theme_open")]
public sealed record ActivityThemeTableData_Open(
    int id,
    int type,
    string Start1,
    string Start2,
    string Start3,
    string EndTime,
    string entranceBG,
    [Field("EntranceName")] string entranceNameKey,
    string battlePassBG,
    string[] battlePassStage,
    string Colour,
    int[] EventArg,
    int battlePassID,
    [Field("RankRewardType")] int rankAwardType,
    int rankRobotType,
    [Field("MonsterIcon")] string specialRolePackageIcon,
    int[] magicElf,
    int[] magicElfUnlock,
    [Field("Ted_Tit")] string ted_title,
    string ted_desc,
    // The column's name does begin with a blank.
    [Field(" CollectionIcon")] int Coonstellation,
    int MagicOpen,
    int starGiftOpen,
    int starTargetOpen)
{
    /// <summary>When preview, play, count-down and the close begin, in seconds from the start of player day 0.</summary>
    public long[] Boundaries { get; } = [.. new[] { Start1, Start2, Start3, EndTime }.Select(SecondsOf)];

    public int basicRoleID => EventArg.ElementAtOrDefault(0);

    public int specialRoleID => EventArg.ElementAtOrDefault(1);

    public int specialRolePackageID => EventArg.ElementAtOrDefault(2);

    private static long SecondsOf(string boundary)
    {
        var parts = boundary.Split(',', StringSplitOptions.RemoveEmptyEntries);
        var day = long.Parse(parts[0], CultureInfo.InvariantCulture);
        return (day * TimeHelper.SecondsPerDay) + (long)TimeSpan.Parse(parts[1], CultureInfo.InvariantCulture).TotalSeconds;
    }
}
