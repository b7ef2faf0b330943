using System.Globalization;

namespace Game.Meta;

/// <summary>What the player has bought and been offered, and the renewal of the quotas.</summary>
public sealed class ShopProxy : ArchiveStore<ShopProxy, RTSShopData>
{
    public const long NeverOffered = -1;

    /// <summary>The record of a package, made on first use; null for an id without a row.</summary>
    public RTSShopPackageItemData? GetPackageStorageData(int packageID) =>
        Rows<ShopPackage>.Find(packageID) is { } package ? RecordOf(package) : null;

    public RTSShopPackageItemData RecordOf(ShopPackage package)
    {
        if (!Data.PackageDataDic.TryGetValue(package.id, out var record))
        {
            record = new RTSShopPackageItemData { PackageID = package.id, RemainingPurchaseTimes = package.purchaseTimes };
            Data.PackageDataDic[package.id] = record;
        }

        return record;
    }

    public void SetPackageOnShelfStatus(int packageID, OnOffShelfStatus status)
    {
        // Statuses are evaluated every few seconds, and an unchanged one must not cause a save.
        if (GetPackageStorageData(packageID) is not { } record || record.OnShelfStatus == (int)status)
        {
            return;
        }

        record.OnShelfStatus = (int)status;
        if (status == OnOffShelfStatus.OffShelf)
        {
            ClearPopUpPackageTime(packageID);
        }
        else if (status == OnOffShelfStatus.OnShelf && !record.IsEverOnShelfBefore)
        {
            (record.OnShelfStamp, record.IsEverOnShelfBefore) = (TimeHelper.GetTimeStamp(), true);
        }
    }

    public void PurchaseOnPackage(int packageID, int count)
    {
        if (GetPackageStorageData(packageID) is { } record)
        {
            record.RemainingPurchaseTimes -= count;
            record.SumOfPurchase += count;
            Data.PurchaseTimes += count;
        }
    }

    /// <summary>The record of a shelf, made on first use.</summary>
    public RTSShopShelfItemData GetShelfStorageData(int shelfID)
    {
        if (!Data.ShelfDataDic.TryGetValue(shelfID, out var record))
        {
            Data.ShelfDataDic[shelfID] = record = new RTSShopShelfItemData { ShelfID = shelfID };
        }

        return record;
    }

    /// <summary>Notes that a shelf has popped up just now.</summary>
    public void SetPackagePopupTime(int shelfID) => GetShelfStorageData(shelfID).LastPopupTime = TimeHelper.GetTimeStamp();

    /// <summary>Whether the shelf's pause between two pop-ups is over.</summary>
    public bool CheckShlefIsNotCDing(int shelfID) =>
        Data.ShelfDataDic.GetValueOrDefault(shelfID) is not { LastPopupTime: > 0 and var last } || WrongClock.HasMade(last)
        || (Rows<ShopShelf>.Find(shelfID) is { } shelf
            && (shelf.popupCD <= 0 || TimeHelper.GetTimeStamp() >= last + (shelf.popupCD * TimeHelper.SecondsPerMinute)));

    public RTSPVPShopData GetBlueDiamdondShopData() => Data.BlueShopData;

    public bool IsAlreadyCollectFirstPurchaseGift() => Data.AlreadyCollectedGift;

    public bool CollectFirstPurchaseGift()
    {
        if (Data.AlreadyCollectedGift || Data.PurchaseTimes == 0)
        {
            return false;
        }

        Data.AlreadyCollectedGift = true;
        return true;
    }

    public long GetPopUpPackageTime(int packageID) => Data.PopUpPackageStamp.GetValueOrDefault(packageID, NeverOffered);

    /// <summary>Notes that a pop-up package is offered today for the first time.</summary>
    public void AddPopUpPackageTime(int packageID)
    {
        if (!Data.PopUpPackageStamp.ContainsKey(packageID))
        {
            Data.PopUpPackageStamp[packageID] = TransferTime();
        }
    }

    /// <summary>Notes that a pop-up package is offered again today.</summary>
    public void ModifyPopUpPackageTime(int packageID)
    {
        if (Data.PopUpPackageStamp.ContainsKey(packageID))
        {
            Data.PopUpPackageStamp[packageID] = TransferTime();
        }
    }

    public void ClearPopUpPackageTime(int packageID) => Data.PopUpPackageStamp.TryRemove(packageID);

    public void ResetRemainingPurchaseTimes(ShopPackageLimitType limitType)
    {
        foreach (var package in Rows<ShopPackage>.All.Where(row => row.limitType == limitType))
        {
            RecordOf(package).RemainingPurchaseTimes = package.purchaseTimes;
        }
    }

    /// <summary>The day, week or month whose quota counts a package now; quotas of another kind last.</summary>
    public long QuotaRun(ShopPackage package) => package.limitType switch
    {
        ShopPackageLimitType.Daily => NumberOf(Data.DailyRefreshStamp),
        ShopPackageLimitType.Weekly => NumberOf(Data.WeeklyReshStamp),
        ShopPackageLimitType.Monthly => NumberOf(Data.MonthlyRefreshStamp),
        _ => EventRun.Always,
    };

    /// <summary>Renews the quotas whose day, week or month has changed since their last renewal.</summary>
    public void CheckLimitPackages()
    {
        var now = TimeHelper.GetCurrentDateTime();
        Renew(ShopPackageLimitType.Weekly, Data.WeeklyReshStamp, ISOWeek.GetYear(now), ISOWeek.GetWeekOfYear(now));
        Renew(ShopPackageLimitType.Daily, Data.DailyRefreshStamp, now.Year, now.DayOfYear);
        Renew(ShopPackageLimitType.Monthly, Data.MonthlyRefreshStamp, now.Year, now.Month);
    }

    private static (int Year, int Period) Read(RTSKeyValuePairData stamp) =>
        (int.TryParse(stamp.Key, out var year) ? year : 0, int.TryParse(stamp.Value, out var period) ? period : 0);

    private static long NumberOf(RTSKeyValuePairData stamp) => Read(stamp) is var (year, period) ? (year * 1000) + period : 0;

    private static long TransferTime() => TimeHelper.GetTimeStamp_Zero() + 1;

    private void Renew(ShopPackageLimitType limitType, RTSKeyValuePairData stamp, int year, int period)
    {
        // A clock that is set to and fro renews nothing twice, and one that ran ahead holds nothing up for longer than its day.
        if ((year, period) != Read(stamp) && !TimeProxy.GetInstance().IsRepeatedDay)
        {
            (stamp.Key, stamp.Value) = (year.ToString(CultureInfo.InvariantCulture), period.ToString(CultureInfo.InvariantCulture));
            ResetRemainingPurchaseTimes(limitType);
        }
    }
}
