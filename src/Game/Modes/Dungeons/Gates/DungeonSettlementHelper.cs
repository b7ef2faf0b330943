using static GameConstants;

/// <summary>Closes out a run of a dungeon. Only a win or a sweep costs a key; an assault has paid at its start.</summary>
public static class DungeonSettlementHelper
{
    private const CurrencyObtainPass Reason = CurrencyObtainPass.副本;

    private static UIManager Views => UIManager.GetInstance();

    private static RocketInstanceAwardCalculate Tracker => RocketInstanceAwardCalculate.GetInstance();

    /// <summary>Settles a run, and goes back to the choice of a level: the one above a new best, or else the one played.</summary>
    public static void SettleAndOffer(LevelTableData level, DungeonSettlementResult result, bool isQuicklyFarm = false)
    {
        var type = Rows<DungeonType>.Get(level.levelType);
        var played = DungeonLevel.Find(level.levelID)?.Number ?? AssaultDungeonProxy.GetInstance().GetCurrenLevel();
        var before = DungeonProxy.GetInstance().GetMaxCompletedLevel(type.ID);
        SettlementResult(level, result, isQuicklyFarm);
        var hasRisen = DungeonProxy.GetInstance().GetMaxCompletedLevel(type.ID) != before;
        Views.Open<UIDungeonChooseView>(new UIDungeonChooseModel(type.ID, hasRisen ? type.LevelToChallenge : played));
    }

    public static void SettlementResult(LevelTableData level, DungeonSettlementResult result, bool isQuicklyFarm)
    {
        var isWon = result == DungeonSettlementResult.Successed;
        RTSRingItemData? ring = null;
        switch (level.levelType)
        {
            case LEVEL_TYPE_DIAMOND or LEVEL_TYPE_GOLDCOIN or LEVEL_TYPE_FORK:
                if (isWon && DungeonLevel.Find(level.levelID) is { } cleared)
                {
                    PayClearReward(cleared);
                }

                break;
            case LEVEL_TYPE_ROKECT:
                if (isWon)
                {
                    PayRocketBoxes(level, isQuicklyFarm);
                }

                Tracker.Reset();
                break;
            case LEVEL_TYPE_ASSAULTSLIME:
                ring = RingProxy.GetInstance().GetRingItemData(UIAssaultDungeonHelper.FinalSettlement(result));
                break;
            default:
                return;
        }

        BIEventHelper.SendCopy(level, result, isQuicklyFarm, ring);
    }

    public static OperationData RocketRecord(int levelID) => LevelRecordProxy.GetInstance().GetLevelRecord(levelID) is { } run
        ? OperationData.ReadRTSOperationData(run.Record)
        : OperationData.Zero;

    // Granted before it is shown, so that a game closed over the notice has lost nothing.
    private static void PayClearReward(DungeonLevel level)
    {
        Rows<DungeonType>.Get(level.GroupID).UseKey();
        DungeonProxy.GetInstance().Completed(level.GroupID, level.Number);
        var reward = new DropResultItem(DropContentItemType.Currency, level.RewardType, level.Reward);
        CoinProxy.GetInstance().Gain(level.RewardType, level.Reward, Reason);
        UIDungeonView.Show(level.GroupID);
        var granted = new DropResult([reward, .. ActivityCopyPartyProxy.GetInstance().DropFor(level.GroupID).Items]);
        UICommonTools.ShowRewards(granted);
    }

    private static void PayRocketBoxes(LevelTableData level, bool isSweep)
    {
        Rows<DungeonType>.Get(LEVEL_TYPE_ROKECT).UseKey();
        var damage = isSweep ? RocketRecord(level.levelID) : Tracker.totleDamage;

        // Worked out afresh: the tracker's boxes trail the damage, and between fights it may hold another mode's stages.
        var stages = RocketInstanceAwardData.Load(LEVEL_TYPE_ROKECT);
        List<int> reached = [];
        var boxes = stages.Mate(damage, reached).Boxes;
        if (!isSweep)
        {
            LevelRecordProxy.GetInstance().SetLevelRecord(level.levelID, boxes, damage);
        }

        var items = OpenBoxes([.. reached.Select(id => stages.GetTableData(id)!)])
            .Concat(ActivityCopyPartyProxy.GetInstance().DropFor(LEVEL_TYPE_ROKECT).Items);
        var awards = items.GroupBy(item => item.ID).ToDictionary(same => same.Key, same => same.Sum(item => item.Count));
        UIDungeonView.Show(LEVEL_TYPE_ROKECT);
        Views.Open<UIRocketInstanceAwardDispalyView>(new UIRocketInstanceAwardDispalyModel(damage, awards) { ignorePopupQueue = isSweep });
    }

    private static List<DropResultItem> OpenBoxes(List<RocketInstanceAwardTableData> stages)
    {
        var drops = stages.SelectMany(stage => Enumerable.Repeat(stage.dropID, stage.count)).ToList();
        List<DropResultItem> items = [];
        foreach (var (index, dropID) in drops.Index())
        {
            var flag = index == drops.Count - 1 ? DropFlag.DropPropsList_END : DropFlag.DropPropsList_Common;
            items.AddRange(DropSystem.GetInstance().Drop(dropID, Reason, flag).Items);
        }

        long traitPoints = stages.Sum(stage => stage.traitPoint);
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_PECULIARITY, traitPoints, Reason);
        return [.. items, new(DropContentItemType.Currency, CURRENCY_TYPE_PECULIARITY, traitPoints)];
    }
}
