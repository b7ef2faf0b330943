namespace Game.Modes.Dungeons;

/// <summary>How far the player has come in each dungeon.</summary>
public sealed class DungeonProxy : ArchiveStore<DungeonProxy, RTSDungeon>
{
    public const int Not_Begin_Number = -1;

    // Older saves hold level ids, whose last three digits are the number.
    private const int NumbersPerType = 1000;

    public int GetMaxCompletedLevel(int typeID)
    {
        ConfirmExist(typeID);
        return Data.Data[typeID];
    }

    public bool HasBegan(int typeID) => GetMaxCompletedLevel(typeID) != Not_Begin_Number;

    /// <summary>Notes the highest cleared level, whatever stood there before; a settlement only reports what is higher.</summary>
    public void Completed(int typeID, int level) => Data.Data.Modify(typeID, level);

    public override void OnFinished()
    {
        foreach (var (type, level) in Data.Data.Where(pair => pair.Value > NumbersPerType).ToList())
        {
            Data.Data.Modify(type, level % NumbersPerType);
        }
    }

    private void ConfirmExist(int typeID)
    {
        if (!Data.Data.ContainsKey(typeID))
        {
            Data.Data.Add(typeID, Not_Begin_Number);
        }
    }
}
