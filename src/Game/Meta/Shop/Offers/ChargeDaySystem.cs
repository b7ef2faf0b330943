/*
 * Runs the daily ladder on the player's DayChargeData, which is reached through Today so that an
 * old day's purchases are dropped first. Index 0 is the gift, 1 to 4 are the packages and
 * LAST_PACKAGE_INDEX is the bundle that stands for those four. BuyPackage leads to OnBuySuccess,
 * directly for a free package and through PayProxy for a paid one, while Deliver brings in
 * purchases that no seller waits for. Each success grants the goods, records the id, saves and
 * posts the refresh message. ReceivePackage trades the coins for the chest.
 */
namespace Game.Meta;

/// <summary>The daily ladder: a gift, four packages bought in order or as one bundle, and a chest for the coins that they bring.</summary>
public sealed class ChargeDaySystem : SingletonObject<ChargeDaySystem>
{
    /// <summary>
    /// The index of the bundle. Config columns start at 1, so the loops run to LAST_PACKAGE_INDEX +
    /// 1 to cover the indexes 0 to 5.
    /// </summary>
    public const int LAST_PACKAGE_INDEX = 5;
    public const int Coin = GameConstants.CURRENTY_TYPE_DAY_RECHARGE_POINT;

    private const int PackagesConfig = 12801;
    private const int RewardConfig = 12802;

    public int PACKAGE_NEED_COIN => BaseConfig.Int(RewardConfig, 1);

    public int DropID => BaseConfig.Int(RewardConfig, 2);

    /// <summary>The day's packages in their order; a blank cell moves the later ones up.</summary>
    public IEnumerable<int> PackageIds =>
        Enumerable.Range(1, LAST_PACKAGE_INDEX + 1).Select(column => BaseConfig.Int(PackagesConfig, column)).Where(id => id > 0);

    // Yesterday's purchases are forgotten at the first look of a new day.
    private static ChargeData Today
    {
        get
        {
            var data = Player.GetInstance().DayChargeData;
            if (TimeProxy.GetInstance().IsDue(TimeHelper.GetDayStamp(data.LastRechargeTime)))
            {
                // The time must move together with the list. If it stayed old, the next read would
                // clear the list again, and NoteTime, which reads Today just after an id was
                // added, would lose that purchase.
                data.BuyPackageIds.Clear();
                data.LastRechargeTime = TimeHelper.GetTimeStamp_Zero();
            }

            return data;
        }
    }

    [GameStep(GamePhase.StartUp, 21)]
    public void Init() => MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ => MSG_CHARGEDAY_REFRESH_VIEW.Post());

    /// <summary>-1 where there is none.</summary>
    public int GetPackageID(int index)
    {
        // The main screen asks every second, so this allocates nothing.
        for (var column = 1; column <= LAST_PACKAGE_INDEX + 1; column++)
        {
            var id = BaseConfig.Int(PackagesConfig, column);
            // The index counts down only on filled cells. With the cells 101, 0, 102 and index 1,
            // the first cell lowers it to 0, the blank one is passed over without counting, and
            // 102 is returned.
            if (id > 0 && index-- == 0)
            {
                return id;
            }
        }

        return -1;
    }

    /// <summary>
    /// The bundle and the single packages shut each other out: one bought package makes the bundle
    /// count as bought, and the bundle makes 1 to 4 count as bought. The gift at 0 stands apart
    /// from both.
    /// </summary>
    public bool HasBuyPackage(int index) => index switch
    {
        0 => IsBought(0),
        LAST_PACKAGE_INDEX => Enumerable.Range(1, LAST_PACKAGE_INDEX).Any(IsBought),
        _ => IsBought(index) || IsBought(LAST_PACKAGE_INDEX),
    };

    /// <summary>
    /// The gift, the first package and the bundle need no predecessor. The others open one by one:
    /// with only 1 bought, 2 can be bought and 3 cannot.
    /// </summary>
    public bool CouldBuyPackage(int index) => !HasBuyPackage(index) && (index is 0 or 1 or LAST_PACKAGE_INDEX || IsBought(index - 1));

    public bool CouldShowTotalPackage() => !HasBuyPackage(LAST_PACKAGE_INDEX);

    public void BuyPackage(int index)
    {
        // Does nothing when it is not the package's turn, or when the index has no package and
        // GetPackageID gives -1.
        if (!CouldBuyPackage(index) || Rows<ShopPackage>.Find(GetPackageID(index)) is not { } package)
        {
            return;
        }

        if (package.IsFree)
        {
            OnBuySuccess(package.id);
            return;
        }

        PayProxy.GetInstance().PayInReal(package.paymentID, () => OnBuySuccess(package.id));
    }

    /// <summary>
    /// Grants the goods of any package in the shop table, but only an id on the current ladder is
    /// recorded as bought.
    /// </summary>
    public void OnBuySuccess(int packageId)
    {
        if (Rows<ShopPackage>.Find(packageId) is { } package)
        {
            Grant(package.goodsID);
            OnBuySuccessByReissue(packageId);
        }
    }

    /// <summary>Records a ladder package whose goods have been granted.</summary>
    public void OnBuySuccessByReissue(int packageId)
    {
        if (PackageIds.Contains(packageId))
        {
            Today.BuyPackageIds.Add(packageId);
            NoteTime();
        }
    }

    public bool CouldReceivePackage() => CoinProxy.GetInstance().CanAfford(Coin, PACKAGE_NEED_COIN);

    public bool ReceivePackage()
    {
        // TrySpend checks and takes the coins in one step, so the chest is dropped only after it
        // has been paid for.
        if (!CoinProxy.GetInstance().TrySpend(Coin, PACKAGE_NEED_COIN, CurrencyObtainPass.每日首充))
        {
            return false;
        }

        Grant(DropID);
        NoteTime();
        return true;
    }

    [SoldDuring(Acquisition.DailyRecharge)]
    private static long Day() => TimeHelper.Today;

    [Grants(Acquisition.DailyRecharge)]
    private static void Deliver(PaymentProductInfo product) => GetInstance().OnBuySuccess(product.GameProductID);

    private static void NoteTime()
    {
        Today.LastRechargeTime = TimeHelper.GetTimeStamp();
        Player.GetInstance().SaveRTS();
        // Posted last, so that listeners redraw from the finished state.
        MSG_CHARGEDAY_REFRESH_VIEW.Post();
    }

    private static void Grant(int dropID) =>
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(dropID, CurrencyObtainPass.每日首充));

    /// <summary>
    /// An index without a package asks for -1, which is not found, because OnBuySuccessByReissue
    /// records only ids from PackageIds and those are above 0.
    /// </summary>
    private bool IsBought(int index) => Today.BuyPackageIds.Contains(GetPackageID(index));
}
