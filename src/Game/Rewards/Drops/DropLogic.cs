/*
 * Turns a drop's configuration into rewards. Do first chooses warehouses, then for each one picks
 * contents by weight among those whose condition holds, and last rolls an amount for each pick.
 * The steps pass their results through the three shared lists, so one instance cannot run two
 * rolls at once, and a condition must not call Do on it. DoPossibleDrop lists instead of rolling
 * and leaves those lists alone.
 */
namespace Game.Rewards;

/// <summary>Rolls a drop. Its working lists are reused, so a roll allocates only its result.</summary>
public sealed class DropLogic
{
    private readonly Dictionary<DropContentConditionType, Func<int, bool>> _conditions = new()
    {
        [DropContentConditionType.None] = static _ => true,
        [DropContentConditionType.HasRole] = static roleID => RoleProxy.GetInstance().IsOwnThisRole(roleID),
        [DropContentConditionType.Activity] = static _ => false,
    };

    private readonly List<DropWarehouseConfig> _warehouses = [];
    private readonly List<DropContentConfig> _candidates = [];
    private readonly List<DropContentConfig> _picks = [];

    /// <summary>Says when rewards under a condition that a feature knows of are to be had.</summary>
    public void Register(DropContentConditionType condition, Func<int, bool> holds) => _conditions[condition] = holds;

    public DropResult Do(DropItemConfig config)
    {
        ChooseWarehouses(config);
        var result = new DropResult();
        foreach (var warehouse in _warehouses)
        {
            PickContents(warehouse);
            foreach (var content in _picks)
            {
                // A None content is a blank: it carries weight and uses up a pick, but yields no
                // reward.
                if (content.ItemType != DropContentItemType.None)
                {
                    result.Items.Add(RollAmount(content));
                }
            }
        }

        return result;
    }

    /// <summary>Every reward the drop can give, each at its smallest amount.</summary>
    public DropResult DoPossibleDrop(DropItemConfig config) => new(
        from warehouse in config.Warehouses.Values.OrderBy(warehouse => warehouse.SortNumber)
        from content in warehouse.ContentDetails.Values.OrderBy(content => content.SortNumber)
        where IsValid(content) && content.ItemType != DropContentItemType.None
        select CreateItem(content, content.ItemCountMin, content.ItemCountNumberMin));

    /// <summary>
    /// Takes each Alone warehouse and at most one of the weighted ones. With weights 10, 30 and 60,
    /// a roll of 35 falls to 25 after the first and to -5 at the second, which is chosen; the third
    /// no longer competes, as the roll is not above 0.
    /// </summary>
    private void ChooseWarehouses(DropItemConfig config)
    {
        _warehouses.Clear();
        var total = 0;
        foreach (var warehouse in config.Warehouses.Values)
        {
            total += warehouse.Type == DropWarehouseType.Weight ? warehouse.Weight : 0;
        }

        // The upper bound is exclusive, so the roll runs from 1 to total. A total of 0 gives 0,
        // and then no weighted warehouse is taken.
        var roll = total > 0 ? Rng.Range(1, total + 1) : 0;
        foreach (var warehouse in config.Warehouses.Values)
        {
            var competes = warehouse.Type == DropWarehouseType.Weight && roll > 0;
            roll -= competes ? warehouse.Weight : 0;
            if (warehouse.Type == DropWarehouseType.Alone || (competes && roll <= 0))
            {
                _warehouses.Add(warehouse);
            }
        }

        _warehouses.Sort(static (a, b) => a.SortNumber.CompareTo(b.SortNumber));
    }

    /// <summary>
    /// Contents whose condition fails are left out before the weights are added up, so the others
    /// share their chance. Without repetition a picked content leaves both the list and the total,
    /// so asking for 3 out of 2 candidates ends with 2 picks.
    /// </summary>
    private void PickContents(DropWarehouseConfig warehouse)
    {
        _candidates.Clear();
        _picks.Clear();
        var total = 0;
        foreach (var content in warehouse.ContentDetails.Values)
        {
            if (IsValid(content))
            {
                _candidates.Add(content);
                total += content.Weight;
            }
        }

        var count = RollBetween(warehouse.ContentCountMin, warehouse.ContentCountMax);
        // The check on total also protects IndexAtWeight, which would run past the list if no
        // weight were left.
        while (_picks.Count < count && total > 0)
        {
            var index = IndexAtWeight(Rng.Range(1, total + 1));
            _picks.Add(_candidates[index]);
            if (!warehouse.IsContentRepeat)
            {
                total -= _candidates[index].Weight;
                _candidates.RemoveAt(index);
            }
        }

        _picks.Sort(static (a, b) => a.SortNumber.CompareTo(b.SortNumber));
    }

    /// <summary>
    /// Expects a roll from 1 to the sum of the candidates' weights. With weights 5, 3 and 2, a roll
    /// of 7 becomes 2 after the first and stops at index 1. A weight of 0 is always passed over.
    /// </summary>
    private int IndexAtWeight(int roll)
    {
        var index = 0;
        while (roll > _candidates[index].Weight)
        {
            roll -= _candidates[index++].Weight;
        }

        return index;
    }

    private bool IsValid(DropContentConfig content)
    {
        if (_conditions.TryGetValue(content.ConditionType, out var holds))
        {
            return holds(content.ConditionParameter);
        }

        // Reached for a condition number that is neither built in nor registered; the content is
        // then treated as not to be had.
        DebugLog.Error("无效的条件类型");
        return false;
    }

    /// <summary>
    /// Both ends can come up: 2 to 5 rolls 1 to 4 and adds 1. A max at or below min gives min.
    /// </summary>
    private static int RollBetween(int min, int max) => max > min ? Rng.Range(min - 1, max) + 1 : min;

    private static DropResultItem RollAmount(DropContentConfig content) => content.IsOperationData
        ? CreateItem(content, 0, Rng.Range(content.ItemCountNumberMin, content.ItemCountNumberMax))
        : CreateItem(content, RollBetween(content.ItemCountMin, content.ItemCountMax), 0);

    /// <summary>
    /// Only one of count and mantissa is used, depending on the content's kind, so callers may pass
    /// 0 for the other.
    /// </summary>
    private static DropResultItem CreateItem(DropContentConfig content, int count, float mantissa) => content.IsOperationData
        ? new DropResultItem(content.ItemType, content.ItemID, OperationData.Create(mantissa, content.ItemCountPower))
        : new DropResultItem(content.ItemType, content.ItemID, count);
}
