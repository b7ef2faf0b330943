/*
 * Works out how many videos are left, how long the rest still lasts and how much a video gives,
 * from the ad table and the saved record. Summon records a video and then calls StartAdCountdown,
 * which posts the seconds left as MSG_SUMMON_AD_CD.
 */
namespace Game.Meta;

// The summon that a video pays for: limited by the day, with a rest after each, and a little larger every time.
public sealed partial class SummonSystem
{
    private readonly Dictionary<int, IDisposable> _countdowns = [];

    /// <summary>
    /// Grows with the lifetime total, not today's count: from 10, by 2, up to 15, the third video
    /// gives 14 and the fourth 15.
    /// </summary>
    public int GetSummonAdTimes(int propType) => tableDatas.GetAdTableData(propType).CountAfter(VideosWatched(propType));

    public int GetNextSummonAdTimes(int propType) => tableDatas.GetAdTableData(propType).CountAfter(VideosWatched(propType) + 1);

    public int GetMaxSummonAdTimes(int propType) => tableDatas.GetAdTableData(propType).summonTimes_max;

    public bool VideoSummonIsInteractable(int propType) => VideosLeft(propType) > 0 && !SummonAdInCD(propType, out _);

    /// <summary>Also tells the videos left today, as "1/2".</summary>
    public bool ReachUpperlimit_SummonAd(int propType, out string desc)
    {
        desc = $"{VideosLeft(propType)}/{tableDatas.GetAdTableData(propType).maxTimes_perday}";
        return VideosLeft(propType) == 0;
    }

    public bool SummonAdInCD(int propType, out int timeOffset)
    {
        var last = Store.GetSummonAdPlayTimes(propType).LastWatchAdTimeStamp;
        var secondsLeft = last + tableDatas.GetAdTableData(propType).countdown - TimeHelper.GetTimeStamp();
        // A stamp of 0 means no video today. With a rest of 60 seconds, 45 seconds after a video
        // this is 15; without a rest it is -1.
        timeOffset = last != 0 && secondsLeft > 0 ? (int)secondsLeft : -1;
        return timeOffset > 0;
    }

    public void StartAdCountdown()
    {
        foreach (var propType in SummonKind.All.Select(kind => kind.PropType))
        {
            if (VideosLeft(propType) > 0 && SummonAdInCD(propType, out var seconds))
            {
                // Every machine is gone through, so a countdown still running is replaced, or two
                // would post for one type.
                _countdowns.GetValueOrDefault(propType)?.Dispose();
                _countdowns[propType] = SingletonManager.UserScope.CountDown(seconds, left => MSG_SUMMON_AD_CD.Post(propType, left));
            }
        }
    }

    private static int VideosWatched(int propType) => Store.GetSummonAdPlayTimes(propType).WatchAdTimes_total;

    private int VideosLeft(int propType) =>
        Math.Max(0, tableDatas.GetAdTableData(propType).maxTimes_perday - Store.GetSummonAdPlayTimes(propType).WatchAdTimes_today);
}
