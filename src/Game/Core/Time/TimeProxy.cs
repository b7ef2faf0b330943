namespace Game.Core;

/// <summary>
/// Counts the player's days and announces each day change with <see cref="ENUM_MSG_TYPE.MSG_PAST_DAYS"/>. What all players share, such as
/// the union's bosses, has its new day at UTC midnight, which is <see cref="ENUM_MSG_TYPE.MSG_PAST_SHARED_DAY"/>.
/// </summary>
public sealed class TimeProxy : ArchiveStore<TimeProxy, RTSTime>
{
    private const int RememberedDays = 100;

    // Nobody plays one day and comes back for the second after so long.
    private const int DaysOfDoubt = 2 * 365;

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

    /// <summary>Whether the clock has been set back to a day that has had its turn.</summary>
    public bool IsRepeatedDay => IsLoaded && TimeHelper.Today != Data.ValidDayStamp && !IsNew(TimeHelper.Today);

    /// <summary>Whether the player's last day before today lies in the past, so that the clock has not just been set back.</summary>
    public bool HasGoneOn => IsLoaded && TimeHelper.Today
        > (Data.ValidDayStamp == TimeHelper.Today ? Data.EarlierDays.LastOrDefault(int.MaxValue) : Data.ValidDayStamp);

    private static int ZoneSeconds => ServerTimeManager.Instance.UserTimeZone * TimeHelper.SecondsPerHour;

    public int GetPlayedDays() => Data.PlayedDays;

    public int GetValidDayStamp() => Data.ValidDayStamp;

    /// <summary>Whether what is granted once a day is due again after a day; a repeated day brings nothing.</summary>
    public bool IsDue(long lastDay) => IsLoaded ? lastDay != TimeHelper.Today && !IsRepeatedDay : lastDay < TimeHelper.Today;

    /// <summary>The same for what keeps the moment of its next renewal, which lies no more than a period ahead.</summary>
    public bool IsDue(long renewal, long period) =>
        (TimeHelper.GetTimeStamp() >= renewal || WrongClock.HasMade(renewal - period)) && !IsRepeatedDay;

    /// <summary>Local days since the first one, which is day 0; -1 while no archive is loaded.</summary>
    public int GetDaysFromFirstPlay() => DaysFromFirstPlay(0);

    public int GetDaysFromFirstPlay_Utc() => DaysFromFirstPlay(-ZoneSeconds);

    /// <summary>The same count in days that begin at 07:00 UTC.</summary>
    public int GetDaysFromFirstPlay_Pst() => DaysFromFirstPlay(PacificDayShift - ZoneSeconds);

    [GameStep(GamePhase.Logic, 1)]
    public void Update()
    {
        var (today, last) = (TimeHelper.Today, Data.ValidDayStamp);
        var isNew = IsNew(today);
        if (TimeHelper.GetTimeStamp_UTC_Zero() > Data.LatestUtcMidnight || (isNew && today < last))
        {
            Data.LatestUtcMidnight = TimeHelper.GetTimeStamp_UTC_Zero();
            MSG_PAST_SHARED_DAY.Post();
        }

        if (isNew)
        {
            DateFirstDayAnew();
            UpdateValidDayStamp();
            AddPlayedDays();
            MSG_PAST_DAYS.Post(Math.Max(1, today - last));
        }
    }

    /// <summary>
    /// A first day that a wrong clock has dated would put off the personal calendar until then, or have had it end long ago. Whatever
    /// looks for what was begun before that day does so after this step.
    /// </summary>
    [GameStep(GamePhase.StartUp, 1)]
    public void DateFirstDayAnew()
    {
        var leap = TimeHelper.Today - Data.ValidDayStamp;
        var liesAhead = WrongClock.HasMade(Data.FirstPlayTimeStamp);
        if (IsNew(TimeHelper.Today) && (liesAhead || (Data.PlayedDays == 1 && leap > DaysOfDoubt)))
        {
            if (liesAhead)
            {
                Data.DoubtedFirstDays.Add(Data.FirstPlayTimeStamp);
            }

            Data.FirstPlayTimeStamp = TimeHelper.GetTimeStamp() - (Data.PlayedDays * (long)TimeHelper.SecondsPerDay);
        }

        BelieveFirstDayAgain(leap);
    }

    public void UpdateValidDayStamp()
    {
        Data.EarlierDays.Add(Data.ValidDayStamp);
        Data.ValidDayStamp = TimeHelper.Today;
        if (Data.EarlierDays.Count() > RememberedDays)
        {
            Data.EarlierDays.RemoveAt(0);
        }
    }

    public void AddPlayedDays() => Data.PlayedDays++;

    public override void ChangeUser() => Unload();

    protected override RTSTime CreateData() =>
        new(true, TimeHelper.GetTimeStamp(), 1, TimeHelper.Today, TimeHelper.GetTimeStamp_UTC_Zero(), null, null);

    // A clock that leaps over a first day was behind when it doubted that day. One that gets there day by day was ahead on the day itself.
    private void BelieveFirstDayAgain(int leap)
    {
        var doubted = Data.DoubtedFirstDays;
        while (doubted.Count() is > 0 and var count && doubted[count - 1] is var first && !WrongClock.HasMade(first))
        {
            doubted.RemoveAt(count - 1);
            if (leap + WrongClock.ToleratedDays >= (first - Data.FirstPlayTimeStamp) / TimeHelper.SecondsPerDay)
            {
                Data.FirstPlayTimeStamp = first;
            }
        }
    }

    // Days to come that a wrong clock has counted must not hold up the true ones before them.
    private bool IsNew(int day) =>
        (day > Data.ValidDayStamp || Data.ValidDayStamp - day > WrongClock.ToleratedDays) && !Data.EarlierDays.Contains(day);

    private int DaysFromFirstPlay(int shift) =>
        IsLoaded ? TimeHelper.GetDayStamp(TimeHelper.GetTimeStamp() + shift) - TimeHelper.GetDayStamp(FirstPlayTimeStamp + shift) : -1;
}
