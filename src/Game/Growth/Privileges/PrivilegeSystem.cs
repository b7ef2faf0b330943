/*
 * Runs the VIP level, its bonuses and its claims. Experience is a currency: AddExp gains it, and
 * the change handler registered in Init calls CanAddLevel, which raises the level and spends the
 * price. The sign-in and the present box are timestamps that go back to -1 when first asked about
 * on a new day, so the Can methods write as well as read. Claims live in the data of
 * PrivilegeProxy, the level in PlayerInfoProxy and the experience in CoinProxy.
 */
namespace Game.Growth;

/// <summary>The VIP level. It rises with purchases and daily sign-ins, and brings bonuses, a daily box and a gift for sale.</summary>
public sealed class PrivilegeSystem() : BaseSystem(SystemType_AttributeRelated.PrivilegeSystem)
{
    private const int ExpCurrency = GameConstants.CURRENTY_TYPE_VIP;
    private const int ExpPerDollarConfig = 452;
    private const long Waiting = -1;

    public int Level => PlayerInfoProxy.GetInstance().Vip;

    /// <summary>More experience would be worth nothing.</summary>
    public bool IsAtTop => Level >= PrivilegeTableDatas.maxLevel;

    public long Exp => CoinProxy.GetInstance().GetNumber(ExpCurrency);

    public PrivilegeTable Config => PrivilegeTableDatas.GetConfig(Level);

    /// <summary>When the sign-in was taken; -1 while it waits.</summary>
    private static long SignInTimestamp { get => Data.SignIn; set => Data.SignIn = value; }

    /// <summary>When the present level's box was opened; -1 while it waits.</summary>
    private static long FreeDailyBoxTimestamp { get => Data.StempTimes; set => Data.StempTimes = value; }

    private static RTSPrivilegeData Data => PrivilegeProxy.GetInstance().Data;

    private static bool IsOpen => SystemManagement.IsSystemOpen(SystemIds.Privileges);

    public override void Init()
    {
        InitParameters();
        var scope = SingletonManager.UserScope;
        CoinProxy.WhenChanged(ExpCurrency, scope, CanAddLevel);
        SystemManagement.WhenOpen(SystemIds.Privileges, scope, () =>
        {
            // The price comes in cents and the rate is per dollar, hence the division by 100; the
            // fraction is lost. At a rate of 2, 499 cents give 998 / 100 = 9 experience.
            MSG_PAY_RESULT_PRICE.Listen(scope, cents => AddExp((int)(cents * BaseConfig.Long(ExpPerDollarConfig, 2) / 100)));
            StampLevel();
            UpdateBuff();
        });
    }

    public void AddExp(int value) => CoinProxy.GetInstance().Gain(ExpCurrency, value, CurrencyObtainPass.VIP);

    public bool CanSignIn()
    {
        // Must come before the read, or yesterday's timestamp would still count as today's
        // sign-in.
        ResetSignIn();
        return SignInTimestamp == Waiting;
    }

    /// <summary>Takes today's sign-in, if it waits.</summary>
    public void AddExp()
    {
        if (CanSignIn())
        {
            SignInTimestamp = TimeHelper.GetTimeStamp();
            AddExp(Config.Growth);
        }
    }

    /// <summary>The current level's box comes daily; that of a level passed today can still be opened until midnight.</summary>
    public bool CanReceiveBox(int level)
    {
        if (level != Level)
        {
            // A lower level's box opens only if it was never opened before and the day of the
            // level's stamp, set when it was first held, is not over. A level without a stamp is
            // refused.
            return level < Level && !Data.FreeDailyBoxIds.Contains(level) && Data.FreeDailyBoxStempTimes.TryGetValue(level, out var held)
                && TimeHelper.Today <= TimeHelper.GetDayStamp(held);
        }

        ResetFreeDailyBox();
        return FreeDailyBoxTimestamp == Waiting;
    }

    public DropResult? ReceiveFreeDailyBox(int level)
    {
        if (!CanReceiveBox(level))
        {
            return null;
        }

        // The timestamp belongs to the present level alone; setting it for a lower level would
        // close the present level's box as well.
        if (level == Level)
        {
            FreeDailyBoxTimestamp = TimeHelper.GetTimeStamp();
        }

        // Remembered for the time after the level is passed. If box 4 is opened and level 5 is
        // reached the same day, box 4 stays shut while box 5 waits. The check keeps the list free
        // of duplicates when the same level's box is opened on several days.
        if (!Data.FreeDailyBoxIds.Contains(level))
        {
            Data.FreeDailyBoxIds.Add(level);
        }

        return DropSystem.GetInstance().Drop(PrivilegeTableDatas.GetConfig(level).DropId, CurrencyObtainPass.商店);
    }

