namespace Game.Core;

/// <summary>Counts the player's days and announces each day change with <see cref="ENUM_MSG_TYPE.MSG_PAST_DAYS"/>.</summary>
public sealed class TimeProxy : ArchiveStore<TimeProxy, RTSTime>
{
    private const int PacificDayShift = -7 * TimeHelper.SecondsPerHour;

    /// <summary>Writable only from the debug console.</summary>
    public long FirstPlayTimeStamp
    {
        get => Data.FirstPlayTimeStamp;
        set
        {
            if (GameConstants.DEBUG_MODEL && GameConstants.DEBUG_GM)
            {
                Data.FirstPlayTimeStamp = value;
            }
        }
    }

    /// <summary>UTC for the calendars of events. It never returns to an earlier day, where an event would begin anew.</summary>
    public long EventTime => Math.Max(TimeHelper.GetTimeStamp_UTC(), Data.LatestUtcMidnight);

    public DateTime ZeroTime_FirstPlayDay => TimeHelper.ConvertLong2DT(FirstPlayTimeStamp).Date;

    private static int ZoneSeconds => ServerTimeManager.Instance.UserTimeZone * TimeHelper.SecondsPerHour;

    public int GetPlayedDays() => Data.PlayedDays;

    public int GetValidDayStamp() => Data.ValidDayStamp;

    /// <summary>Local days since the first one, which is day 0; -1 while no archive is loaded.</summary>
    public int GetDaysFromFirstPlay() => DaysFromFirstPlay(0);

    public int GetDaysFromFirstPlay_Utc() => DaysFromFirstPlay(-ZoneSeconds);

    /// <summary>The same count in days that begin at 07:00 UTC.</summary>
    public int GetDaysFromFirstPlay_Pst() => DaysFromFirstPlay(PacificDayShift - ZoneSeconds);

    [GameStep(GamePhase.Logic, 1)]
    public void Update()
    {
        if (TimeHelper.GetTimeStamp_UTC_Zero() > Data.LatestUtcMidnight)
        {
            Data.LatestUtcMidnight = TimeHelper.GetTimeStamp_UTC_Zero();
        }

        var passed = TimeHelper.Today - Data.ValidDayStamp;
        if (passed <= 0)
        {
            return;
        }

        UpdateValidDayStamp();
        AddPlayedDays();
        MSG_PAST_DAYS.Post(passed);
    }

    public void UpdateValidDayStamp() => Data.ValidDayStamp = TimeHelper.Today;

    public void AddPlayedDays() => Data.PlayedDays++;

    public override void ChangeUser() => Unload();

    protected override RTSTime CreateData() =>
        new(true, TimeHelper.GetTimeStamp(), 1, TimeHelper.Today, TimeHelper.GetTimeStamp_UTC_Zero());

    private int DaysFromFirstPlay(int shift) =>
        IsLoaded ? TimeHelper.GetDayStamp(TimeHelper.GetTimeStamp() + shift) - TimeHelper.GetDayStamp(FirstPlayTimeStamp + shift) : -1;
}
