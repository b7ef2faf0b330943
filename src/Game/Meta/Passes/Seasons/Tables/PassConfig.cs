namespace Game.Meta;

/// <summary>The calendars of the season passes.</summary>
public static class PassConfig
{
    /// <summary>The season of a table that runs at a moment, the first one where two overlap.</summary>
    public static TInfo? GetPass<TInfo>(long systemTimestamp, long timeStamp) where TInfo : SeasonInfo =>
        Rows<TInfo>.All.FirstOrDefault(info => info.RunAt(systemTimestamp, timeStamp) != null);

    /// <summary>The seconds of a date written as year.month.day.hour.minute.second.</summary>
    public static long ConvertToTimestamp(string format)
    {
        var parts = format.Split('.').Select(int.Parse).ToArray();
        return TimeHelper.ConvertDT2Long(new DateTime(parts[0], parts[1], parts[2], parts[3], parts[4], parts[5]));
    }
}
