// Keeping the clock in step with the game server, and the debug offset.
public sealed partial class ServerTimeManager
{
    public const string GM_TIME_OFFSET_TAG = "QV_GM_TIME_OFFSET";

    private const float ResyncSeconds = 30;

    
    private int? _gmTimeOffset;

    /// <summary>Seconds by which the debug console has moved the whole game clock; always 0 outside debug mode.</summary>
    public int GMTimeOffset
    {
        get => GameConstants.DEBUG_MODEL ? _gmTimeOffset ??= Preferences.GetInt(GmOffsetKey) : 0;
        set
        {
            _gmTimeOffset = value;
            Preferences.SetInt(GmOffsetKey, value);
        }
    }

    private static string GmOffsetKey => GM_TIME_OFFSET_TAG;

    private float SecondsToResync { get; set; }

    /// <summary>A count of seconds as "01Day 02:03:04"; -1 stands for the debug offset.</summary>
    public string GetLastTime(int time)
    {
        var span = TimeSpan.FromSeconds(time == -1 ? _gmTimeOffset ?? 0 : time);
        return $"{span.Days:D2}Day {span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}";
    }
}
