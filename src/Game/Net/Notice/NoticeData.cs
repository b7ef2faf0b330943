namespace Notice;

/// <summary>One announcement file: a run of "##name##value" fields, each value reaching to the next "##".</summary>
public sealed class NoticeData(string text)
{
    // Operators write the window in the wall-clock time of UTC+8.
    private const int OperatorZoneSeconds = 8 * 3600;

    public string title_en { get; } = GetKey(text, "##title_en##");
    public string title_kr { get; } = GetKey(text, "##title_kr##");
    public string title_tc { get; } = GetKey(text, "##title_tc##");
    public string title_jp { get; } = GetKey(text, "##title_jp##");
    public string content_en { get; } = GetKey(text, "##content_en##");
    public string content_kr { get; } = GetKey(text, "##content_kr##");
    public string content_tc { get; } = GetKey(text, "##content_tc##");
    public string content_jp { get; } = GetKey(text, "##content_jp##");
    public string startTime { get; } = GetKey(text, "##startTime##");
    public string endTime { get; } = GetKey(text, "##endTime##");
    public bool serverOffline { get; } = ReadOffline(text) ?? false;

    /// <summary>The announcement in a downloaded text; null when it lacks the flag that every announcement has.</summary>
    public static NoticeData? Parse(string text) => ReadOffline(text) is null ? null : new NoticeData(text);

    public static string GetKey(string text, string key)
    {
        var marker = text.IndexOf(key, StringComparison.Ordinal);
        if (marker < 0)
        {
            return "";
        }

        var start = marker + key.Length;
        var end = text.IndexOf("##", start, StringComparison.Ordinal);
        return end < 0 ? text[start..] : text[start..end];
    }

    public long GetStartTime() => Seconds(startTime);

    public long GetEndTime() => Seconds(endTime);

    private static bool? ReadOffline(string text) => bool.TryParse(GetKey(text, "##serverOffline##"), out var offline) ? offline : null;

    private static long Seconds(string time) =>
        string.IsNullOrWhiteSpace(time) ? 0 : ServerTimeManager.ParseDataTime(time) - OperatorZoneSeconds;
}
