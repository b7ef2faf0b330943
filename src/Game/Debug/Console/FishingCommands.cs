/*
 * Gives testers fish, unlocks ponds and order tasks, and reports or overrides the fishing
 * attributes. Fish are built as CaughtFish from a table ID and a length, then handed to the boat,
 * the aquarium or the restaurant store. Both restaurant commands go through
 * AddFishes2RestaurantStore, which checks the ID and picks a length within the row's range.
 * Numbers in the reports pass through Text, so they look the same under any culture.
 */
using System.Globalization;
using Game.Modes.Fishing;
using static Game.Debug.CommandType;

namespace Game.Debug;

// The boat, the ponds, the orders and the restaurant.
internal static class FishingCommands
{
    private const float UsualLength = 10;

    /// <summary>
    /// What the rate report prints for a group. Key is null where no attribute belongs to the
    /// group, and the report then prints an empty line in place of the trait.
    /// </summary>
    private static readonly Dictionary<FishingGroup, (string Name, string Trait, FishingAttribute? Key)> Groups = new()
    {
        [FishingGroup.SmallFish] = ("小型鱼", "猎手", FishingAttribute.SMALL_FISH_HUNTER),
        [FishingGroup.MidFish] = ("中型鱼", "猎手", FishingAttribute.MID_FISH_HUNTER),
        [FishingGroup.BigFish] = ("大型鱼", "猎手", FishingAttribute.BIG_FISH_HUNTER),
        [FishingGroup.AquaticOrganisms] = ("水中生物", "生物学家", FishingAttribute.BIOLOGIST),
        [FishingGroup.MiscellaneousItem] = ("杂物", "", null),
        [FishingGroup.Garbage] = ("垃圾", "", null),
        [FishingGroup.SailingLog] = ("日志", "幸运", FishingAttribute.LUCK),
    };

    /// <summary>
    /// The fallback for parameters that cannot be read: the first row of the fish table, which
    /// therefore must not be empty.
    /// </summary>
    private static CaughtFish UsualFish => new(Rows<FishingItemTableData>.All[0].ID, UsualLength);

    [Runs(钓鱼到渔船)]
    private static void FishToBoat(CommandRun run)
    {
        var id = run.TryInt(0);
        // The number of words decides their meaning. "7 30" adds one fish 7 of length 30, while "7
        // 30 5" adds five of the usual length. With two words and an unreadable length, the whole
        // fish falls back to UsualFish.
        var length = run.Count == 2 ? run.TryDecimal(1) : UsualLength;
        var fish = id != null && length != null ? new CaughtFish(id.Value, length.Value) : UsualFish;
        var count = run.Count == 3 && id != null ? run.TryInt(2) ?? 1 : 1;
        // The lookup in the condition keeps an ID without a table row from being added; a count of
        // zero or less adds nothing.
        for (var i = 0; i < count && Rows<FishingItemTableData>.Find(fish.Id) != null; i++)
        {
            FishProxy.GetInstance().AddFish(fish);
        }
    }

    [Runs(解锁钓鱼每日订单任务)]
    private static void UnlockFishDailyOrderTask(CommandRun run)
    {
        // A missing or negative number selects all orders of the daily fish module. Any other
        // number is passed on as it is, without a look at the table.
        var wanted = run.IntOr(0, -1);
        var all = TaskSystem.GetInstance().data.Of(FishDailyTaskSystem.Module).Select(order => order.taskID);
        foreach (var id in wanted < 0 ? all : [wanted])
        {
            FishDailyTaskProxy.GetInstance().UnlockTask(id);
        }
    }

