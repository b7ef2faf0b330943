namespace Game.Meta;

/// <summary>The video summon of one prop type: its daily limit, its rest in seconds and its growing count.</summary>
public readonly record struct SummonAdTableData(
    int maxTimes_perday, int countdown, int summonTimes_initial, int summonTimes_max, int summonTimes_increase)
{
    public int CountAfter(int videosWatched) =>
        Math.Min(summonTimes_max, Math.Max(summonTimes_initial, summonTimes_initial + videosWatched * summonTimes_increase));
}
