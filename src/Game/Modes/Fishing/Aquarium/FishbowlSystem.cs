/*
 * Guards the way into and out of the aquarium and turns its fish into attribute bonuses.
 * AddFromHook and AddFromStore first ask HasRoom, then remove the replaced fish, and end in
 * AddFish, which stores the newcomer and recalculates. ContributeAll gathers bonuses from unlocked
 * book pages and from the kept fish, at the start through InitParameters and later through
 * ReCalcAttr. The fish themselves are held by FishbowlProxy.
 */
using Game.Events.Activities;

namespace Game.Modes.Fishing;

/// <summary>Moves fish into and out of the aquarium, and provides their bonuses and those of the fish book.</summary>
public sealed partial class FishbowlSystem() : BaseSystem(SystemType_AttributeRelated.FishbowlSystem)
{
    public static FishbowlSystem Current => SystemsManager.GetInstance().fishbowlSystem;

    private static FishbowlProxy Tank => FishbowlProxy.GetInstance();

    /// <summary>
    /// Adds up equal attributes over the kept fish: two fish giving 3 and 4 make one line of 7.
    /// Hidden attributes are not listed, though ContributeAll counts them.
    /// </summary>
    public static List<(string Name, string Value)> GetTotalAttribute() =>
    [
        .. from fish in Tank.Fishes.Select(kept => kept.Read())
           from attribute in fish.Item.Attributes
           group (attribute, Value: fish.CalculateAttribute(attribute)) by (attribute.DescKey, attribute.IsInt) into lines
           select (Localization.Format(lines.Key.DescKey),
               FishingIllustrationAttributeConfig.GetValue(!lines.Key.IsInt, lines.Sum(line => line.Value))),
    ];

    public override void InitParameters()
    {
        base.InitParameters();
        ContributeAll();
    }

    public void ReCalcAttr()
    {
        // Without clearing first, the bonuses already contributed would count twice.
        ClearContributions();
        ContributeAll();
        ReportAll();
    }

    /// <summary>Puts the catch on the hook in; a fish whose place it takes is sold.</summary>
    public void AddFromHook(RTSFishData? replaced)
    {
        var result = FishingResultProxy.GetInstance();
        if (!result.IsItemOnHook || !HasRoom(result.Fish, replaced))
        {
            return;
        }

        // Emptied before the fish goes in, so one catch cannot be added twice. Item and Fish are
        // still read below, so ClearHook must leave them readable.
        result.ClearHook();
        ActivityFishPartyProxy.GetInstance().AddFish((int)result.Item.Group);
        if (replaced != null)
        {
            DeleteFish(replaced);
        }

        AddFish(result.Fish);
    }

    /// <summary>Puts a fish of the restaurant in; a fish whose place it takes goes there.</summary>
    public void AddFromStore(RTSFishData fish, RTSFishData? replaced)
    {
        var larder = FishRestaurantProxy.GetInstance();
        // Removing from the store stands last because it changes data: the fish leaves the
        // restaurant only once its place here is certain.
        if (!HasRoom(fish.Read(), replaced) || !larder.RemoveFishFromRestaurantStore(fish))
        {
            return;
        }

        if (replaced != null)
        {
            // The replaced fish keeps its instance id on its way to the store.
            larder.Push2Store(DeleteFish_NotSell(replaced), replaced.InstanceId);
        }

        AddFish(fish.Read());
    }

    /// <summary>
    /// Free places are null, so one search answers both cases. With places [a, b, null] a null
    /// finds room; with [a, b, c] it does not, but c may be replaced. A fish of another group is
    /// not found and so is refused.
    /// </summary>
    private static bool HasRoom(CaughtFish fish, RTSFishData? replaced) => Tank.Places(fish.Item.Group).Contains(replaced);

    /// <summary>
    /// Leaves the bonuses as they are; the AddFish that follows recalculates them.
    /// </summary>
    private static void DeleteFish(RTSFishData fish)
    {
        var sold = DeleteFish_NotSell(fish).Item;
        FishingItemHelper.SellFish(sold.ID, isFishingResult: false);
        BIEventHelper.SendAquarium("AquariumFishSell", ("fishcatch_id", $"{sold.ID}"), ("fishcatch_quailty", $"{sold.Quality}"));
        BIEventHelper.SendAquariumFish();
    }

    private static CaughtFish DeleteFish_NotSell(RTSFishData fish)
    {
        Tank.DeleteFish(fish.InstanceId);
        MSG_FISHBOWL_DELETE_FISH.Post(fish.Id);
        return fish.Read();
    }

    private void AddFish(CaughtFish fish)
    {
        Tank.AddFish(fish);
        // Comes after the fish is stored and before the message, so listeners meet bonuses that
        // include it.
        ReCalcAttr();
        MSG_FISHBOWL_ADD_FISH.Post(fish.Id);
        BIEventHelper.SendAquariumFish();
    }

    private void ContributeAll()
    {
        // Locked pages give nothing; an unlocked one gives its hidden attributes too.
        foreach (var page in DataCenter.FishingIllustrationsConfigData.Illustrations.Where(page => page.IsUnlock))
        {
            foreach (var bonus in page.Attributes.Concat(page.HideAttributes))
            {
                Contribute(bonus.Mark, bonus.Value);
            }
        }

        foreach (var fish in Tank.Fishes.Select(kept => kept.Read()))
        {
            foreach (var attribute in fish.Item.Attributes.Concat(fish.Item.HideAttributes))
            {
                Contribute(attribute.Mark, fish.CalculateAttribute(attribute));
            }
        }
    }
}
