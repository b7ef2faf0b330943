namespace Game.Meta;

/// <summary>
/// Makes good what a wrong device clock does to the seasons: one that a player has begun neither ends early nor lasts for years, and a
/// clock that is set to and fro takes nothing away.
/// </summary>
internal static class SeasonClock
{
    /// <summary>
    /// Whether a season that closes then is on, even if the clock is set back before its start. A close further off than the season is
    /// long was set by a wrong clock.
    /// </summary>
    public static bool IsOn(SeasonInfo? info, long close, long now) =>
        info != null && close > now && !WrongClock.HasMade(close - info.Length());

    /// <summary>The midnight from which a player's own seasons are counted, today at the latest.</summary>
    public static long OriginOf<TData>(ISeasonArchive<TData> archive)
    {
        // The count begins later than today if the clock was ahead on that day, or is behind now. A clock that goes on is right.
        if (WrongClock.HasMade(archive.SystemTimestamp) && TimeProxy.GetInstance().HasGoneOn)
        {
            archive.SystemTimestamp = TimeHelper.GetTimeStamp_Zero();
        }

        return Math.Min(archive.SystemTimestamp, TimeHelper.GetTimeStamp_Zero());
    }

    /// <summary>
    /// The record with which a player goes on in a run that has another close than the record says; null if the run is new. The record of
    /// an earlier run is kept until then, since a clock that was wrong may come back to it.
    /// </summary>
    public static TData? FindRecord<TData>(ISeasonArchive<TData> archive, SeasonInfo info, long origin, (long Start, long Close) run)
        where TData : SeasonData
    {
        if (!archive.PassDatas.TryGetValue(info.Id, out var record) || record.closeTimestamp < run.Close)
        {
            return null;
        }

        // While the clock is behind the count, the record keeps its dates.
        if (origin == archive.SystemTimestamp)
        {
            (record.startTimestamp, record.closeTimestamp) = run;
        }

        return record;
    }
}
