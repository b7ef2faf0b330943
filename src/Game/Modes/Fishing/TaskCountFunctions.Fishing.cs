/*
 * Maps fishing task types to counters that listen to game messages. A counter takes an owner and a
 * task type, subscribes for that owner, and adds to the task's count when its message comes. Some
 * entries count each message alike, and others file an amount under a key such as a fish group, a
 * length or a pond.
 */
using Game.Modes.Fishing;
using static Game.Meta.TaskTypeEnum;

namespace Game.Meta;

public static partial class TaskCountFunctions
{
    /// <summary>
    /// Using this bait adds 0 to the task for non-default bait; another bait adds the amount used.
    /// </summary>
    private const int DefaultBait = 1160311;

    private static readonly Dictionary<TaskTypeEnum, Counter> FishingCounters = new()
    {
        [TheTimesOfRefreshOrResetFishingOrderTask] = Each(MSG_TASK_FISH_DAILY_ORDER_TASK_REFRESH_ONE_TASK),
        [TheNumOfCompleteFishDailyOrderTask] = Each(MSG_TASK_FISH_DAILY_ORDER_TASK_COMPLETE),
        [TheNumOfCompleteFishingOrderTaskStars] =
            Sum(MSG_TASK_FISH_DAILY_ORDER_TASK_COMPLETE, id => FishDailyTaskSystem.Find(id)?.taskStarCount_quality ?? 0),
        [TheNumOfSubmitSpecifiedTypeFish] = SumUnder(MSG_FISH_TASK_SUBMIT_TYPE),
        [TheNumOfSubmitSpecifiedIDFish] = SumUnder(MSG_FISH_TASK_SUBMIT_ID),
        [TheNumOfObtainedSpecifiedIDCoinBySellFish] = (owner, type) =>
            MSG_FISHING_SELL_ITEM.Listen(owner, (_, currency, amount) => CountUnder(type, currency, amount)),
        [TimesOfUseSpecifiedIDFishBait] = SumUnder(MSG_FISH_BAIT_CONSUME),
        [TheNumOfConsumeNonDefaultFishBait] = Sum(MSG_FISH_BAIT_CONSUME, (bait, count) => bait == DefaultBait ? 0 : count),

        [TheNumOfCatchAnyFish] = (owner, type) => MSG_FISHING_GET_ITEM.Listen(owner, (_, _, _, _) => Count(type)),
        [TheNumOfCatchSpecifiedTypeFish] = Caught((fish, _, _) => (int)fish.Group),
        [TheNumOfCatchSpecifiedQualityOrGreaterFish] = Caught((fish, _, _) => fish.Quality),
        [TheNumOfCatchSpecifiedLengthOrGreaterFish] = Caught((_, length, _) => (int)length),
        [TheNumOfCatchFishInSpecialFishPond] = Caught((_, _, pond) => pond),
    };

    /// <summary>
    /// A catch adds 1 under the key picked from the fish's row, length or pond. A length is cut to
    /// a whole number, so 35.8 counts under 35. Comparing with a wanted minimum is not done here.
    /// </summary>
    private static Counter Caught(Func<FishingItemTableData, float, int, int> key) => (owner, type) =>
        MSG_FISHING_GET_ITEM.Listen(owner, (id, length, _, pond) => CountUnder(type, key(FishingItemTableData.Get(id), length, pond), 1));
}