    [Runs(解锁渔场)]
    private static void UnlockFishPond(CommandRun run)
    {
        var wanted = run.IntOr(0, -1);
        var ponds = FishPondProxy.GetInstance();
        // A missing or negative number selects all ponds, and an unknown ID selects none.
        foreach (var pond in DataCenter.FishingLevelsConfigData.Data.Values.Where(pond => wanted < 0 || pond.ID == wanted))
        {
            if (!ponds.IsUnlocked(pond.ID))
            {
                ponds.UnlockFishPond(pond);
            }
        }

        // Runs once after the loop, even when no pond was newly unlocked.
        FishPondSystem.ActiveUnlockPondTask();
    }

    [Runs(钓鱼属性)]
    private static void ShowFishingAttribute(CommandRun run)
    {
        run.PrintLine("钓鱼属性");
        foreach (var key in Enum.GetValues<FishingAttribute>())
        {
            run.PrintLine($"\n属性ID：{(int)key}\n初始值：{Of(FishingAttributeSystem.Init)}\n道具系统值：{Of(FishingAttributeSystem.Tackle)}\n"
                + $"鱼饵系统原始值：{Of(FishingAttributeSystem.Bait)}\n");

            // Captures the key of the current pass, so one line can read the same attribute from
            // three systems.
            string Of(FishingAttributeSystem system) => Text(FishingAttributeManager.GetValueBySystem(system, key));
        }
    }

    [Runs(钓鱼关卡概率)]
    private static void ShowFishingLevelRate(CommandRun run)
    {
        run.PrintLine("当前钓鱼关卡概率");
        foreach (var (group, (name, trait, key)) in Groups)
        {
            run.PrintLine($"\nGroupID：{(int)group}\n名称：{name}");
            run.PrintLine(key is { } attribute ? $"{trait}：{Text(FishingAttributeManager.GetValue(attribute))}\n" : "");
        }
    }

    /// <summary>
    /// Both words are parsed before the entry is written, so a bad value leaves the old one in
    /// place. The cast accepts any integer, whether or not the enum names it.
    /// </summary>
    [Runs(钓鱼修改初始属性)]
    private static void ModifyFishingAttribute(CommandRun run) =>
        FisheryProxy.GetInstance().TestedInitialValues[(FishingAttribute)run.Int(0)] = run.Decimal(1);

    [Runs(放入水族箱)]
    private static void PutIntoAquarium(CommandRun run) => UIManager.GetInstance().Open<UIFishbowlDetailView>(
        new UIFishbowlModel(RTSFishData.Of(new CaughtFish(run.Int(0), UsualLength))));

    [Runs(钓鱼_向餐厅仓库加鱼)]
    private static void AddFishToRestaurant(CommandRun run) => AddFishes2RestaurantStore(run.Int(0), run.Decimal(1), run.IntOr(2, 1));

    [Runs(钓鱼_向餐厅仓库加鱼_批量)]
    private static void AddAllFishToRestaurant(CommandRun run)
    {
        foreach (var item in Rows<FishingItemTableData>.All)
        {
            // A length of -1 asks for a random length, drawn separately for each row.
            AddFishes2RestaurantStore(item.ID, -1, run.IntOr(0, 1));
        }
    }

    private static void AddFishes2RestaurantStore(int fishID, float length, int number)
    {
        // Unknown fish and groups that the bag does not hold are dropped silently. That lets the
        // batch command walk the whole table without filtering it first.
        if (Rows<FishingItemTableData>.Find(fishID) is not { } item || !FishingConstant.FishingBagGroups.Contains(item.Group))
        {
            return;
        }

        // For a row from 5 to 20, a typed 50 becomes 20 and a typed 2 becomes 5; zero or less
        // draws at random. The draw happens before the loop, so all copies of one call share a
        // length.
        var fits = length > 0 ? Math.Clamp(length, item.Shortest, item.Longest) : Rng.Range(item.Shortest, item.Longest);
        for (var i = 0; i < number; i++)
        {
            FishRestaurantProxy.GetInstance().Push2Store(new CaughtFish(fishID, fits));
        }
    }

    private static string Text(float value) => value.ToString(CultureInfo.InvariantCulture);
}
