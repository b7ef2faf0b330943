namespace Game.Core;

/// <summary>
/// Local notifications: collected from the listeners when the player turns away, shown by the desktop when they fall due, and
/// cancelled when the player is back. The game keeps running while minimised, so it does the waiting itself.
/// </summary>
public sealed class NotificationController : INotify
{
    private static readonly TimeSpan RepeatInterval = TimeSpan.FromHours(24);

    private readonly List<(DateTime DueUtc, NotificationMessage Message)> _scheduled = [];

    public Delegate? Handler { get; set; }

    public IReadOnlyList<(DateTime DueUtc, NotificationMessage Message)> Scheduled => _scheduled;

    /// <summary>Schedules what each listener has to say; a date that has passed is dropped.</summary>
    public void DispatchNotification()
    {
        foreach (var listener in Delegate.EnumerateInvocationList((NativeNotificationHandler.DelMessageHandler?)Handler))
        {
            var body = listener(new NotificationBody());
            body.Msgs.ForEach(Schedule);
            body.Clear();
        }
    }

    public void Reset() => _scheduled.Clear();

    /// <summary>Shows the notifications that have fallen due.</summary>
    public void Update()
    {
        for (var i = _scheduled.Count - 1; i >= 0; i--)
        {
            var (due, message) = _scheduled[i];
            var now = DeviceClock.UtcNow;
            if (now < due)
            {
                continue;
            }

            _scheduled.RemoveAt(i);
            if (message.isRepeat)
            {
                _scheduled.Add((due + (RepeatInterval * (Math.Floor((now - due) / RepeatInterval) + 1)), message));
            }

            Device.Current.ShowNotification(message.title, message.message);
        }
    }

    private void Schedule(NotificationMessage message)
    {
        if (message.DateMode == NotificationMessage.NotificationDateMode.TimeSpan)
        {
            _scheduled.Add((DeviceClock.UtcNow + message.timeSpan, message));
            return;
        }

        var due = message.dateTime.Kind == DateTimeKind.Local ? message.dateTime.ToUniversalTime() : message.dateTime;
        if (due > DeviceClock.UtcNow)
        {
            _scheduled.Add((due, message));
        }
    }
}
