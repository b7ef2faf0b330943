namespace Game.Meta;

/// <summary>Where a task's current value comes from: its own count (for ever, or for today) or a feature's all-time total.</summary>
public enum TaskCountTypeEnum
{
    None = 0,
    CountAfterActivation = 1,
    HistoricalTotalData = 2,
    TodayCountAfterActivation = 3,
}
