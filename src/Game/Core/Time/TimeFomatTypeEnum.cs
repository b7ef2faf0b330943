namespace Game.Core;

/// <summary>The styles of <see cref="TimeHelper.FormatTime"/>.</summary>
public enum TimeFomatTypeEnum
{
    HAVE_DAYS,
    HAVE_HOUR,
    HAVE_DAYS_HOUR,
    NO_HOUR,
    NO_MINUTE,
    NO_FORMAT,
}
