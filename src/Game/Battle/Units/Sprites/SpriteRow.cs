namespace Game.Battle;

/// <summary>What a unit reads from its row; the attributes in the same row are read by <see cref="PropertyTableDatas"/>.</summary>
/// <param name="StandOff">The gap that a defender keeps to its target, in world units.</param>
/// <param name="Music">The sound of its defeat.</param>
[Table(GameConstants.TABLE_SPRITE)]
public sealed record SpriteRow(
    int ID,
    int Type,
    int GraphicType,
    string ResourcesName,
    int[] SkillManifest,
    string AI,
    int Tag,
    DynamicAttribute DynamicAttribute,
    string DeadRes,
    string DeadAction,
    int LevelType,
    float DropGold,
    int DropGold_power,
    string Music,
    string HitEffects,
    int BornMove,
    float StandOff,
    string NameKey)
{
    public bool IsBoss => Tag == GameConstants.SPRITE_TAG_BOSS;

    /// <summary>Whether the unit's numbers grow with the level's difficulty.</summary>
    public bool GrowsWithLevel => LevelType == 1;

    public int[] SkillIds => [.. SkillManifest.Where(id => id != 0)];
}
