namespace Game.Growth;

/// <summary>The spirit that a constellation wakes: one of the sanctuary's, with skills of its own.</summary>
[Table("collection_magicelf")]
public sealed record CollectionMagicelfTableData(
    int id,
    [Field("InherentQuality")] int inherent,
    [Field("MagicElfSpine")] string spine,
    [Field("MagicElfNameKey")] string name,
    [Field("MagicElfSkill01")] int skill1,
    [Field("MagicElfSkill02")] int skill2,
    [Field("MagicElfIcon")] string icon,
    [Field("MagicElfSkillIcon01")] string skillIcon)
{
    public RewardLook Look => new(Localization.Format(name), "", inherent, Figure: spine);
}
