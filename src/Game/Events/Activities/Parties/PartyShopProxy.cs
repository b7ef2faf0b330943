/*
 * Keeps a party shop's rules over two dictionaries in Data: purchases by package ID and coins
 * obtained by source ID. Once a subclass has called Watch for a coin, this object is that coin's
 * number monitor, and BeforeModify trims a gain to what CapOf and the amount already obtained
 * leave. Buy checks quota and play state, settles the price and ends in SendPackage, which counts
 * the purchase and drops the goods. InitActConfig supplies the two labels by which packages are
 * told apart, so HasGift depends on it having run.
 */
namespace Game.Events.Activities;

/// <summary>What the cookie party and the dungeon party share: packages with quotas, and caps on what their coins' sources yield.</summary>
public abstract class PartyShopProxy<TSelf, TData>(ActivityType type) : PartyProxy<TSelf, TData>(type), IPartyShop, ICoinNumberMonitor
    where TSelf : PartyShopProxy<TSelf, TData>, new()
    where TData : ArchivesModelBase, IArchiveRoot<TData>, IPartyShopData
{
    private const CurrencyObtainPass Reason = CurrencyObtainPass.活动_疯狂派对;

    public int ShopTableID { get; private set; }

    public int RechargeTableID { get; private set; }

    public bool HasRedpoint => IsPlaying() && (HasGift(ShopTableID) || HasGift(RechargeTableID));

    /// <summary>
    /// The state goes in as a tuple so that the static lambda captures nothing. A free package with
    /// a quota of 0 counts as sold out (0 &gt;= 0) and gives no dot.
    /// </summary>
    public bool HasGift(int label) => Rows<ActivityCrazyPartyTableData>.All.Exists(
        (Shop: this, Label: label), static (package, it) => package.labelType == it.Label && package.IsFree && !it.Shop.IsSoldOut(package));

    public int GetPackagePurchaseTimes(int packageID) => Data.PackagePurchaseTimesDic.GetValueOrDefault(packageID);

    public bool IsSoldOut(ActivityCrazyPartyTableData package) => GetPackagePurchaseTimes(package.packageID) >= package.quotaNum;

    public long GetObtainCookieNum(int id) => Data.ObtainCookieNumDic.GetValueOrDefault(id);

    public virtual void AddObtainCookieNum(int id, long num) => Data.ObtainCookieNumDic[id] = GetObtainCookieNum(id) + num;

    /// <summary>How much a source may still yield in this run.</summary>
    public bool EnableAddCookie(int id, out long maxCountOfEnableAdd)
    {
        // Clamped at zero, so a cap below the stored amount reads as exhausted: cap 100 with 130
        // obtained gives 0, not -30.
        maxCountOfEnableAdd = Math.Max(0, CapOf(id) - GetObtainCookieNum(id));
        return maxCountOfEnableAdd > 0;
    }

    /// <summary>
    /// Returns the amount to let through. With a cap of 500 and 480 obtained, a gain of 50 comes
    /// back as 20. The source's total is raised by those 20 when modifValue is true; otherwise the
    /// call is a query and leaves Data as it was.
    /// </summary>
    public long BeforeModify(int coinID, long num, MonitorOperation operation, CurrencyObtainPass pass, bool modifValue)
    {
        // Spending, and gains for which SourceOf returns null, pass unchanged and uncounted.
        if (operation != MonitorOperation.Plus || SourceOf(coinID, pass) is not { } source)
        {
            return num;
        }

        if (!EnableAddCookie(source, out var left))
        {
            return 0;
        }

        var allowed = Math.Min(num, left);
        if (modifValue)
        {
            AddObtainCookieNum(source, allowed);
        }

        return allowed;
    }

    public void Buy(ActivityCrazyPartyTableData package, Action onGranted)
    {
        if (IsSoldOut(package) || !IsPlaying())
        {
            return;
        }

        // A negative currency type means real money: the grant is handed over as a callback and
        // does not run here. Free packages skip this branch whatever their currency type.
        if (!package.IsFree && package.currencyType < 0)
        {
            PayProxy.GetInstance().PayInReal(package.paymentID, Grant);
        }
        else if (package.IsFree || CoinProxy.GetInstance().TrySpend(package.currencyType, (long)package.price, Reason))
        {
            Grant();
        }
        else
        {
            UICommonTools.ShowTips("疯狂派对系统飘字1");
        }

        void Grant()
        {
            // Count first, then notify, because the callback may redraw the shop from the purchase
            // count.
            SendPackage(package.packageID);
            onGranted();
        }
    }

    /// <summary>Grants a package that was paid for or is free.</summary>
    public void SendPackage(int packageID)
    {
        if (Rows<ActivityCrazyPartyTableData>.Find(packageID) is not { } package)
        {
            DebugLog.Error($"@ActivityCrazyPartySystem.SendPackage({packageID}), error: ActivityCrazyPartyTableData is null!");
            return;
        }

        // Neither quota nor play state is checked here; Buy does that before payment. A payment
        // that completes after the run is therefore still delivered, and just the event report
        // below is left out.
        Data.PackagePurchaseTimesDic[packageID] = GetPackagePurchaseTimes(packageID) + 1;
        var goods = DropSystem.GetInstance().Drop(package.dropID, Reason);
        if (IsPlaying())
        {
            BIEventHelper.SendPartyEventBuy(package);
        }

        UICommonTools.ShowRewards(goods);
    }

    public override void ClearAll()
    {
        base.ClearAll();
        Data.ObtainCookieNumDic.Clear();
        Data.PackagePurchaseTimesDic.Clear();
        Data.Days = 0;
    }

    protected abstract long CapOf(int source);

    /// <summary>The capped source that a gain comes from; null for one that is not capped.</summary>
    protected abstract int? SourceOf(int coinID, CurrencyObtainPass pass);

    /// <summary>
    /// Both values are compared with a package's labelType.
    /// </summary>
    protected override void InitActConfig(ActivityInfo info) => (ShopTableID, RechargeTableID) = (info.Parameter5, info.Parameter6);

    /// <summary>
    /// Dropping the entry makes the count read as 0 again, which reopens a daily package's quota.
    /// The amounts obtained by source stay, so their caps span the run and not the day.
    /// </summary>
    protected void ListenToDays() => MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ =>
    {
        foreach (var package in Rows<ActivityCrazyPartyTableData>.All.Where(package => package.IsDaily))
        {
            Data.PackagePurchaseTimesDic.TryRemove(package.packageID);
        }
    });

    protected void Watch(int coin)
    {
        // The coin's earlier monitor is cleared before this one is set.
        CoinProxy.GetInstance().ClearNumberMonitor(coin);
        CoinProxy.GetInstance().SetNumberMonitor(coin, this);
    }
}
