namespace Game.Rewards;

/// <summary>The reward service of every feature: rolls a drop id, grants the rewards and returns them for the caller to show.</summary>
public sealed class DropSystem : SingletonObject<DropSystem>
{
    // The replacements posted while the innermost Drop call grants; null outside one.
    private List<(DropResultItem Origin, DropResult Replacement)>? _replacements;

    public DropSystem() => MSG_DROP_ITEM_UPDATE.Listen(SingletonManager.GameScope, UpdateDropResult);

    /// <summary>The roller; features install the conditions they own here.</summary>
    public DropLogic Logic { get; } = new();

    /// <summary>The granter; features register the reward kinds they own here.</summary>
    public DropOutput Output { get; } = new();

    /// <summary>Every reward the drop can give this player, at its smallest amount, for previews.</summary>
    public DropResult GetPossibleDrop(int dropID)
    {
        var result = Find(dropID) is { } config ? Logic.DoPossibleDrop(config) : new DropResult();
        result.Items.ForEach(item => Output.TurnIfOwned(item));
        return result;
    }

    /// <summary>One roll, cut to what the wallet still takes. Nothing is granted.</summary>
    public DropResult GetDropResult(int dropID, CurrencyObtainPass pass = CurrencyObtainPass.Default)
    {
        var result = Find(dropID) is { } config ? Logic.Do(config) : new DropResult();
        foreach (var item in result.Items.Where(IsCountedCurrency))
        {
            item.Count = Math.Min(item.Count, CoinProxy.GetInstance().GetCouldAddLimitCoin(item.ID, item.Count, pass));
        }

        return result;
    }

    /// <summary>Rolls and grants.</summary>
    public DropResult Drop(int dropID, CurrencyObtainPass pass, DropFlag source = DropFlag.Default)
    {
        DropResult result;
        var outer = _replacements;
        var replacements = _replacements = [];
        try
        {
            result = DropByResult(GetDropResult(dropID, pass), pass, source);
        }
        finally
        {
            _replacements = outer;
        }

        result.Items.RemoveAll(item => IsCountedCurrency(item) && item.Count == 0);
        foreach (var (origin, replacement) in replacements)
        {
            result.Items.Remove(origin);
            result.Items.AddRange(replacement.Items);
        }

        return result;
    }

    public DropResult DropItem(DropResultItem dropItem, CurrencyObtainPass pass, DropFlag source = DropFlag.Default) =>
        DropByResult([dropItem], pass, source);

    /// <summary>
    /// Grants rewards that were decided elsewhere, without the wallet's caps. Answers what has really been given, which is what to show;
    /// the rewards themselves stay as they are and can be granted again.
    /// </summary>
    public DropResult DropByResult(DropResult result, CurrencyObtainPass pass, DropFlag source = DropFlag.Default) =>
        DropByResult(result.Items, pass, source);

    public DropResult DropByResult(IReadOnlyList<DropResultItem> rewards, CurrencyObtainPass pass, DropFlag source = DropFlag.Default)
    {
        var items = rewards.Select(DropResultItem.Copy).ToList();

        // The prop store recomputes its bonuses at the last item it is given, which need not be the last of the list.
        var lastProp = items.LastOrDefault(item => item.Type == DropContentItemType.Item);
        for (var i = 0; i < items.Count; i++)
        {
            Output.ProcessDropResultItem(items[i], pass, source, isLastDropItem: i == items.Count - 1 || items[i] == lastProp);
        }

        return new DropResult { Items = items };
    }

    /// <summary>Has the running <see cref="Drop"/> return the contents of a key item in its place.</summary>
    public void UpdateDropResult(DropResultItem origin, DropResult updatedDropResult) => _replacements?.Add((origin, updatedDropResult));

    private static bool IsCountedCurrency(DropResultItem item) => item.Type == DropContentItemType.Currency && !item.IsOperationCount;

    private static DropItemConfig? Find(int dropID)
    {
        if (!DataCenter.DropConfigData.DropItems.TryGetValue(dropID, out var config))
        {
            DebugLog.Error($"错误的掉落id: {dropID}");
        }

        return config;
    }
}
