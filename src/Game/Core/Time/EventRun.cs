namespace Game.Core;

/// <summary>
/// A run of something that ends, such as an event or a season, is known by a number of its own. These two stand for no run at all.
/// </summary>
public static class EventRun
{
    /// <summary>There is no run now.</summary>
    public const long Over = -1;

    /// <summary>For what belongs to no run, or to one that is not known yet.</summary>
    public const long Always = 0;
}
