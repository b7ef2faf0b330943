/*
 * Renews the daily and weekly offers and counts down the packages whose sale ends. Init notes the
 * current day and week, then has Tick run every second. Tick compares the stored day with the
 * clock, hands a change to BeginDay and posts the seconds left. StartOffShelfCD rebuilds the list
 * that Tick walks.
 */
namespace Game.Meta;

// One tick a second reads the clock, so that a sleeping computer and a closed game renew the shop like a running one.
public sealed partial class ShopSystem
{
    public const int DailyShelfID = 100531;
    public const int WeeklyShelfID = 100532;

    private const int DayEnded = 1;
    private const int WeekEnded = 2;

    /// <summary>
    /// Replaced whole and not edited in place, so Tick's loop over the old array survives a rebuild
    /// halfway.
    /// </summary>
    private (int PackageID, long End)[] _countDowns = [];
    private long _today;
    private long _thisWeek;

    [GameStep(GamePhase.StartUp, 12)]
    public void Init()
    {
        (_today, _thisWeek) = (TimeHelper.GetTimeStamp_Zero(), TimeHelper.GetTimeStamp_WeekZero());
        Store.CheckLimitPackages();
        StartOffShelfCD();
        SingletonManager.UserScope.EverySecond(Tick);
    }

    /// <summary>Takes up the count-down of every package whose sale has an end.</summary>
    public void StartOffShelfCD()
    {
        var now = TimeHelper.GetTimeStamp();
        // A package without an end counts as 0 and drops out; an end equal to now stays, because
        // Tick closes it only once now is greater.
        _countDowns =
        [
            .. Rows<ShopPackage>.All.Select(package => (package.id, End: CheckOnOffShelfFunction.EndOf(package) ?? 0))
                .Where(countDown => countDown.End >= now),
        ];
    }

    private void Tick()
    {
        var now = TimeHelper.GetTimeStamp();
        // The day must turn before the posts below: five seconds past midnight the new _today
        // gives 86395, the old one -5.
        if (TimeHelper.GetTimeStamp_Zero() != _today)
        {
            BeginDay();
        }

        MSG_SHOP_SHELF_CD_TIMER.Post(WeeklyShelfID, (int)(_thisWeek + TimeHelper.SecondsPerWeek - now));
        MSG_SHOP_SHELF_CD_TIMER.Post(DailyShelfID, (int)(_today + TimeHelper.SecondsPerDay - now));
        foreach (var (packageID, end) in _countDowns)
        {
            MSG_SHOP_OFF_SHELF_CD_TIMER.Post(packageID, (int)Math.Max(0, end - now));
            if (now > end)
            {
                CheckAllPackages();
                StartOffShelfCD();
                MSG_SHOP_OFF_SHELF_CD_END.Post(packageID);
            }
        }
    }

    private void BeginDay()
    {
        // Compared before _thisWeek is overwritten, since afterwards the two would match.
        var isNewWeek = TimeHelper.GetTimeStamp_WeekZero() != _thisWeek;
        (_today, _thisWeek) = (TimeHelper.GetTimeStamp_Zero(), TimeHelper.GetTimeStamp_WeekZero());
        Store.CheckLimitPackages();
        if (isNewWeek)
        {
            MSG_SHOP_SHELF_CD_END.Post(WeekEnded);
        }

        MSG_SHOP_SHELF_CD_END.Post(DayEnded);
        CheckAllPackages();
        StartOffShelfCD();
        MSG_SHOP_REHRESH_ALL_PACKAGES.Post();
    }
}
