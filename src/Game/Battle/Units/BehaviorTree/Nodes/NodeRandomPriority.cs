namespace BehaviorTree;

/// <summary>Tries its children until one does not fail, in an order weighted by their priorities.</summary>
public sealed class NodeRandomPriority() : NodeRandom(NODE_TYPE.RANDOM_PRIORITY, goOn: ResultType.Fail)
{
    protected override int GetRandom()
    {
        var remainder = Pool.GetRemainder();
        var total = 0;
        foreach (var child in remainder)
        {
            total += Children[child].Priority;
        }

        var draw = Rng.Range(0, total + 1);
        var position = 0;
        for (; position < remainder.Length - 1; position++)
        {
            draw -= Children[remainder[position]].Priority;
            if (draw <= 0)
            {
                break;
            }
        }

        return Pool.Remove(position);
    }
}
