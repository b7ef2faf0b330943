using System.Collections;

namespace Game.Assets;

/// <summary>Holds the outcome of a stepped routine, which receives it as its first argument and starts with the first step.</summary>
public sealed class TaskHelper<T>
{
    private TaskHelper(Func<TaskHelper<T>, IEnumerator> routine) => Enumerator = routine(this);

    public IEnumerator Enumerator { get; }

    public bool Succeed { get; set; }

    public float Progress { get; set; }

    public T? Result { get; set; }

    public static TaskHelper<T> Run(Func<TaskHelper<T>, IEnumerator> routine) => new(routine);

    public static TaskHelper<T> Run<TA>(Func<TaskHelper<T>, TA, IEnumerator> routine, TA a) => new(helper => routine(helper, a));

    public static TaskHelper<T> Run<TA, TB>(Func<TaskHelper<T>, TA, TB, IEnumerator> routine, TA a, TB b) =>
        new(helper => routine(helper, a, b));

    /// <summary>False once the routine has ended; the outcome is then final.</summary>
    public bool MoveNext() => Enumerator.MoveNext();
}
