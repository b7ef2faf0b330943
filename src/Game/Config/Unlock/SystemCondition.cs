using System.Globalization;

namespace Game.Config;

/// <summary>One condition of an unlock rule. Once reached it stays reached for the run.</summary>
public sealed class SystemCondition
{
    private const string DateFormat = "yyyy.M.d.H.m.s";

    private readonly long _end;

    private SystemCondition(SystemConditionType type, long target, long end = 0)
    {
        Type = type;
        Target = target;
        _end = end;
    }

    public SystemConditionType Type { get; }

    /// <summary>The level, task or tutorial id, the count, or the first second of the date range.</summary>
    public long Target { get; }

    public bool IsReach { get; private set; }

    /// <summary>The condition of a type, or null for a type that names none. A malformed parameter raises a format error.</summary>
    public static SystemCondition? Create(SystemConditionType type, string parameter)
    {
        if (type == SystemConditionType.UNKNOWN || !Enum.IsDefined(type))
        {
            return null;
        }

        var pieces = parameter.Split('-');
        return type switch
        {
            SystemConditionType.DATE_TIME => new SystemCondition(type, Seconds(pieces[0]), Seconds(pieces.ElementAtOrDefault(1) ?? "")),
            SystemConditionType.LEVEL_COMPLETE => new SystemCondition(type, int.Parse(pieces[0], CultureInfo.InvariantCulture)),
            _ => new SystemCondition(type, int.Parse(parameter, CultureInfo.InvariantCulture)),
        };
    }

    /// <summary>Tests the condition against the present state of the game.</summary>
    public void Check(Func<SystemConditionType, int, bool> hasReached)
    {
        if (IsReach)
        {
            return;
        }

        IsReach = Type == SystemConditionType.DATE_TIME ? IsWithinDates(TimeHelper.GetTimeStamp()) : hasReached(Type, (int)Target);
    }

    /// <summary>True when this event made the condition reached.</summary>
    public bool OnMsg(SystemConditionType type, SMValue value)
    {
        if (IsReach || type != Type)
        {
            return false;
        }

        IsReach = Type switch
        {
            SystemConditionType.DATE_TIME => false,
            SystemConditionType.MINING_COUNT or SystemConditionType.PVP_WIN or SystemConditionType.BIRTHDAY => value.value1 >= Target,
            _ => value.value1 == Target,
        };
        return IsReach;
    }

    private static long Seconds(string wallTime) =>
        (long)(DateTime.ParseExact(wallTime, DateFormat, CultureInfo.InvariantCulture) - DateTime.UnixEpoch).TotalSeconds;

    private bool IsWithinDates(long now) => Target <= now && now < _end;
}
