/*
 * Shows the packages that FindDue picks by layout, by whether they can be bought and by when they
 * were last offered. Opening the view notes the offer time of each one, which keeps it from being
 * due again too early.
 */
namespace Game.Meta;

/// <summary>Offers the packages that come up once, once a day or once a week.</summary>
public sealed class UIPopUpPackageView : UIBaseView<UIPopUpPackageComponents>
{
    private const int Daily = 2;
    private const int Weekly = 3;

    public static List<ShopPackage> FindDue() =>
    [
        .. ShopSystem.GetInstance().tableDatas.GetPopUpShopPackageTableData()
            .Where(package => package.layoutType < ShopPackageLayout.FirstPurchaseCustomPanel)
            .Where(ShopSystem.GetInstance().CanBuy).Where(IsDue),
    ];

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        return null;
    }

    protected override void OnOpenFunction()
    {
        Ui.Offers.Show(FindDue(), (offer, package) =>
        {
            offer.Root.Init(0, package.id, (_, _) => RefreshOffers());
            // FindDue has finished its list before the first row is filled, so noting the time
            // here cannot drop a later package.
            ShopProxy.GetInstance().ModifyPopUpPackageTime(package.id);
            ShopProxy.GetInstance().AddPopUpPackageTime(package.id);
        });
        Ui.List.Offset = Vector2.Zero;
        Ui.Offers.Parent.Cascade();
    }

    /// <summary>
    /// The arms run from special to general: a time made by a wrong clock makes daily and weekly
    /// packages due at once, while a package of another type is due only if never offered.
    /// </summary>
    private static bool IsDue(ShopPackage package) => ShopProxy.GetInstance().GetPopUpPackageTime(package.id) switch
    {
        ShopProxy.NeverOffered => true,
        var offered when WrongClock.HasMade(offered) => package.popUp_Type is Daily or Weekly,
        var offered when package.popUp_Type == Daily => offered < TimeHelper.GetTimeStamp_Zero(),
        var offered => package.popUp_Type == Weekly && offered < TimeHelper.GetTimeStamp_WeekZero(),
    };

    private void RefreshOffers()
    {
        // Runs after a purchase; the view stays as long as one of the offers shown can still be
        // bought.
        if (!Ui.Offers.Any(offer => ShopSystem.GetInstance().CanBuy(offer.Root.Package)))
        {
            CloseSelf();
            return;
        }

        foreach (var offer in Ui.Offers)
        {
            offer.Root.Refresh();
        }
    }
}
