namespace Game.Meta;

/// <summary>
/// The roulette of an event: items with weights, caps and pity timers, and rewards for the number of spins.
/// An event derives from it with its three tables, its currency and its record, and shows it on a <see cref="PityRouletteBoard"/>.
/// </summary>
public abstract class PityRoulette(string itemTable, string awardTable, string groupTable, int currency, CurrencyObtainPass pass)
{
    public const int Nothing = -1;

    public int Currency => currency;

    public abstract IPityRouletteRecord Record { get; }

    /// <summary>The items of the player's group, which is chosen by the main level once in each event.</summary>
    public RouletteData[] Items => [.. RowsOf(itemTable, SpinGroupID).Select(row => new RouletteData(row))];

    public SpinTimeReward[] ProgressAwards => [.. RowsOf(awardTable, ProgressAwardGroupID).Select(row => new SpinTimeReward(row))];

    public RouletteData? OnlyOne => Items.LastOrDefault(item => item.reward_mark == RouletteData.Jackpot);

    protected virtual CurrencyObtainPass PrizePass => pass;

    private int SpinGroupID => Record.SpinGroupID != 0 ? Record.SpinGroupID : Record.SpinGroupID = ChooseGroup("SpinGroupId");

    private int ProgressAwardGroupID =>
        Record.ProgressAwardGroupID != 0 ? Record.ProgressAwardGroupID : Record.ProgressAwardGroupID = ChooseGroup("SpinTimeGroupId");

    public virtual int ConsumeOfTurn(int times) => times;

    /// <summary>The drop that an item really grants, which for some follows the player's wish.</summary>
    public abstract int DropOf(RouletteData item);

    public abstract int DropOf(SpinTimeReward award);

    /// <summary>What else a press of the spin button grants; empty for nothing.</summary>
    public virtual string ExtraOf(int spins) => "";

    public RTSMonsterStompRouletteItemData GetRouletteItemData(RouletteData item)
    {
        if (!Record.ItemDatas.TryGetValue(item.id, out var state))
        {
            Record.ItemDatas[item.id] = state = new() { Id = item.id, DrawTimesLeftOfTriggerFloors = item.floorsNumber };
        }

        return state;
    }

    public bool IsExhausted(RouletteData item) => item.potNumber >= 1 && GetRouletteItemData(item).DrawTimes >= item.potNumber;

    /// <summary>Pays for the spins and grants what they win; null when the player is short.</summary>
    /// <param name="spins">How many there are in this press.</param>
    /// <param name="from">Where on the canvas whatever else they grant comes from.</param>
    public (List<int> ItemIDs, DropResult Rewards)? Turn(int spins, Vector2 from = default)
    {
        if (!CoinProxy.GetInstance().CanAfford(currency, ConsumeOfTurn(spins)))
        {
            return null;
        }

        var (items, won, rewards) = (Items, LotteryDraw(spins), new DropResult());
        Pay(won, from);
        foreach (var id in won)
        {
            var prize = Array.Find(items, item => item.id == id);
            rewards.Items.AddRange(prize == null ? [] : DropSystem.GetInstance().Drop(DropOf(prize), PrizePass).Items);
        }

        OnTurned(spins);
        foreach (var (index, id) in won.Index())
        {
            OnSpun(id, Record.TurnTimes + index - spins + 1);
        }

        return (won, rewards);
    }

    /// <summary>The items that so many spins in a row win, each with what the one before it has left.</summary>
    public List<int> LotteryDraw(int drawTimes)
    {
        var (items, won) = (Items, new List<int>());
        while (won.Count < drawTimes)
        {
            won.Add(LotteryDraw_single(items));
        }

        return won;
    }

    public bool IsCollected(SpinTimeReward award) => Record.AlreadyCollectedProgressAwardIDs.Contains(award.ID);

    public bool CanCollect(SpinTimeReward award) => Record.TurnTimes >= award.times && !IsCollected(award);

    public DropResult? Collect(SpinTimeReward award)
    {
        if (!CanCollect(award))
        {
            return null;
        }

        Record.AlreadyCollectedProgressAwardIDs.Add(award.ID);
        return DropSystem.GetInstance().Drop(DropOf(award), PrizePass);
    }

    /// <summary>The drop of a wished common item, or the given one while nothing is wished.</summary>
    protected static int WishedDrop(int wishID, int ownDropID) =>
        wishID == 0 ? ownDropID : Rows<CommonItemData>.Find(wishID)?.Reward ?? 0;

    /// <summary>Runs after each spin, for the event's analytics.</summary>
    protected abstract void OnSpun(int itemID, int spinNumber);

    /// <summary>Pays for the spins of one press, once they are drawn and before their prizes are granted.</summary>
    protected virtual void Pay(List<int> won, Vector2 from) =>
        CoinProxy.GetInstance().TrySpend(currency, ConsumeOfTurn(won.Count), pass);

    /// <summary>Runs once after all the prizes of one press.</summary>
    protected virtual void OnTurned(int spins)
    {
    }

    private static IEnumerable<TableDatas.RowHandle> RowsOf(string table, int group) =>
        TableDatas.GetRows(table).Where(row => row.Int("GroupId") == group);

    private int ChooseGroup(string column)
    {
        var (bands, level) = (TableDatas.GetRows(groupTable), LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
        return bands.Where(band => band.Int("LevelLimit") >= level).Concat(bands.Where(band => band.Int(column) >= 0))
            .Select(band => band.Int(column)).FirstOrDefault(Nothing);
    }

    private int LotteryDraw_single(RouletteData[] items)
    {
        var candidates = Array.FindAll(items, item => Record.TurnTimes >= item.unlockTurnNumber && !IsExhausted(item));
        var owed = candidates.Where(IsOwed).MinBy(item => item.triggerFloorsPriority >= 0 ? item.triggerFloorsPriority : int.MaxValue);
        var lucky = owed ?? candidates.ElementAtOrDefault(
            WeightedDraw.IndexAt(candidates, item => item.weight, Rng.Range(0, candidates.Sum(item => item.weight) + 1)));
        HandleFunc_AfterLotteryDraw(items, lucky);
        return lucky?.id ?? Nothing;
    }

    private bool IsOwed(RouletteData item) => GetRouletteItemData(item) is { DrawTimesLeftOfTriggerFloors: 1 } state
        && (item.triggerFloorsMaxTimes < 0 || state.TriggeredFloorsTimes < item.triggerFloorsMaxTimes);

    private void HandleFunc_AfterLotteryDraw(RouletteData[] items, RouletteData? lucky)
    {
        Record.TurnTimes++;
        foreach (var item in items)
        {
            var state = GetRouletteItemData(item);
            if (item == lucky)
            {
                state.DrawTimesLeftOfTriggerFloors = item.floorsNumber;
                state.TriggeredFloorsTimes++;
                state.DrawTimes++;
                state.UpTimes++;
            }
            else if (state.DrawTimesLeftOfTriggerFloors > 1)
            {
                state.DrawTimesLeftOfTriggerFloors--;
            }
        }
    }
}
