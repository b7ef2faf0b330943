using System.Collections;

namespace Game.Assets;

/// <summary>Loads what is to be there before the game begins; a second run finds nothing left to do.</summary>
public sealed class PreloadGroup : ITask
{
    private readonly Queue<ITask> _taskQueue = new([new PrefabTreeTask()]);

    public IEnumerator Execude()
    {
        while (_taskQueue.TryDequeue(out var task))
        {
            for (var steps = task.Execude(); steps.MoveNext();)
            {
                yield return null;
            }
        }
    }
}
