using System.Collections;

namespace Game.Assets;

/// <summary>Checks the downloadable files again and again, until a check succeeds.</summary>
public sealed class HotfixTaskGroup : BaseTask, ITaskGroup
{
    protected override IEnumerator OnExecude()
    {
        CheckHotfixTask check;
        do
        {
            check = new CheckHotfixTask();
            for (var steps = check.Execude(); steps.MoveNext();)
            {
                progress = check.normalProgress;
                yield return null;
            }

            for (var resume = Time.RealTime + TaskOperation.PauseBetweenPasses; check.isError && Time.RealTime < resume;)
            {
                yield return null;
            }
        }
        while (check.isError);

        progress = totalProgress;
    }
}
