namespace Game.Growth;

/// <summary>A skin of the wings.</summary>
[Table("wing")]
public sealed record WingAvatarTableData(
    int id,
    [Field("Name")] string nameKey,
    [Field("Icon")] string iconName,
    [Field("Res")] string assetName,
    [Field("Color")] int quality,
    [Field("Skill")] int passiveSkillID,
    int[] SkillUnlock,
    int purchaseType)
{
    public bool IsFree => purchaseType == 0;

    public (int Stage, int Level) conditionOfUnlockPassiveSkill => SkillUnlock is [var stage, var level] ? (stage, level) : (0, 0);
}
