using System.Collections;

namespace Game.Assets;

/// <summary>The start-up hot update: one pass after another until the device's files agree with the content server.</summary>
public sealed class TaskOperation
{
    public const double PauseBetweenPasses = 0.5;

    /// <summary>The running pass, whose progress and sizes the loading screen shows.</summary>
    public HotfixProcessTask Pass { get; private set; } = new();

    public IEnumerator Start()
    {
        while (true)
        {
            for (var steps = Pass.Execude(); steps.MoveNext();)
            {
                yield return null;
            }

            if (!Pass.isError)
            {
                yield break;
            }

            for (var resume = Time.RealTime + PauseBetweenPasses; Time.RealTime < resume;)
            {
                yield return null;
            }

            Pass = new HotfixProcessTask();
        }
    }
}
