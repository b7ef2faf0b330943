using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>A heap of idle rewards: gold, trait points, and counts of props and other currencies.</summary>
public sealed class IdlePot(OperationData gold, long peculiarity, IEnumerable<KeyValuePair<int, int>> props)
{
    private readonly Dictionary<int, int> _props = new(props);

    public IdlePot()
        : this(OperationData.Zero, 0, [])
    {
    }

    public OperationData Gold { get; set; } = gold;

    public long Peculiarity { get; set; } = peculiarity;

    public IReadOnlyDictionary<int, int> Props => _props;

    /// <summary>Ignores counts below 1, and stops at the largest count that can be saved.</summary>
    public void AddPropAward(int propID, long propCount)
    {
        if (propCount > 0)
        {
            _props[propID] = int.CreateSaturating(_props.GetValueOrDefault(propID) + Math.Min(propCount, int.MaxValue));
        }
    }

    /// <summary>Everything but the gold, by ascending id.</summary>
    public List<DropResultItem> Things()
    {
        var things = _props.Select(entry => DropResultItem.OfID(entry.Key, entry.Value)).ToList();
        if (Peculiarity > 0)
        {
            things.Add(DropResultItem.OfID(CURRENCY_TYPE_PECULIARITY, Peculiarity));
        }

        return [.. things.OrderBy(thing => thing.ID)];
    }
}
