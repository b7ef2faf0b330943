namespace Game.Events.PurchaseEvents;

/// <summary>The player's place on the levels of a purchase event. Once all are won, the last can be played again for fun.</summary>
/// <param name="data">The saved place.</param>
/// <param name="levelID2AwardID">The drop of each level; its keys are the ladder.</param>
public sealed class MonsterStompLevelProgressProxy(RTSMonsterStompLevelProgressData data, SortedList<int, int> levelID2AwardID)
{
    public const int CLEAR_ALL_LEVEL = -1;

    public IList<int> LevelIDs => levelID2AwardID.Keys;

    public IReadOnlyDictionary<int, int> LevelID2AwardID => levelID2AwardID;

    public int CurrentLevelID
    {
        get => IsMaxLevel() ? GetMaxLevel() : Math.Clamp(data.CurrentLevelID, LevelIDs[0], GetMaxLevel());
        set => data.CurrentLevelID = value < 0 ? CLEAR_ALL_LEVEL : Math.Clamp(value, LevelIDs[0], GetMaxLevel());
    }

    /// <summary>Whether every level has been won.</summary>
    public bool IsMaxLevel() => data.CurrentLevelID == CLEAR_ALL_LEVEL;

    public int GetMaxLevel() => LevelIDs[^1];

    /// <summary>False, with <see cref="CLEAR_ALL_LEVEL"/>, after the last level and for one that is not on the ladder.</summary>
    public bool NextLevelID(int levelID, out int nextLevelID)
    {
        var next = levelID2AwardID.IndexOfKey(levelID) + 1;
        var exists = next > 0 && next < LevelIDs.Count;
        nextLevelID = exists ? LevelIDs[next] : CLEAR_ALL_LEVEL;
        return exists;
    }

    public void ToNextLevel()
    {
        var current = CurrentLevelID;
        if (!data.CompletedLevelIDs.Contains(current))
        {
            data.CompletedLevelIDs.Add(current);
        }

        NextLevelID(current, out var next);
        CurrentLevelID = next;
    }
}
