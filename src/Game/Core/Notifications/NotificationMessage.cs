namespace Game.Core;

/// <summary>
/// One local notification. Whichever of <see cref="dateTime"/> and <see cref="timeSpan"/> was written last says when it fires.
/// </summary>
public sealed class NotificationMessage
{
    public enum NotificationDateMode
    {
        DateTime,
        TimeSpan,
    }

    public string title { get; set; } = "";

    public string message { get; set; } = "";

    /// <summary>Whether it comes again every 24 hours.</summary>
    public bool isRepeat { get; set; }

    public NotificationDateMode DateMode { get; private set; }

    /// <summary>The moment to fire; a value without a zone is UTC.</summary>
    public DateTime dateTime
    {
        get;
        set => (field, DateMode) = (value, NotificationDateMode.DateTime);
    }

    /// <summary>The delay from the moment of scheduling.</summary>
    public TimeSpan timeSpan
    {
        get;
        set => (field, DateMode) = (value, NotificationDateMode.TimeSpan);
    }
}
