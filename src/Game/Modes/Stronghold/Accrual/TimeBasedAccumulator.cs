namespace Game.Modes.Stronghold;

/// <summary>An amount that grows in whole steps of time up to a capacity, also while the game is closed.</summary>
public sealed class TimeBasedAccumulator(RTSTimeAccumulator record, long normalStep)
{
    public TimeBoundAggregator maxValue { get; } = new(record.MaxValue);

    public TimeBoundAggregator deltaTime { get; } = new(record.DeltaTime);

    public OperationData GetValue() => OperationData.ReadRTSOperationData(record.Value);

    /// <summary>The milliseconds of a step that begins at a moment.</summary>
    public long StepAt(long time) => Math.Max(1, (long)(normalStep / deltaTime.GetValue(time)));

    public float GetProgress(long now) => Math.Clamp((float)(now - record.OutputTimestamp) / StepAt(record.OutputTimestamp), 0, 1);

    public bool IsDue(long now) => now - record.OutputTimestamp > StepAt(record.OutputTimestamp);

    /// <summary>Counts every whole step up to now; steps that find the store full are lost.</summary>
    public void SetCurrentTime(long now, OperationData yield, OperationData capacity)
    {
        while (IsDue(now))
        {
            // A stretch ends where the speed changes, but lets the step that is under way finish.
            var from = record.OutputTimestamp;
            var step = StepAt(from);
            var steps = Math.Max(1, (Math.Min(now, deltaTime.GetNextCheckPoint(from)) - from) / step);
            if (GetValue() < capacity)
            {
                record.Value = OperationData.Min(capacity, GetValue() + (yield * (OperationData)steps)).ToRTSOperationData();
            }

            record.OutputTimestamp += steps * step;
            maxValue.RemoveBefore(record.OutputTimestamp);
            deltaTime.RemoveBefore(record.OutputTimestamp);
        }
    }

    /// <summary>Takes the whole units out; a fraction stays to grow on.</summary>
    public OperationData Collect()
    {
        var whole = GetValue().Round();
        record.Value = OperationData.Max(OperationData.Zero, GetValue() - whole).ToRTSOperationData();
        return whole;
    }
}
