using VURUD.Util;

namespace Game.Save;

/// <summary>Runs actions on pool threads, with a bounded number of workers; one worker keeps their order.</summary>
public sealed class TaskQueue(int concurrentCount)
{
    private const int DefaultConcurrentCount = 8;
    private const string GlobalSerialQueueTag = "Global_Serial_Queue";
    private const string GlobalConcurrentQueueTag = "Global_Concurrent_Queue";

    private static readonly Dictionary<string, TaskQueue> GlobalQueues = [];

    private readonly LimitedTaskExecutor _limitedTaskExecutor = new(concurrentCount < 0 ? 1 : concurrentCount);

    public static TaskQueue GlobalSerialQueue => CreateGlobalQueue(GlobalSerialQueueTag, 1);

    public static TaskQueue GlobalConcurrentQueue => CreateGlobalQueue(GlobalConcurrentQueueTag, DefaultConcurrentCount);

    /// <summary>The one queue of the process with that tag.</summary>
    public static TaskQueue CreateGlobalQueue(string tag, int concurrentCount)
    {
        if (string.IsNullOrEmpty(tag))
        {
            throw new ArgumentNullException(nameof(tag));
        }

        lock (GlobalQueues)
        {
            if (!GlobalQueues.TryGetValue(tag, out var queue))
            {
                GlobalQueues[tag] = queue = new TaskQueue(concurrentCount);
            }

            return queue;
        }
    }

    public static TaskQueue CreateSerialQueue() => new(1);

    /// <summary>Runs an action on the main thread, after a delay in seconds.</summary>
    public static void RunOnMainThread(Action action, float delay = 0) => LoomUtil.QueueOnMainThread(action, delay);

    public void RunAsync(Action action) => _limitedTaskExecutor.QueueAction(action);
}
