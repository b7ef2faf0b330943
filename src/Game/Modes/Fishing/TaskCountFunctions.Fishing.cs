using Game.Modes.Fishing;
using static Game.Meta.TaskTypeEnum;

namespace Game.Meta;

public static partial class TaskCountFunctions
{
    private const int DefaultBait = 1160311;

    private static void ListenToFishing(Scope owner)
    {
        MSG_FISH_TASK_SUBMIT_TYPE.Listen(owner, (fishType, count) => CountUnder(TheNumOfSubmitSpecifiedTypeFish, fishType, count));
        MSG_FISH_TASK_SUBMIT_ID.Listen(owner, (fishID, count) => CountUnder(TheNumOfSubmitSpecifiedIDFish, fishID, count));
        MSG_FISHING_SELL_ITEM.Listen(owner, (_, currency, amount) =>
            CountUnder(TheNumOfObtainedSpecifiedIDCoinBySellFish, currency, amount));
        MSG_TASK_FISH_DAILY_ORDER_TASK_COMPLETE.Listen(owner, id =>
            Count(TheNumOfCompleteFishingOrderTaskStars, FishDailyTaskSystem.Find(id)?.taskStarCount_quality ?? 0));
        MSG_FISHING_GET_ITEM.Listen(owner, (id, length, _, pondID) =>
        {
            var item = FishingItemTableData.Get(id);
            CountUnder(TheNumOfCatchSpecifiedTypeFish, (int)item.Group, 1);
            CountUnder(TheNumOfCatchSpecifiedQualityOrGreaterFish, item.Quality, 1);
            Count(TheNumOfCatchAnyFish);
            CountUnder(TheNumOfCatchSpecifiedLengthOrGreaterFish, (int)length, 1);
            CountUnder(TheNumOfCatchFishInSpecialFishPond, pondID, 1);
        });
        MSG_FISH_BAIT_CONSUME.Listen(owner, (bait, count) =>
        {
            CountUnder(TimesOfUseSpecifiedIDFishBait, bait, count);
            Count(bait != DefaultBait ? TheNumOfConsumeNonDefaultFishBait : null, count);
        });
    }
}
