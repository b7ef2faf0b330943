/*
 * Raises the fishing side for OwnEverything, which calls RaiseTackle and then RaiseFishes; the
 * catches pass through the restaurant's store on their way to the aquarium.
 */
using Game.Modes.Fishing;

namespace Game.Debug;

public static partial class FastForward
{
    private static void RaiseTackle()
    {
        AllTaskProxy.GetInstance().ExchangeTaskStorageData(TaskTypeEnum.TheNumOfCatchAnyFish, Pieces);
        foreach (var piece in TackleEntity.All)
        {
            while (piece.Upgrade() || piece.BreakThrough())
            {
            }
        }

        var ponds = FishPondProxy.GetInstance();
        // ToList finishes the search for locked ponds before the first unlocking changes what
        // IsUnlocked answers.
        DataCenter.FishingLevelsConfigData.Data.Values.Where(pond => !ponds.IsUnlocked(pond.ID)).ToList().ForEach(ponds.UnlockFishPond);
        foreach (var bait in Rows<FishBaitTableData>.All.Where(bait => !bait.IsDefault))
        {
            FishBaitProxy.GetInstance().AddFishBaitCount(bait.ID, Pieces);
        }
    }

    // Every kind was caught as a king, and the best of each are in the aquarium.
    private static void RaiseFishes()
    {
        var larder = FishRestaurantProxy.GetInstance();
        foreach (var item in Rows<FishingItemTableData>.All)
        {
            FishingIllustrationProxy.GetInstance().AddItem(item.ID);
            FishingItemRecordProxy.GetInstance().Data.TryNewRecord(item.ID, item.LengthMax, FishingConstant.FISHING_FISH_TAG_KING);
            // Things that are not fish still get their picture and record, but no place in the
            // store.
            if (item.IsFish)
            {
                larder.Push2Store(new CaughtFish(item.ID, item.Longest, FishingConstant.FISHING_FISH_TAG_KING));
            }
        }

        FishbowlProxy.GetInstance().Data.Level = Rows<FishbowlLevel>.All[^1].ID;
        // Works on a copy, since moving fish changes the store, and begins with those stored last.
        // The aquarium's level is set beforehand, so that they meet its highest level.
        larder.Fishes.Reverse().ToList().ForEach(fish => FishbowlSystem.Current.AddFromStore(fish, replaced: null));
    }
}
