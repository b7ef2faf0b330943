using Game.Events.Activities;
using static Game.Config.GameConstants;

namespace Game.Modes.Dungeons;

/// <summary>Closes out a run of a dungeon. Only a win or a sweep costs a key; an assault has paid at its start.</summary>
public static class DungeonSettlementHelper
{
    private const CurrencyObtainPass Reason = CurrencyObtainPass.副本;

    private static UIManager Views => UIManager.GetInstance();

    private static RocketInstanceAwardCalculate Tracker => RocketInstanceAwardCalculate.GetInstance();

    /// <summary>
    /// Books a run at once, so that a game closed during the victory show has lost nothing. The answer shows what it has paid,
    /// and the choice of a level: the one above a new best, or else the one played.
    /// </summary>
    public static Action Settle(LevelTableData level, DungeonSettlementResult result)
    {
        var type = Rows<DungeonType>.Get(level.levelType);
        var played = DungeonLevel.Find(level)?.Number ?? AssaultDungeonProxy.GetInstance().GetCurrenLevel();
        var before = DungeonProxy.GetInstance().GetMaxCompletedLevel(type.ID);
        var showRewards = Book(level, result, isQuicklyFarm: false);
        var hasRisen = DungeonProxy.GetInstance().GetMaxCompletedLevel(type.ID) != before;
        return () =>
        {
            showRewards?.Invoke();
            Views.Open<UIDungeonChooseView>(new UIDungeonChooseModel(type.ID, hasRisen ? type.LevelToChallenge : played));
        };
    }

    public static void SettleAndOffer(LevelTableData level, DungeonSettlementResult result) => Settle(level, result)();

    /// <summary>Books a run and shows what it has paid. A level that no key leads to pays by itself; the wars' are only reported.</summary>
    public static void SettlementResult(LevelTableData level, DungeonSettlementResult result, bool isQuicklyFarm)
    {
        if (Rows<DungeonType>.Find(level.levelType) is { Show: true })
        {
            Book(level, result, isQuicklyFarm)?.Invoke();
        }
        else if (level.levelType is LEVEL_TYPE_DESTROYBUILDING or LEVEL_TYPE_BlocWar or LEVEL_TYPE_UnionBoss)
        {
            BIEventHelper.SendCopy(level, result, isQuicklyFarm);
        }
    }

    public static OperationData RocketRecord(int levelID) => LevelRecordProxy.GetInstance().GetLevelRecord(levelID) is { } run
        ? OperationData.ReadRTSOperationData(run.Record)
        : OperationData.Zero;

    /// <summary>Pays and shows the reward of a dungeon's first level, for a tester.</summary>
    public static void GM_Test(int levelType) => PayClearReward(DungeonLevel.Get(levelType, 1), isSweep: false)();

    public static void GM_TestRock(LevelTableData level) => PayRocketBoxes(level, isSweep: true)();

    private static Action? Book(LevelTableData level, DungeonSettlementResult result, bool isQuicklyFarm)
    {
        if (level.levelType == LEVEL_TYPE_ASSAULTSLIME)
        {
            var run = UIAssaultDungeonHelper.Settle(result);
            BIEventHelper.SendCopy(level, result, isQuicklyFarm, RingProxy.GetInstance().GetRingItemData(run.RingInstanceID));
            return () => UIAssaultDungeonHelper.ShowResult(run);
        }

        // One key pays once, whatever has been done with it since the fight began.
        var showRewards = result != DungeonSettlementResult.Successed || !Rows<DungeonType>.Get(level.levelType).UseKey() ? null
            : level.levelType == LEVEL_TYPE_ROKECT ? PayRocketBoxes(level, isQuicklyFarm)
            : PayClearReward(DungeonLevel.Find(level)!, isQuicklyFarm);
        BIEventHelper.SendCopy(level, result, isQuicklyFarm, null);
        return showRewards;
    }

    private static Action PayClearReward(DungeonLevel level, bool isSweep)
    {
        if (level.Number > DungeonProxy.GetInstance().GetMaxCompletedLevel(level.GroupID))
        {
            DungeonProxy.GetInstance().Completed(level.GroupID, level.Number);
        }

        var notice = new UIInfoRewardModel
        {
            TitleKey = "副本界面文字key09",
            ContentKey = "副本界面文字key10",
            BtnKey = "副本界面文字key06",
            TokenId = level.RewardType,
            TokenCount = level.Reward,
            Pass = Reason,
            DropResults = ActivityCopyPartyProxy.GetInstance().DropFor(level.GroupID),
            ignorePopupQueue = isSweep,
        };
        notice.Pay();
        return () =>
        {
            UIDungeonView.Show(level.GroupID);
            Views.Open<UIInfoRewardView>(notice);
        };
    }

    private static Action PayRocketBoxes(LevelTableData level, bool isSweep)
    {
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
        var model = new UIRocketInstanceAwardDispalyModel(damage, awards) { ignorePopupQueue = isSweep };
        return () =>
        {
            UIDungeonView.Show(LEVEL_TYPE_ROKECT);
            Views.Open<UIRocketInstanceAwardDispalyView>(model);
        };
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
