namespace Scheduler;

/// <summary>The clock a timer runs on.</summary>
public enum TimeType
{
    /// <summary>Server time; time in the background counts.</summary>
    LocalTimeIngorePause,

    /// <summary>Server time; a pause moves the due time back by its length.</summary>
    LocalTimeConsiderPause,

    /// <summary>Server time; waits until that clock is valid.</summary>
    RealTime,

    /// <summary>Scaled frame time.</summary>
    UpdateTimeIngorePause,

    /// <summary>Scaled frame time; frames in which the game or the level is paused do not count.</summary>
    UpdateTimeConsiderPause,
}
