namespace Game.Modes.Stronghold;

/// <summary>An amount that grows in whole steps of time up to a capacity, also while the game is closed.</summary>
/// <param name="basic">What a step yields before the multiplier.</param>
/// <param name="defaultDeltaTime">The milliseconds of a step while nothing speeds it up.</param>
public sealed class TimeBasedAccumulator(RTSTimeAccumulator record, Func<Number> basic, Number defaultMaxValue, Number defaultDeltaTime)
{
    private static readonly Combination Multiply = static (accumulated, factor) => accumulated * factor;
    private static readonly Combination Divide = static (accumulated, factor) => accumulated / factor;

    public TimeBoundAggregator multiplier { get; } = new(record.Multiplier, 1, Multiply);

    public TimeBoundAggregator maxValue { get; } = new(record.MaxValue, defaultMaxValue, Multiply);

    public TimeBoundAggregator deltaTime { get; } = new(record.DeltaTime, defaultDeltaTime, Divide);

    /// <summary>What a step yields. Only bounds that are valid at time 0, which are the lasting ones, multiply it.</summary>
    public OperationData Yield => basic().odValue * multiplier.GetValue(0).odValue;

    public OperationData GetValue() => OperationData.ReadRTSOperationData(record.Value);

    /// <summary>Counts every whole step up to now; steps that find the store full are lost.</summary>
    public void SetCurrentTime(long currentTimestamp, OperationData capacity)
    {
        var before = record.OutputTimestamp;
        for (var step = StepAt(before); currentTimestamp - record.OutputTimestamp > step; step = StepAt(record.OutputTimestamp))
        {
            // A speed holds for at least one step, and until the next change that lies further off than that.
            var from = record.OutputTimestamp;
            var steps = (Math.Min(currentTimestamp, NextCheckPoint(from + step - 1)) - from) / step;
            if (GetValue() < capacity)
            {
                record.Value = OperationData.Min(capacity, GetValue() + (Yield * (OperationData)steps)).ToRTSOperationData();
            }

            record.OutputTimestamp += steps * step;
        }

        if (record.OutputTimestamp != before)
        {
            maxValue.RemoveBefore(record.OutputTimestamp);
            deltaTime.RemoveBefore(record.OutputTimestamp);
            multiplier.RemoveBefore(record.OutputTimestamp);
        }
    }

    /// <summary>For a state that a wrong clock has put into the future.</summary>
    public void GoOnFrom(long timestamp)
    {
        record.OutputTimestamp = timestamp;
        maxValue.BringForward(timestamp);
        deltaTime.BringForward(timestamp);
    }

    /// <summary>Takes everything out, with the fraction.</summary>
    public OperationData Collect()
    {
        var stored = GetValue();
        record.Value = OperationData.Zero.ToRTSOperationData();
        return stored;
    }

    public bool IsFull(OperationData capacity)
    {
        const float within = 0.1f;
        return capacity - GetValue() < (OperationData)within;
    }

    /// <summary>How much of the present step has passed.</summary>
    public float GetProgress(long currentTime) =>
        (currentTime - record.OutputTimestamp) / deltaTime.GetValue(record.OutputTimestamp).odValue.ToFloat() % 1;

    private long NextCheckPoint(long timestamp) => Math.Min(
        deltaTime.GetNextCheckPoint(timestamp), Math.Min(maxValue.GetNextCheckPoint(timestamp), multiplier.GetNextCheckPoint(timestamp)));

    private long StepAt(long timestamp) => Math.Max(1, (long)deltaTime.GetValue(timestamp).odValue.ToFloat());
}
