using ActivityType = Game.Events.Sprint.SprintTimeProxy.ActivityType;

namespace Game.Events.Sprint;

/// <summary>The gift bags of the sprints; their limits belong to one run.</summary>
public static class SprintGiftBagSubManager
{
    public const int AdID = 127;

    /// <summary>Every gift bag as a type of sprint sells it.</summary>
    public static IEnumerable<SprintOutGiftBag> GetGiftPackage(ActivityType type) => TableDatas.GetRows("sprint_offer").Select(row =>
        new SprintOutGiftBag(row.IntID, row.Int("Level"), row.Int($"Reward{type:D}"), row.Text($"ProductID{type:D}"), row.Text("Text"),
            row.Int("Limit")));

    /// <summary>The purchases left of a bag, noted with the full limit at the first look.</summary>
    public static RTSShopPackageItemData GetPackageStorageData(RTSSprintData sprint, SprintOutGiftBag bag)
    {
        var records = sprint.Package.PackageDataDic;
        if (!records.ContainsKey(bag.ID))
        {
            records[bag.ID] = new RTSShopPackageItemData { PackageID = bag.ID, RemainingPurchaseTimes = bag.PurchaseTimes };
        }

        return records[bag.ID];
    }

    /// <summary>Whether a bag is marked as sold out, which one that nobody has looked at never is.</summary>
    public static bool CanBuyGiftPackage(RTSSprintData sprint, SprintOutGiftBag bag) =>
        sprint.Package.PackageDataDic.GetValueOrDefault(bag.ID) is { RemainingPurchaseTimes: < 1 };

    public static void OnBuyGiftPackage(RTSSprintData sprint, SprintOutGiftBag bag)
    {
        GetPackageStorageData(sprint, bag).RemainingPurchaseTimes--;
        BIEventHelper.SendSprintStage("sprint_offer", sprint, bag.Level);
    }

    /// <summary>Grants a bag that has been paid for.</summary>
    public static void SendPackage(RTSSprintData sprint, SprintOutGiftBag bag)
    {
        OnBuyGiftPackage(sprint, bag);
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(bag.DropID, CurrencyObtainPass.商店));
    }

    [SoldDuring(Acquisition.SprintGiftBag)]
    internal static long Run(PaymentProductInfo product) =>
        SprintProxy.GetInstance().CurrentDataDic.Values.FirstOrDefault(sprint => Find(sprint.Type, product) != null)?.Id ?? EventRun.Over;

    /// <summary>Grants a purchase that arrives while no screen is waiting for it.</summary>
    [Grants(Acquisition.SprintGiftBag)]
    internal static void OnSendPackage(PaymentProductInfo product)
    {
        foreach (var sprint in SprintProxy.GetInstance().CurrentDataDic.Values)
        {
            if (Find(sprint.Type, product) is { } bought)
            {
                SendPackage(sprint, bought);
                return;
            }
        }
    }

    private static SprintOutGiftBag? Find(ActivityType type, PaymentProductInfo product) =>
        GetGiftPackage(type).FirstOrDefault(bag => bag.PaymentID == product.CommodityId);
}
