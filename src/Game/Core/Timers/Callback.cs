namespace Scheduler;

/// <summary>One firing of a timer. <paramref name="count"/> is the firings still to come, or -1 for an endless timer.</summary>
public delegate void Callback(object? userdata, int count);
