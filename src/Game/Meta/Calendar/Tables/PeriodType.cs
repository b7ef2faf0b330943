namespace Game.Meta;

/// <summary>Whether an activity is timed from the moment it is created or by the dates of its period.</summary>
public enum PeriodType
{
    DAY_LOOP = 1,
    WEEK_LOOP = 2,
    DATE = 3,
}
