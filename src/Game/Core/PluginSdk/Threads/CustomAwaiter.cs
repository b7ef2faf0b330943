using System.Collections;
using System.Runtime.CompilerServices;

namespace VURUD.Util;

/// <summary>Continues on the main thread in the frame in which an operation is found to have ended, and gives the operation back.</summary>
public readonly struct CustomAwaiter<T>(T operation) : INotifyCompletion
    where T : IWaitable
{
    public bool IsCompleted => operation.IsDone;

    public T GetResult() => operation;

    public void OnCompleted(Action continuation) => Routine.Start(Continue(operation, continuation));

    private static IEnumerator Continue(T operation, Action continuation)
    {
        yield return operation;
        continuation();
    }
}
