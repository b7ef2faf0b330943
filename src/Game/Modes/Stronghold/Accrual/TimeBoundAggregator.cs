namespace Game.Modes.Stronghold;

/// <summary>A saved list of factors that each count for a while.</summary>
public sealed class TimeBoundAggregator(RTSBoundAggregator record)
{
    private KwdList<RTSTimeBound> Bounds => record.TimeBounds;

    /// <summary>The product of the factors that count at a moment.</summary>
    public float GetValue(long time)
    {
        var product = 1f;
        foreach (var bound in Bounds)
        {
            if (bound.ValidFrom <= time && time <= bound.ValidTo)
            {
                product *= OperationData.ReadRTSOperationData(bound.Value.OdValue).ToFloat();
            }
        }

        return product;
    }

    /// <summary>The first moment after a given one at which a factor begins or ends.</summary>
    public long GetNextCheckPoint(long time) =>
        Bounds.SelectMany(bound => new[] { bound.ValidFrom, bound.ValidTo }).Where(edge => edge > time).Append(long.MaxValue).Min();

    public long GetLeftTime(string name, long time) => Math.Max(0, Find(name)?.ValidTo - time ?? 0);

    /// <summary>Lengthens a factor that is running, or starts it now.</summary>
    public void Prolong(string name, long time, long additionalTime, float factor)
    {
        if (Find(name) is not { } bound)
        {
            bound = new RTSTimeBound { Name = name };
            bound.Value.OdValue = ((OperationData)factor).ToRTSOperationData();
            Bounds.Add(bound);
        }

        if (time >= bound.ValidTo)
        {
            bound.ValidFrom = bound.ValidTo = time;
        }

        bound.ValidTo += additionalTime;
    }

    public void RemoveBefore(long time)
    {
        for (var i = Bounds.Count() - 1; i >= 0; i--)
        {
            if (Bounds[i].ValidTo < time)
            {
                Bounds.RemoveAt(i);
            }
        }
    }

    private RTSTimeBound? Find(string name)
    {
        foreach (var bound in Bounds)
        {
            if (bound.Name == name)
            {
                return bound;
            }
        }

        return null;
    }
}
