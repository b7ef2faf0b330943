namespace Game.Events.Sprint;

/// <summary>The gift bags of the sprints; their limits belong to one run.</summary>
public static class SprintGiftBagSubManager
{
    public const int AdID = 127;

    public static int RemainingPurchases(RTSSprintData sprint, SprintOutGiftBag bag) =>
        sprint.Package.PackageDataDic.GetValueOrDefault(bag.ID)?.RemainingPurchaseTimes ?? bag.PurchaseTimes;

    /// <summary>Grants a bag that has been paid for, and counts it on the sprint if that is still held.</summary>
    public static void Grant(RTSSprintData? sprint, SprintOutGiftBag bag)
    {
        if (sprint != null)
        {
            sprint.Package.PackageDataDic[bag.ID] =
                new RTSShopPackageItemData { PackageID = bag.ID, RemainingPurchaseTimes = RemainingPurchases(sprint, bag) - 1 };
            BIEventHelper.SendSprintStage("sprint_offer", sprint, bag.Level);
        }

        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(bag.DropID, CurrencyObtainPass.商店));
    }

    /// <summary>Grants a purchase that arrives while no screen is waiting for it.</summary>
    [Grants(Acquisition.SprintGiftBag)]
    public static void OnSendPackage(PaymentProductInfo product)
    {
        foreach (var type in Enum.GetValues<SprintType>().Skip(1))
        {
            if (SprintTables.GiftBags(type).FirstOrDefault(bag => bag.PaymentID == product.CommodityId) is { } bought)
            {
                Grant(SprintProxy.GetInstance().Data.SprintList.LastOrDefault(sprint => sprint.Type == type), bought);
                return;
            }
        }
    }
}
