namespace Game.Events.Sheep;

/// <summary>The levels of one run of the scheduled activity, and the drop for clearing them all.</summary>
public sealed record SheepLevelSelectData(int ActivityID, int[] LevelIDs, int DropID)
{
    public int MaxLevel => LevelIDs.Length;

    /// <summary>Reads "first level, last level and final drop" from the activity's row.</summary>
    public static SheepLevelSelectData Create(int activityID)
    {
        var row = Rows<EventOpenRow>.Find(activityID)
            ?? Rows<EventOpenRow>.All.First(row => row.Type == SheepLevelSelectProxy.ActivityType);
        return Array.ConvertAll(row.EventArg.Split('&'), int.Parse) is [var first, var last, var drop]
            ? new SheepLevelSelectData(activityID, [.. Enumerable.Range(first, last - first + 1)], drop)
            : throw new FormatException($"Activity {row.ID} does not name its sheep levels.");
    }

    /// <summary>The row of "sheep_reward" of a level, which counts from 1.</summary>
    public int GetLevelID(int level) => LevelIDs[level - 1];
}
