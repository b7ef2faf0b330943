/*
 * Steps its tasks together until all are done, then gathers their errors; progress counts whole
 * tasks, so with two of three done it is 20 of 30.
 */
using System.Collections;

namespace Game.Assets;

/// <summary>Steps its tasks side by side; it fails when any of them does.</summary>
public sealed class ParallelTaskGroup(params BaseTask[] tasks) : BaseTask(ProgressPerTask * tasks.Length), ITaskGroup
{
    private const int ProgressPerTask = 10;

    protected override IEnumerator OnExecude()
    {
        var running = Array.ConvertAll(tasks, task => task.Execude());
        int done;
        do
        {
            // Stepping a finished sequence does nothing, so quick tasks can stay in the array.
            Array.ForEach(running, steps => steps.MoveNext());
            done = tasks.Count(task => task.isDone);
            progress = ProgressPerTask * done;
            yield return null;
        }
        while (done < tasks.Length);

        isError = tasks.Any(task => task.isError);
        error += string.Concat(tasks.Select(task => task.error + "\n"));
    }
}
