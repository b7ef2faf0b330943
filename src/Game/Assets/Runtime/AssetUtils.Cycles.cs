using System.Collections;

namespace Game.Assets;

// The walks of the asset runtime.
public static partial class AssetUtils
{
    /// <summary>Takes the next step of each sequence, and drops those that have ended or failed.</summary>
    public static void UpdateCoroutine(LinkedList<IEnumerator> sequences)
    {
        for (var node = sequences.First; node != null;)
        {
            var next = node.Next;
            if (!TryStep(node.Value))
            {
                sequences.Remove(node);
            }

            node = next;
        }
    }

    /// <summary>
    /// Applies an action to an operation and to all that it depends on, once for each way that leads there: counts that were raised like
    /// this are lowered like this.
    /// </summary>
    public static void ExecudeScrupleCycle(AssetOperation root, Action<AssetOperation> action)
    {
        var waiting = new Queue<AssetOperation>([root]);
        HashSet<(string Parent, string Child)> followed = [];
        while (waiting.TryDequeue(out var operation))
        {
            action(operation);
            foreach (var needed in operation.dependences.Where(needed => followed.Add((operation.path, needed.path))))
            {
                waiting.Enqueue(needed);
            }
        }
    }

    private static bool TryStep(IEnumerator sequence)
    {
        try
        {
            return sequence.MoveNext();
        }
        catch (Exception e)
        {
            Log.Exception(e, sequence.GetType().FullName);
            return false;
        }
    }
}
