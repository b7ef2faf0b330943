namespace Game.Events.Activities;

/// <summary>A party's shop, as its screen sees it.</summary>
public interface IPartyShop
{
    /// <summary>The label of the packages on the first tab.</summary>
    int ShopTableID { get; }

    /// <summary>The label of the packages on the second tab.</summary>
    int RechargeTableID { get; }

    bool HasGift(int label);

    bool IsSoldOut(ActivityCrazyPartyTableData package);

    int GetPackagePurchaseTimes(int packageID);

    long GetObtainCookieNum(int source);

    /// <summary>Takes the price and grants the package; the action runs once it is granted.</summary>
    void Buy(ActivityCrazyPartyTableData package, Action onGranted);
}
