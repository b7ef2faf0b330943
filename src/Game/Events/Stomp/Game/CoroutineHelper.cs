using System.Collections;

namespace Game.Events.Stomp;

/// <summary>A stack of routines of which only the top one runs. Pushing one first sweeps away those that weigh as much or more.</summary>
public sealed class CoroutineHelper
{
    private readonly Stack<(IEnumerator Routine, int Weights)> _stack = [];

    public void Push(IEnumerator routine, int weights)
    {
        while (_stack.TryPeek(out var top) && top.Weights >= weights)
        {
            _stack.Pop();
        }

        _stack.Push((routine, weights));
    }

    public void PushWithClean(IEnumerator routine, int weights)
    {
        Clear();
        _stack.Push((routine, weights));
    }

    public void Clear() => _stack.Clear();

    /// <summary>Takes one step; a routine that has ended makes way for the one below from the next update on.</summary>
    public void Update()
    {
        if (_stack.TryPeek(out var top) && !top.Routine.MoveNext())
        {
            _stack.Pop();
        }
    }
}
