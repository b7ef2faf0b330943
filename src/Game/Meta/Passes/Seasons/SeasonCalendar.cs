namespace Game.Meta;

/// <summary>
/// Keeps the season of a table running: the one that the clock points at. The record of an earlier one stays until that season comes round
/// again, since a clock that was wrong may come back to it.
/// </summary>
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
        if ((Current == null || !IsOn(Current.Info, Current.Data, now)) && (now >= _nextLook || WrongClock.HasMade(_nextLook)))
        {
            ReleaseTasks(now);
            Current = Resume(now) ?? Begin(origin, now);
            _nextLook = Current == null ? now + LookSeconds : 0;
        }

        Current?.HandleTask();
        return Current != null && Current != before;
    }

    private void ReleaseTasks(long now)
    {
        foreach (var (_, data) in records.Where(entry => !IsOn(Find(entry.Key), entry.Value, now)))
        {
            data.taskIds.ForEach(id => AllTaskProxy.GetInstance().DeactivateTask(Season.Module, id));
            data.taskIds.Clear();
        }
    }

    // A close further off than a season is long was set by a wrong clock.
    private static bool IsOn(PassInfo? info, PassData data, long now) => info != null && data.closeTimestamp > now
        && !WrongClock.HasMade(data.closeTimestamp - ((info.Close - info.Start) * Day));

    private PassInfo? Find(int id) => seasons.FirstOrDefault(season => season.Id == id);

    // A stored season runs to its close even if the clock is set back before its start.
    private Season? Resume(long now) =>
        records.Values().FirstOrDefault(data => IsOn(Find(data.passId), data, now)) is { } data ? Open(data) : null;

    private Season Open(PassData data) => new(Find(data.passId)!, data, reason, save);

    private Season? Begin(long origin, long now)
    {
        var sinceStart = Math.Max(0, now - origin) % _cycle;
        if (seasons.FirstOrDefault(season => season.Start * Day <= sinceStart && sinceStart < season.Close * Day) is not { } info)
        {
            return null;
        }

        var close = now - sinceStart + (info.Close * Day);
        if (!records.TryGetValue(info.Id, out var data) || data.closeTimestamp < close)
        {
            records[info.Id] = data = new PassData { passId = info.Id };
        }

        data.closeTimestamp = close;
        return Open(data);
    }
}