    public bool CanReceiveGift(int level) => GetCanReceiveGiftCount(level) > 0;

    /// <summary>
    /// A level without a record counts as 0 bought; with 3 purchases allowed and 1 recorded, 2 are
    /// left.
    /// </summary>
    public int GetCanReceiveGiftCount(int level) =>
        PrivilegeTableDatas.GetConfig(level).Gift.purchaseTimes - Data.Gifts.GetValueOrDefault(level);

    /// <summary>Hands over a level's gift that has been paid for.</summary>
    public static void ReceiveGift(int level)
    {
        Data.Gifts[level] = Data.Gifts.GetValueOrDefault(level) + 1;
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(PrivilegeTableDatas.GetConfig(level).Gift.goodsID, CurrencyObtainPass.VIP));
    }

    public bool HasBuffType(int type) => Data.BuffTypes.Contains(type);

    public void AddBuffType(int type)
    {
        if (!HasBuffType(type))
        {
            Data.BuffTypes.Add(type);
        }
    }

    public bool ShowRed()
    {
        var isLit = IsOpen && CanSignIn();
        // Stops at the first open box, and is skipped when the sign-in already lights the point or
        // the system is closed.
        for (var level = 0; IsOpen && !isLit && level <= Level; level++)
        {
            isLit = CanReceiveBox(level);
        }

        return isLit;
    }

    [Grants(Acquisition.PrivilegePackage)]
    internal static void OnSendPackage(PaymentProductInfo product)
    {
        // A product that matches no level's package is ignored.
        if (Rows<PrivilegeTable>.All.FirstOrDefault(level => level.ShopPackageId == product.GameProductID) is { } bought)
        {
            ReceiveGift(bought.Level);
        }
    }

    private static void ResetSignIn()
    {
        if (IsFirstAskToday(Player.PLAYER_DAILY_PRIVILEGE_SIGNIN))
        {
            SignInTimestamp = Waiting;
        }
    }

    private static void ResetFreeDailyBox()
    {
        if (IsFirstAskToday(Player.PLAYER_DAILY_PRIVILEGE_FREEDAILYBOX))
        {
            FreeDailyBoxTimestamp = Waiting;
            // Posted only on the first question of a day, when the box goes back to waiting.
            MSG_PRIVILEGE_CHANGFREEDAILYBOX.Post();
        }
    }

    /// <summary>
    /// Answers true once and sets the flag in the same call, so the caller must do its reset at
    /// once: a second question on that day gets false.
    /// </summary>
    private static bool IsFirstAskToday(int dailyFlag)
    {
        if (Player.GetInstance().GetPlayerFlag_Daily(dailyFlag))
        {
            return false;
        }

        Player.GetInstance().SetPlayerFlag_Daily(dailyFlag, true);
        return true;
    }

    // Spending the experience comes back here, so one large gain climbs as far as it pays for.
    private void CanAddLevel()
    {
        // Read before the level rises, because Config follows Level and would then give the next
        // level's price.
        var price = Config.Exp;
        if (Exp < price || IsAtTop)
        {
            return;
        }

        PlayerInfoProxy.GetInstance().Vip = Level + 1;
        // The new level's box waits at once, even if the previous level's was opened today.
        FreeDailyBoxTimestamp = Waiting;
        StampLevel();
        UpdateBuff();
        MSG_PRIVILEGE_LEVELUP.Post();
        // Spending stays last because it runs this method again, which must then see the new
        // level. With 250 experience and prices of 100 and 120, the first pass leaves 150 and the
        // second 30, two levels up.
        CoinProxy.GetInstance().TrySpend(ExpCurrency, price, CurrencyObtainPass.VIP);
    }

    private void StampLevel()
    {
        // An existing stamp is kept, so the time of first holding the level survives later calls.
        if (!Data.FreeDailyBoxStempTimes.ContainsKey(Level))
        {
            Data.FreeDailyBoxStempTimes[Level] = TimeHelper.GetTimeStamp();
        }
    }

    private void UpdateBuff()
    {
        // Each level lists its full set of bonuses, so the old set is cleared first; otherwise the
        // bonuses of both levels would add up. While the system is closed nothing is contributed.
        ClearContributions();
        foreach (var buff in IsOpen ? Config.Buffs : [])
        {
            Contribute(buff.Mark, buff.Value);
        }

        ReportAll();
    }
}
