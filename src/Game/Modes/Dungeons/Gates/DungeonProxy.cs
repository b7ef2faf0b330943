namespace Game.Modes.Dungeons;

/// <summary>How far the player has come in each dungeon.</summary>
public sealed class DungeonProxy : ArchiveStore<DungeonProxy, RTSDungeon>
{
    public const int Not_Begin_Number = -1;

    // Older saves hold level ids, whose last three digits are the number.
    private const int NumbersPerType = 1000;

    public int GetMaxCompletedLevel(int typeID) => Data.Data.GetValueOrDefault(typeID, Not_Begin_Number);

    /// <summary>Notes a cleared level, unless a higher one has been cleared before.</summary>
    public void Completed(int typeID, int level)
    {
        if (level > GetMaxCompletedLevel(typeID))
        {
            Data.Data.Modify(typeID, level);
        }
    }

    public override void OnFinished()
    {
        foreach (var (type, level) in Data.Data.Where(pair => pair.Value > NumbersPerType).ToList())
        {
            Data.Data.Modify(type, level % NumbersPerType);
        }
    }
}
