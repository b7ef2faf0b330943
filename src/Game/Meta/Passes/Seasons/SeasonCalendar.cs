namespace Game.Meta;

/// <summary>Keeps the season of a table running: it starts the one that the clock points at, and clears away the one before.</summary>
public sealed class SeasonCalendar(
    IReadOnlyList<PassInfo> seasons, KwdDictionary<int, PassData> records, CurrencyObtainPass reason, Action save)
{
    private const int Day = TimeHelper.SecondsPerDay;
    private const int LookSeconds = TimeHelper.SecondsPerMinute;

    private readonly long _cycle = (long)seasons.Max(season => season.Close) * Day;
    private long _nextLook;

    public Season? Current { get; private set; }

    /// <summary>Says whether another season has begun. The cycle is counted from <paramref name="origin"/>.</summary>
    public bool Update(long origin)
    {
        var now = TimeHelper.GetTimeStamp();
        var before = Current;
        if (Current is not { LeftTime: > 0 } && now >= _nextLook)
        {
            ClearEnded(now);
            Current = Resume() ?? Begin(origin, now);
            _nextLook = Current == null ? now + LookSeconds : 0;
        }

        Current?.HandleTask(now);
        return Current != null && Current != before;
    }

    private void ClearEnded(long now)
    {
        foreach (var ended in records.Where(entry => entry.Value.closeTimestamp <= now || Find(entry.Key) == null).ToList())
        {
            ended.Value.taskIds.ForEach(id => AllTaskProxy.GetInstance().DeactivateTask(Season.Module, id));
            records.Remove(ended.Key);
        }
    }

    private PassInfo? Find(int id) => seasons.FirstOrDefault(season => season.Id == id);

    // A stored season runs to its close even if the clock is set back before its start.
    private Season? Resume() => records.FirstOrDefault().Value is { } data ? new Season(Find(data.passId)!, data, reason, save) : null;

    private Season? Begin(long origin, long now)
    {
        var sinceStart = Math.Max(0, now - origin) % _cycle;
        if (seasons.FirstOrDefault(season => season.Start * Day <= sinceStart && sinceStart < season.Close * Day) is not { } info)
        {
            return null;
        }

        records[info.Id] = new PassData { passId = info.Id, closeTimestamp = now - sinceStart + (info.Close * Day) };
        return Resume();
    }
}
