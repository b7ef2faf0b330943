/*
 * Shows an entrance until the last of three fixed packages ends, and on a tap lets them pop up
 * again.
 */
namespace Game.Meta;

/// <summary>Brings back the weekly pop-up packages while their sale lasts.</summary>
public sealed class UIWeekGiftEntryView : EntranceEntry
{
    private static readonly int[] PackageIDs = [200221810, 200221811, 200221812];

    private long _end;

    /// <summary>
    /// Also stores the end that SecondsLeft counts down to, so this has to be read first.
    /// </summary>
    protected override bool IsAvailable => (_end = FindEnd()) > TimeHelper.GetTimeStamp();

    protected override long SecondsLeft => _end - TimeHelper.GetTimeStamp();

    protected override void OnTap()
    {
        // Cleared before opening, because packages are due by their last offer time.
        Array.ForEach(PackageIDs, ShopProxy.GetInstance().ClearPopUpPackageTime);
        ShopSystem.GetInstance().OpenPopupPackage_Login();
    }

    private static long FindEnd()
    {
        long end = 0;
        foreach (var packageID in PackageIDs)
        {
            if (Rows<ShopPackage>.Find(packageID) is { } package && ShopSystem.GetInstance().CanBuy(package))
            {
                // The latest end counts; a package without one adds 0 and so cannot keep the
                // entrance open.
                end = Math.Max(end, CheckOnOffShelfFunction.EndOf(package) ?? 0);
            }
        }

        return end;
    }
}
