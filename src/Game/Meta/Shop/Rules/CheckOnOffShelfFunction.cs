using static Game.Meta.ShopPackage;

namespace Game.Meta;

/// <summary>Decides whether a package is on shelf now: no off-shelf condition may hold, and every on-shelf condition must.</summary>
public sealed class CheckOnOffShelfFunction
{
    private const int PassOverFallbackSeconds = 9 * TimeHelper.SecondsPerDay;

    private readonly HashSet<int> _deciding = [];

    private static long Now => TimeHelper.GetTimeStamp();

    private static long FirstPlay => TimeProxy.GetInstance().FirstPlayTimeStamp;

    /// <summary>The second at which the package's sale ends, if any of its conditions names one.</summary>
    public static long? EndOf(ShopPackage package)
    {
        var stamp = ShopProxy.GetInstance().RecordOf(package).OnShelfStamp;
        ReadOnlySpan<long?> ends =
        [
            package.OffShelfDate,
            package.OffShelfTime != Absent && stamp > 0 ? stamp + package.OffShelfTime : null,
            package.OffLiveTime != Absent ? FirstPlay + package.OffLiveTime : null,
            HasWindow(package) ? WindowStart(package) + package.OffShelve_00 - package.OnShelve_00 : null,
        ];
        long? first = null;
        foreach (var end in ends)
        {
            first = first == null || end < first ? end : first;
        }

        return first;
    }

    /// <summary>Whether the package ends with the arrival of its hero, who is there.</summary>
    public static bool IsHeroOwned(ShopPackage package) => package.OffRoleOwned != Absent && Owns(package.OffRoleOwned);

    /// <summary>Packages that wait for each other's end stay undecided.</summary>
    public OnOffShelfStatus Check(ShopPackage package)
    {
        if (!_deciding.Add(package.id))
        {
            return OnOffShelfStatus.Unknow;
        }

        try
        {
            var record = ShopProxy.GetInstance().RecordOf(package);
            if (WrongClock.HasMade(record.OnShelfStamp))
            {
                record.OnShelfStamp = Now;
            }

            ServeWindow(package, record);
            return !IsTakenOff(package, record) && IsPutOn(package, record) ? OnOffShelfStatus.OnShelf : OnOffShelfStatus.OffShelf;
        }
        finally
        {
            _deciding.Remove(package.id);
        }
    }

    private static bool HasWindow(ShopPackage package) =>
        package.limitType == ShopPackageLimitType.WeeklyEx && package.OnShelve_00 != Absent && package.OffShelve_00 != Absent;

    // The start of the sale window that holds this moment; last week's window may run into this week.
    private static long? WindowStart(ShopPackage package)
    {
        var week = TimeHelper.GetTimeStamp_WeekZero();
        var (start, end) = (week + package.OnShelve_00, week + package.OffShelve_00);
        if (Now >= start && Now <= end)
        {
            return start;
        }

        return Now > start - TimeHelper.SecondsPerWeek && Now < end - TimeHelper.SecondsPerWeek ? start - TimeHelper.SecondsPerWeek : null;
    }

    private static void ServeWindow(ShopPackage package, RTSShopPackageItemData record)
    {
        if (HasWindow(package) && record.OnShelfStamp < WindowStart(package))
        {
            (record.RemainingPurchaseTimes, record.OnShelfStamp) = (package.purchaseTimes, Now);
        }
    }

    private static bool HasBuff(int buff) => (GlobalBuffType)buff == GlobalBuffType.AutoBlessing
        ? BlessingBuffProxy.GetInstance().IsBlessingBuffVip
        : GlobalBuffProxy.GetInstance().HasBuff((GlobalBuffType)buff);

    private static bool Owns(int roleID) => RoleProxy.GetInstance().IsOwnThisRole(roleID);

    private static bool HasStar(int[]? roleAndStar) => roleAndStar is not [var role, var star]
        || (role, star) == (Absent, Absent)
        || (role != Absent && RoleProxy.GetInstance().GetRolePormotionLevel(role) >= star);

    // While no season pass is running, any pass counts as over nine days after the first play.
    private static bool IsPassOver(long passID) =>
        ActivityTimeProxy.GetInstance().GetCurrentPassID(overReturnLast: false) is > 0 and var current
            ? current > passID
            : Now - FirstPlay >= PassOverFallbackSeconds;

    private bool IsTakenOff(ShopPackage package, RTSShopPackageItemData record) =>
        (HasWindow(package) && WindowStart(package) == null)
        || (package.OffSoldOut != Absent && record.RemainingPurchaseTimes <= 0)
        || (package.OffPackageGone != Absent && IsGone(package.OffPackageGone))
        || Now >= package.OffShelfDate
        || (package.OffBuff != Absent && HasBuff(package.OffBuff))
        || IsHeroOwned(package)
        || (package.OffShelfTime != Absent && record.OnShelfStamp != 0 && record.OnShelfStamp + package.OffShelfTime < Now)
        || (package.OffLiveTime != Absent && Now - FirstPlay >= package.OffLiveTime);

    private bool IsPutOn(ShopPackage package, RTSShopPackageItemData record) =>
        (package.OnSystemOpen is "-1" or "" || SystemManagement.IsSystemOpen(package.OnSystemOpen))
        && (package.OnPackageGone == Absent || IsGone(package.OnPackageGone))
        && (package.OnShelfDate is not { } date || Now >= date)
        && (package.OnLiveTime == Absent || Now - FirstPlay >= package.OnLiveTime)
        && (package.OnPassOver == Absent || IsPassOver(package.OnPassOver))
        && (package.OnRoleOwned == Absent || Owns(package.OnRoleOwned))
        && (package.OnLevelReached == Absent
            || (LevelHelper.GetInstance().MaxEpisodeIDOfMainType >= package.OnLevelReached && record.SumOfPurchase < package.purchaseTimes))
        && HasStar(package.OnRoleStar);

    // Bought up and taken off the shelf, which is what the next package of a chain waits for.
    private bool IsGone(int packageID) => Rows<ShopPackage>.Find(packageID) is { } package
        && ShopProxy.GetInstance().RecordOf(package) is { IsEverOnShelfBefore: true, RemainingPurchaseTimes: 0 }
        && Check(package) == OnOffShelfStatus.OffShelf;
}
