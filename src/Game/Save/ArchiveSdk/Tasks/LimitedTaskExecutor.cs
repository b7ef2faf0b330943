/*
 * Queues actions and drains them on background workers, which QueueAction starts on demand up to
 * the maximum. A worker takes actions until the queue is empty and then ends. The queue and the
 * worker count change only under the lock on _actions.
 */
namespace Game.Save;

/// <summary>Works off a list of actions by no more than so many workers at once. What fails is logged, and the next one runs.</summary>
public sealed class LimitedTaskExecutor
{
    private readonly Queue<Action> _actions = [];
    private readonly int _maxConcurrent;
    private int _threadsInRunning;

    public LimitedTaskExecutor(int maxConcurrent)
    {
        if (maxConcurrent < 1)
        {
            throw new ArgumentOutOfRangeException("max concurrent error");
        }

        _maxConcurrent = maxConcurrent;
    }

    public void QueueAction(Action action)
    {
        lock (_actions)
        {
            _actions.Enqueue(action);
            if (_threadsInRunning < _maxConcurrent)
            {
                // Counted before the worker starts, so that two quick calls cannot both take the
                // last free place.
                _threadsInRunning++;
                Background.Run(NotifyThreadWork);
            }
        }
    }

    private void NotifyThreadWork()
    {
        while (TakeNext() is { } action)
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                KwdArchiveLogger.LogError(error.ToString());
            }
        }
    }

    private Action? TakeNext()
    {
        lock (_actions)
        {
            if (_actions.TryDequeue(out var action))
            {
                return action;
            }

            // Signs off under the same lock that found the queue empty, so an action queued right
            // after sees the lower count and starts a new worker.
            _threadsInRunning--;
            return null;
        }
    }
}
