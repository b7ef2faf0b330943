namespace Engine;

/// <summary>Keeps flashes so far apart that they are safe to look at, however many things ask for one.</summary>
public sealed class FlashLimit
{
    // More than three in a second can set off a seizure.
    private const double SecondsApart = 0.4;

    private Moment _last = Moment.LongAgo;

    /// <summary>Begins a flash if the last is long enough ago; those that begin in one frame count as one.</summary>
    public bool TryBegin()
    {
        if (_last != Moment.Now && _last.Age < SecondsApart)
        {
            return false;
        }

        _last = Moment.Now;
        return true;
    }
}
