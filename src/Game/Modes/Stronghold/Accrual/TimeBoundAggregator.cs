namespace Game.Modes.Stronghold;

/// <summary>A default, and a saved list of values that each change it for a while.</summary>
public sealed class TimeBoundAggregator(RTSBoundAggregator record, Number defaultValue, Combination comb)
{
    /// <summary>The name of the bound that never runs out.</summary>
    public const string Element = "element";

    private readonly List<TimeBoundValue> _bounds = [.. record.TimeBounds.Select(bound => new TimeBoundValue(bound))];

    /// <summary>Not saved; the owner may change it at any time.</summary>
    public Number defaultValue { get; set; } = defaultValue;

    public Number GetValue(long timestamp)
    {
        var value = defaultValue;
        foreach (var bound in _bounds)
        {
            if (bound.ValidFrom <= timestamp && timestamp <= bound.ValidUntil)
            {
                value = comb(value, bound.Value);
            }
        }

        return value;
    }

    public TimeBoundValue? GetBound(string name) => _bounds.Find(bound => bound.name == name);

    public void AddTimeBoundValue(TimeBoundValue value)
    {
        _bounds.Add(value);
        record.TimeBounds.Add(value.Record);
    }

    public void SetBound(string name, long validFrom, long validUntil, Number value)
    {
        if (GetBound(name) is { } bound)
        {
            bound.Reset(validFrom, validUntil, value);
        }
        else
        {
            AddTimeBoundValue(new TimeBoundValue(validFrom, validUntil, value, name));
        }
    }

    /// <summary>Lengthens a bound that is running, and starts one that has ended again with the value it had.</summary>
    public void Prolong(string name, long timestamp, long additionalTime, Number value)
    {
        if (GetBound(name) is { } bound && timestamp < bound.ValidUntil)
        {
            bound.Prolong(additionalTime);
        }
        else
        {
            SetBound(name, timestamp, timestamp + additionalTime, GetBound(name)?.Value ?? value);
        }
    }

    /// <summary>Below 0 for a bound that has ended, and 0 without one.</summary>
    public long GetLeftTime(string name, long timestamp) => GetBound(name) is { } bound ? bound.ValidUntil - timestamp : 0;

    /// <summary>The first moment after a given one at which a bound begins or ends.</summary>
    public long GetNextCheckPoint(long timestamp)
    {
        var next = long.MaxValue;
        foreach (var bound in _bounds)
        {
            next = bound.ValidFrom > timestamp ? Math.Min(next, bound.ValidFrom) : next;
            next = bound.ValidUntil > timestamp ? Math.Min(next, bound.ValidUntil) : next;
        }

        return next;
    }

    /// <summary>Lets the bounds that would begin later begin now.</summary>
    public void BringForward(long timestamp)
    {
        foreach (var bound in _bounds.Where(bound => bound.ValidFrom > timestamp))
        {
            bound.Reset(timestamp, timestamp + bound.ValidUntil - bound.ValidFrom, bound.Value);
        }
    }

    public void RemoveBefore(long timestamp)
    {
        for (var i = _bounds.Count - 1; i >= 0; i--)
        {
            if (_bounds[i].name != Element && _bounds[i].ValidUntil < timestamp)
            {
                _bounds.RemoveAt(i);
                record.TimeBounds.RemoveAt(i);
            }
        }
    }
}
