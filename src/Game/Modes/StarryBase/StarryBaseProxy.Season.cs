using static Game.Config.GameConstants;

namespace Game.Modes.StarryBase;

/// <content>The calendar: the season as the server last told it, and the daily top-up of the tickets.</content>
public sealed partial class StarryBaseProxy
{
    private const int RetrySeconds = 30;

    private long _askAt;

    /// <summary>The season that runs, or else the next; null until the server has said.</summary>
    public SeizeOpeningData? Season { get; private set; }

    public long ActStartTime => Season?.Start ?? 0;

    public long ActEndTime => Season?.End ?? 0;

    /// <summary>Until the season's end, or until its start.</summary>
    public long SecondsLeft => Math.Max(0, (Season is { IsActive: true } ? ActEndTime : ActStartTime) - Now);

    /// <summary>Something waits behind the big map: a new season, today's first visit, or the prize of a season that is over.</summary>
    public bool HasRedpoint => SystemManagement.IsSystemOpen(SystemIds.StarryBase) && Season is { } season
        && ((Data.RoomId != "" && Data.Id < season.ConfigId) || IsFirstEnter()
            || (season.IsActive && SettingProxy.GetInstance().IsShowSystemEntranceRedpoint(SystemIds.StarryBase)));

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    public static string TimeLeftText(long seconds) => Localization.Format(
        "据点主界面key13",
        seconds / TimeHelper.SecondsPerDay,
        seconds % TimeHelper.SecondsPerDay / TimeHelper.SecondsPerHour,
        seconds % TimeHelper.SecondsPerHour / TimeHelper.SecondsPerMinute);

    /// <summary>A season has begun, and the player has not been there.</summary>
    public bool IsFirstEnter() => ActStartTime != 0 && !Data.FirstEnter && ActStartTime < Now;

    /// <summary>Whether a room belongs to the season that the player's record is about.</summary>
    public bool IsOfRecord(RoomData room) => Season is { } season && season.ConfigId == Data.Id && room.StartTime < season.End;

    public override void ChangeUser() => (Season, _askAt) = (null, 0);

    public void TakeSeason(SeizeOpeningData season)
    {
        // The season's last second forgets when it was announced, also if nobody was there.
        var isOld = Data.PopUpPackageStamp < ServerTimeManager.Instance.ConvertUTC2Local(season.Start);
        if (Data.PopUpPackageStamp >= 0 && isOld && (season.IsActive || Season is { IsActive: true }))
        {
            Data.PopUpPackageStamp = -1;
        }

        (Season, _askAt) = (season, season.IsActive ? season.End : season.Start);
    }

    [GameStep(GamePhase.StartUp, 53)]
    private void RequestStartTime()
    {
        Ask();
        SingletonManager.UserScope.EverySecond(Follow);

        // A clock that was far ahead has noted a date that nobody should wait for.
        MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ => _askAt = 0);
        PauseNotifications.GetInstance().AddBuilder(nameof(Starry_Open), Starry_Open);
    }

    private NotificationMessage? Starry_Open() => Season is { } season ? PauseNotifications.PvpSeason_Open(season.Start) : null;

    private void Follow()
    {
        if (!User.IsLoggedIn || !SystemManagement.IsSystemOpen(SystemIds.StarryBase))
        {
            return;
        }

        TopUp();
        if (Now >= _askAt)
        {
            Ask();
        }
    }

    private void Ask()
    {
        _askAt = Now + RetrySeconds;
        StarryBaseNetWorkHelper.Request_getseizestartdata(GameRequest.Poll);
    }

    /// <summary>Fills both kinds of ticket up to their caps, once in a UTC day.</summary>
    private void TopUp()
    {
        if (Data.VipRewardReceiveTime >= TimeHelper.GetTimeStamp_UTC_Zero() && !WrongClock.HoldsUp(Data.VipRewardReceiveTime))
        {
            return;
        }

        Data.VipRewardReceiveTime = Now;
        Fill(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE, GetMaxCurrency());
        Fill(
            CURRENCY_TYPE_STARRY_BASE_SHIELD,
            CurrencyHelper.GetFreeUpperLimit(CURRENCY_TYPE_STARRY_BASE_SHIELD) + (IsVip ? VipShields : 0));
    }

    private static void Fill(int currency, int cap)
    {
        if (cap - Wallet.GetNumber(currency) is > 0 and var missing)
        {
            Wallet.Gain(currency, missing, CurrencyObtainPass.星空基地);
        }
    }
}
