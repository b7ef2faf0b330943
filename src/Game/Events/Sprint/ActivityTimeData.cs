namespace Game.Events.Sprint;

/// <summary>One run of a sprint, with its times in UTC seconds.</summary>
public sealed record ActivityTimeData(int id, SprintTimeRow Row, long startTime, long endTime)
{
    public SprintType activityType => Row.ActivityType;

    public bool IsInTime => startTime <= Now && Now < endTime;

    public bool IsOver => endTime <= Now;

    public bool IsInPreview => Now < startTime && (Row.PreviewTime <= 0 || startTime - Row.PreviewTime < Now);

    public long LeftTime => endTime - Now;

    public long PreviewLeftTime => IsInPreview ? startTime - Now : 0;

    public string Dates => $"{TimeHelper.ConvertLong2DT(startTime):MM-dd}/{TimeHelper.ConvertLong2DT(endTime):MM-dd}";

    private static long Now => TimeProxy.GetInstance().EventTime;
}
