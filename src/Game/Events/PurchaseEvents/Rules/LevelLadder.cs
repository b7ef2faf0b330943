namespace Game.Events.PurchaseEvents;

/// <summary>The levels of a mini game, numbered from 1. Each pays once; after the last, that one can be played again for fun.</summary>
public sealed class LevelLadder(RTSMonsterStompLevelProgressData data, int levels, Func<int, int> dropOf, CurrencyObtainPass reason)
{
    public const int CLEAR_ALL_LEVEL = -1;

    public int MaxLevel => levels;

    public bool IsMaxLevel => data.CurrentLevelID == CLEAR_ALL_LEVEL;

    public int CurrentLevelID => IsMaxLevel ? levels : Math.Clamp(data.CurrentLevelID, 1, levels);

    public bool IsCompleted(int level) => IsMaxLevel || level < CurrentLevelID;

    public int DropOf(int level) => dropOf(level);

    public void GoTo(int level) => data.CurrentLevelID = Math.Clamp(level, 1, levels);

    /// <summary>Pays for the current level and moves on.</summary>
    public DropResult ToNextLevel()
    {
        if (IsMaxLevel)
        {
            return new DropResult();
        }

        var level = CurrentLevelID;
        data.CompletedLevelIDs.Add(level);
        data.CurrentLevelID = level < levels ? level + 1 : CLEAR_ALL_LEVEL;
        return DropSystem.GetInstance().Drop(dropOf(level), reason);
    }
}
