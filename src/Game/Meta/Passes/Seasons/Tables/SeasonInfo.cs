namespace Game.Meta;

/// <summary>The columns that the tables of all season passes share.</summary>
public abstract class SeasonInfo
{
    private (long Start, long Close, bool AreDays)? _firstRun;

    [Field("ID")]
    public string Id { get; init; } = "";

    [Field("BannerUIRes")]
    public string BannerUIRes { get; init; } = "";

    [Field("FullScreenUIRes")]
    public string FullScreenUIRes { get; init; } = "";

    [Field("IconUIRes")]
    public string IconUIRes { get; init; } = "";

    [Field("IconEntryUIRes")]
    public string IconEntryUIRes { get; init; } = "";

    /// <summary>A day of the player's own count, or a date for all players: year.month.day.hour.minute.second.</summary>
    [Field("StartTimeStamp")]
    public string StartStr { get; init; } = "";

    /// <summary>The first moment after the season, written alike.</summary>
    [Field("CloseTimeStamp")]
    public string CloseStr { get; init; } = "";

    [Field("NameKey")]
    public string NameKey { get; init; } = "";

    [Field("PassPointId")]
    public string PassPointId { get; init; } = "";

    /// <summary>The score of a level.</summary>
    [Field("LvExp")]
    public int LvExp { get; init; }

    /// <summary>How many chests can be filled after the last level.</summary>
    [Field("ExtraChest")]
    public int ExtraChest { get; init; }

    /// <summary>After so many days the season comes round again.</summary>
    [Field("RepeatDays")]
    public int RepeatDays { get; init; }

    public PassPoint PointInfo => field ??= new PassPoint(PassPointId, TrackTitles.Length);

    /// <summary>The first prize of the gold track, which brings the season's hero, whole or in pieces.</summary>
    public PassPoint.Item HeroPrize => PointInfo.Get(PassPoint.ItemEnum.vip1, 1);

    public abstract IReadOnlyList<SeasonOffer> Offers { get; }

    /// <summary>The titles of the tracks, of which the first is free.</summary>
    public abstract string[] TrackTitles { get; }

    /// <summary>The prizes of the tracks before this one wait without a red point.</summary>
    public virtual PassPoint.ItemEnum FirstTrackWithRedpoint => PassPoint.ItemEnum.free;

    public IReadOnlyList<PassStep> Steps => field ??=
    [
        .. Enumerable.Range(1, PointInfo.Count).Select(level => new PassStep(level, level * LvExp, level,
            [.. TrackTitles.Select((_, track) => PointInfo.Get((PassPoint.ItemEnum)track, level).Prize)])),
    ];

    /// <summary>The run that the moment lies in, if any.</summary>
    /// <param name="systemTimestamp">The midnight from which a player's own seasons are counted.</param>
    /// <param name="timeStamp">The moment.</param>
    public (long Start, long Close)? RunAt(long systemTimestamp, long timeStamp)
    {
        var (start, close) = FirstRun(systemTimestamp);
        var cycle = (long)RepeatDays * TimeHelper.SecondsPerDay;
        var shift = cycle > 0 ? Math.Max(0, timeStamp - start) / cycle * cycle : 0;
        return start + shift <= timeStamp && timeStamp < close + shift ? (start + shift, close + shift) : null;
    }

    public long Length()
    {
        var (start, close) = FirstRun(0);
        return close - start;
    }

    private (long Start, long Close) FirstRun(long systemTimestamp)
    {
        // The seasons are looked at every second, and dates are slow to read.
        var (start, close, areDays) = _firstRun ??= ReadFirstRun();
        return areDays ? (systemTimestamp + start, systemTimestamp + close) : (start, close);
    }

    private (long Start, long Close, bool AreDays) ReadFirstRun() =>
        CellParser.TryParse(StartStr, out int start) && CellParser.TryParse(CloseStr, out int close)
        ? ((long)start * TimeHelper.SecondsPerDay, (long)close * TimeHelper.SecondsPerDay, true)
        : (PassConfig.ConvertToTimestamp(StartStr), PassConfig.ConvertToTimestamp(CloseStr), false);
}
