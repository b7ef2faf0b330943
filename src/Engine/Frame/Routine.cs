/*
 * Runs enumerators as cooperative tasks on the thread that calls StepAll. Start runs the first
 * slice itself; after that StepAll gives a routine in Running at most one slice per frame. A slice
 * goes on through nested enumerators, kept on a stack, until one yields something else, and that
 * value is awaited before the next slice. Ending or stopping only sets IsDone; StepAll drops such
 * routines after its loop.
 */
using System.Collections;

namespace Engine;

/// <summary>A cooperative task that runs a slice in each frame on the main thread; see <see cref="Wait"/> for what it may yield.</summary>
public sealed class Routine : IWaitable, IDisposable
{
    private static readonly List<Routine> Running = [];

    private readonly Stack<IEnumerator> _calls = [];
    private readonly string _name;
    private object? _awaited;
    private long _lastFrame;

    private Routine(IEnumerator steps)
    {
        _calls.Push(steps);
        _name = steps.GetType().FullName ?? nameof(Routine);
    }

    public bool IsDone { get; private set; }

    /// <summary>
    /// Other values, null included, never hold a routine back, so it goes on in the next frame.
    /// </summary>
    private bool IsWaiting => _awaited is IWaitable { IsDone: false } or Task { IsCompleted: false };

    /// <summary>Runs the first slice at once and the others in later frames, until the steps or their owner end.</summary>
    public static Routine Start(IEnumerator steps, Scope? owner = null)
    {
        var routine = new Routine(steps);
        owner?.Add(routine);
        Running.Add(routine);
        routine.StepGuarded();
        return routine;
    }

    /// <summary>
    /// Interrupts nothing: a routine that stops itself still runs on to its next yield.
    /// </summary>
    public void Stop() => IsDone = true;

    void IDisposable.Dispose() => Stop();

    internal static void StepAll()
    {
        // A step may start routines and so lengthen the list; they have had their slice and are
        // skipped by their frame number.
        for (var i = 0; i < Running.Count; i++)
        {
            if (Running[i]._lastFrame != Time.FrameCount)
            {
                Running[i].StepGuarded();
            }
        }

        Running.RemoveAll(static routine => routine.IsDone);
    }

    internal static void Reset()
    {
        Running.ForEach(static routine => routine.Stop());
        Running.Clear();
    }

    private void StepGuarded()
    {
        _lastFrame = Time.FrameCount;
        if (!Guard.Run(static routine => routine.Step(), this, _name))
        {
            Stop();
        }
    }

    private void Step()
    {
        if (IsDone || IsWaiting)
        {
            return;
        }

        while (!IsDone)
        {
            var steps = _calls.Peek();
            if (!steps.MoveNext())
            {
                // The caller of a finished enumerator resumes within the same slice.
                _calls.Pop();
                IsDone |= _calls.Count == 0;
            }
            else if (steps.Current is IEnumerator nested)
            {
                _calls.Push(nested);
            }
            else
            {
                _awaited = steps.Current;
                return;
            }
        }
    }
}
