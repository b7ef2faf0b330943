using System.Collections;

namespace Game.Assets;

/// <summary>Runs its tasks one after the other. A failed task is logged; the group itself never counts as failed.</summary>
public sealed class SquenceTaskGroup(bool stopWhenError, params BaseTask[] tasks)
    : BaseTask(tasks.Sum(task => task.totalProgress)), ITaskGroup
{
    protected override IEnumerator OnExecude()
    {
        progress = 0;
        float finished = 0;
        foreach (var task in tasks)
        {
            for (var steps = task.Execude(); steps.MoveNext();)
            {
                progress = finished + task.progress;
                yield return null;
            }

            finished += task.totalProgress;
            if (task.isError)
            {
                AssetLogger.LogErrorFormat("Error When Excude Task {0}, log : {1}", task.GetType().Name, task.error);
                if (stopWhenError)
                {
                    yield break;
                }
            }
        }

        progress = totalProgress;
    }
}
