/// <summary>Counts the videos watched. So far there are none to watch, so every daily limit counts as reached.</summary>
public sealed class AdProxy : SingletonObject<AdProxy>
{
    public bool ReachUpperLimit_TodayPlayTimes(int adID, out string text)
    {
        text = $"0/{TableDatas.GetRow("advertisement", adID).Int("MaxTimes")}";
        return true;
    }
}
