namespace Game.Core;

/// <summary>
/// What is worth coming back for. A feature signs a builder up when it starts, usually one of the ready-made ones below with its own
/// figures; a builder gives null when it has nothing to announce.
/// </summary>
public sealed class PauseNotifications : SingletonObject<PauseNotifications>
{
    private const int KeyReminderHour = 8;
    private const int FullStoreReminderHour = 10;

    private readonly List<(string Name, Func<NotificationMessage?> Build)> _builders = [];

    /// <summary>The opening of the next theme, on its day counted from the first play and its second of that day.</summary>
    public static NotificationMessage? ActivityTheme_Open(int startDay, int startSecond)
    {
        long daysAhead = startDay - TimeProxy.GetInstance().GetDaysFromFirstPlay() - 1;
        var delay = (daysAhead * TimeHelper.SecondsPerDay) + startSecond - TimeHelper.GetTotalSecondsOfToday();
        return SystemManagement.IsSystemOpen(SystemIds.ThemedActivity) && delay >= 0 ? After(delay, "周期活动推送tit", "周期活动推送desc") : null;
    }

    /// <summary>The next season of the star map or the manor.</summary>
    public static NotificationMessage? PvpSeason_Open(long startUtc)
    {
        var delay = startUtc - TimeHelper.GetTimeStamp_UTC();
        return SystemManagement.IsSystemOpen(SystemIds.Contests) && delay > 0 ? After(delay, "pvp推送tit", "pvp推送desc") : null;
    }

    /// <summary>The dungeon keys of the next morning.</summary>
    public static NotificationMessage? Key_Got()
    {
        long delay = TimeHelper.SecondsPerDay + (KeyReminderHour * TimeHelper.SecondsPerHour) - TimeHelper.GetTotalSecondsOfToday();
        return SystemManagement.IsSystemOpen(SystemIds.DiamondDungeon) ? After(delay, "副本钥匙推送tit", "副本钥匙推送desc") : null;
    }

    /// <summary>The moment the idle store is full; when it is full already, a reminder every morning.</summary>
    public static NotificationMessage? OnHookAward_Notification(long startTiming, long capacitySeconds, OperationData gold)
    {
        if (startTiming < 1)
        {
            return null;
        }

        var delay = startTiming + capacitySeconds - TimeHelper.GetTimeStamp();
        var message = After(delay, "推送系统挂机满值名称key", "推送系统挂机满值描述key", gold.ToString());
        if (delay < 0)
        {
            var untilReminder = (FullStoreReminderHour * TimeHelper.SecondsPerHour) - TimeHelper.GetTotalSecondsOfToday();
            message.dateTime = DeviceClock.UtcNow.AddSeconds(untilReminder > 0 ? untilReminder : untilReminder + TimeHelper.SecondsPerDay);
            message.isRepeat = true;
        }

        return message;
    }

    /// <summary>Asks the builder at every pause until the player logs out.</summary>
    public void AddBuilder(string name, Func<NotificationMessage?> build)
    {
        _builders.Add((name, build));
        SingletonManager.UserScope.Defer(() => _builders.Remove((name, build)));
    }

    /// <summary>Adds the builders' messages to the body, the soonest first.</summary>
    public NotificationBody AddNotification(NotificationBody body)
    {
        body.Msgs.AddRange(_builders.Select(Build).OfType<NotificationMessage>().OrderBy(message => message.timeSpan));
        return body;
    }

    private static NotificationMessage? Build((string Name, Func<NotificationMessage?> Build) builder)
    {
        try
        {
            return builder.Build();
        }
        catch (Exception error)
        {
            Log.Error($"{builder.Name}[{error}]");
            return null;
        }
    }

    private static NotificationMessage After(long seconds, string titleKey, string messageKey, params object?[] args) => new()
    {
        title = Localization.Format(titleKey),
        message = Localization.Format(messageKey, args),
        timeSpan = TimeSpan.FromSeconds(Math.Max(seconds, 0)),
    };

    [GameStep(GamePhase.StartUp, 37)]
    private void AddKeyReminder() => AddBuilder(nameof(Key_Got), Key_Got);
}
