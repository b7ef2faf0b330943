namespace Game.Modes.Dungeons;

/// <summary>A fight that a step can offer.</summary>
[Table("legion_level")]
public sealed record AssaultTag(int ID, int TagType, int LevelID, string TagIcon, int TagEntryLibID)
{
    private const int BossType = 2;

    public bool IsBoss => TagType == BossType;
}
