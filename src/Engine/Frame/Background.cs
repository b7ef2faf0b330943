namespace Engine;

/// <summary>
/// Work on other threads that the main thread polls; a headless host waits for it, so that simulated time never outruns it.
/// </summary>
public static class Background
{
    private static readonly List<Task> Pending = [];

    public static Task Run(Action work) => Track(Task.Run(work));

    public static Task<T> Run<T>(Func<T> work) => Track(Task.Run(work));

    public static TTask Track<TTask>(TTask task) where TTask : Task
    {
        lock (Pending)
        {
            Pending.RemoveAll(static pending => pending.IsCompleted);
            Pending.Add(task);
        }

        return task;
    }

    /// <summary>Blocks until all tracked work has ended, for shutting down and for hosts without a player; false if time ran out.</summary>
    public static bool WaitIdle(TimeSpan limit)
    {
        while (NextPending() is { } task)
        {
            if (Task.WaitAny([task], limit) >= 0)
            {
                continue;
            }

            lock (Pending)
            {
                Pending.Remove(task);
            }

            return false;
        }

        return true;
    }

    private static Task? NextPending()
    {
        lock (Pending)
        {
            return Pending.Find(static pending => !pending.IsCompleted);
        }
    }
}
