using static Game.Core.BIEventEnum;
using static Game.Core.BIEventEnum.eActivityThemeCommonEventType;

namespace Game.Events.Fair;

/// <summary>Adds what the player pays at the store to the current run's total, and reports it.</summary>
public static class ThemeSpending
{
    public static void Add(string paymentID) =>
        ActivityThemeProxy.CurrentStorageHelper.AddUpPay += Rows<PaymentProductInfo>.Find(paymentID)?.CentOfUSDPrice ?? 0;

    public static void BookProduct(string paymentID, eActivityThemeCommonEventType eventType)
    {
        Add(paymentID);
        BIEventHelper.SendActivityThemeEvent_Common(eventType);
    }

    /// <summary>The purchase callback for a shop card or shelf.</summary>
    public static Action<int, bool> BookAs(eActivityThemeCommonEventType eventType) => (packageID, success) =>
    {
        if (success && Rows<ShopPackage>.Find(packageID) is { } package)
        {
            BookProduct(package.paymentID, eventType);
        }
    };

    /// <summary>The defeat window sells spirits and other packages side by side.</summary>
    public static void BookAfterDefeat(int packageID)
    {
        var isSpirit = Rows<HolyMagicelfItem>.All
            .Any(spirit => Rows<ShopShelf>.Find(spirit.PopOffer)?.packageIDs.Contains(packageID) == true);
        BookAs(isSpirit ? BuyHolyPackageSuccessed : BuyCoinPackageSuccessed).Invoke(packageID, true);
    }
}
