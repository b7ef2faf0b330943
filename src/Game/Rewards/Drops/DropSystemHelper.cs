namespace Game.Rewards;

/// <summary>Rolls, grants and merges several drops at once.</summary>
public static class DropSystemHelper
{
    public static DropResult GetGroupResult(IEnumerable<int> dropIDs) =>
        new(dropIDs.SelectMany(id => DropSystem.GetInstance().GetDropResult(id).Items));

    public static DropResult DropGroup(IEnumerable<int> dropIDs, CurrencyObtainPass pass, DropFlag source = DropFlag.Default) =>
        new(dropIDs.SelectMany(id => DropSystem.GetInstance().Drop(id, pass, source).Items));

    /// <summary>Adds a currency or a prop that is named by its id alone.</summary>
    public static void GrantByID(int id, int count, CurrencyObtainPass pass)
    {
        if (CurrencyHelper.IsCurrency(id))
        {
            CoinProxy.GetInstance().Gain(id, count, pass);
        }
        else
        {
            SystemsManager.GetInstance().PropGrowthSystem.AddProp(id, count);
        }
    }

    public static DropResult MergeDropResult(params DropResult[] results) =>
        CreateResultByMergeSimilarItems(new DropResult(results.SelectMany(result => result.Items)));

    /// <summary>Sums the items of one kind and id. The given result is left as it is.</summary>
    public static DropResult CreateResultByMergeSimilarItems(DropResult result)
    {
        var merged = new DropResult();
        foreach (var item in result.Items)
        {
            var same = merged.Items.Find(other => other.Type == item.Type && other.ID == item.ID);
            if (same == null)
            {
                merged.Items.Add(DropResultItem.Copy(item));
                continue;
            }

            same.OperationCount += item.OperationCount;
            same.Count += item.Count;
        }

        return merged;
    }
}
