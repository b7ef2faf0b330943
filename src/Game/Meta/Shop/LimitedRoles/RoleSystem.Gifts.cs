/*
 * Hands out the free gift of a hero's star once, and sells the star's package up to its purchase
 * limit. A sale reaches DeliverPackage in one of two ways: through the payment callback while the
 * seller still waits for it, or through the methods marked with Grants when PayProxy finds no
 * seller waiting. Both ways count the purchase and drop the goods in the same place.
 */
namespace Game.Roles;

// The free gift and the paid package that come with a hero's stars. The gift screen checks that the star is reached.
public sealed partial class RoleSystem
{
    public void CollectRoleRisingStarFreeAward(int roleID, int starNum)
    {
        if (GiftOfOwnedRole(roleID, starNum) is { } gift && !StateOf(gift).CollectedFreeAward)
        {
            ProxyLogic.CollectRisingStarFreeAward(roleID, starNum);
            Grant(gift.dropID_free);
        }
    }

    public void BuyRoleRisingStarPackage(int roleID, int starNum)
    {
        // The limit is checked before the payment and not again on delivery. With a limit of 1, a
        // count of 0 opens the payment and a count of 1 does nothing.
        if (GiftOfOwnedRole(roleID, starNum) is { } gift && StateOf(gift).BuyPackageTimes < gift.purchaseLimitedTimes)
        {
            PayProxy.GetInstance().PayInReal(gift.payID, OnRisingStarPaymentCB, gift);
        }
    }

    public void OnRisingStarPaymentCB(bool success, object? userdata)
    {
        // The gift's row travels through the payment as userdata, so no field has to remember what
        // is being bought.
        if (!success || userdata is not RisingStarTableData gift)
        {
            return;
        }

        DeliverPackage(gift);
        MSG_ROLE_RISING_STAR_REFRESH.Post(gift.roleID, gift.starNum);
        Battlefield.Theme.BookStarPackage(gift.payID);
    }

    /// <summary>Delivers a package whose purchase finished without a waiting callback, for example after a restart.</summary>
    public void SendRisingStarPackage(int risingStarTableID) =>
        DeliverPackage(tableDatas.roleRisingStarTableDatas.GetValueOrDefault(risingStarTableID));

    /// <summary>The same for the special hero of the running theme.</summary>
    public bool SendRisingStarPackage_theme(int starNum) =>
        DeliverPackage(tableDatas.GetRisingStarTableData(Battlefield.Theme.SpecialRoleID, starNum));

    [Grants(Acquisition.RisingStarPackage)]
    private static void Deliver(PaymentProductInfo product) =>
        SystemsManager.GetInstance().roleSystem.SendRisingStarPackage(product.GameProductID);

    /// <summary>
    /// For this acquisition GameProductID holds a star number, not a table id; the hero comes from
    /// the running theme.
    /// </summary>
    [Grants(Acquisition.ThemeRisingStarPackage)]
    private static void DeliverThemed(PaymentProductInfo product) =>
        SystemsManager.GetInstance().roleSystem.SendRisingStarPackage_theme(product.GameProductID);

    private static void Grant(int dropID)
    {
        var result = DropSystem.GetInstance().Drop(dropID, CurrencyObtainPass.角色升星, DropFlag.Default);
        UIManager.GetInstance().Open<UIInfoDropRewardView>(new UIInfoDropRewardModel(result));
    }

    private RisingStarTableData? GiftOfOwnedRole(int roleID, int starNum) =>
        ProxyLogic.IsOwnThisRole(roleID) ? tableDatas.GetRisingStarTableData(roleID, starNum) : null;

    private bool DeliverPackage(RisingStarTableData? gift)
    {
        if (gift is null)
        {
            return false;
        }

        ProxyLogic.AddRisingStarPackagePurchaseTimes(gift.roleID, gift.starNum);
        Grant(gift.dropID_package);
        return true;
    }
}
