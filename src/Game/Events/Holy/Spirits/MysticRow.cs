/*
 * Holds a spirit's fixed data, and derives from it the skills it lends and its look as a reward.
 */
namespace Game.Events.Holy;

/// <summary>A spirit of the sanctuary. Its pieces have the same id in "holyrealm_magicelfpieces".</summary>
[Table(Table)]
public sealed record MysticRow(
    int ID,
    [Field("InherentQuality")] int inherent,
    [Field("MagicElfSpine")] string spine,
    [Field("MagicElfNameKey")] string name,
    [Field("MagicElfSkill01")] int skill1,
    [Field("MagicElfSkill02")] int skill2,
    [Field("MagicElfSkillIcon01")] string skillIcon,
    [Field("MagicElfIcon")] string icon,
    [Field("PiecePrice")] int composePrice)
{
    public const string Table = "holyrealm_magicelf";

    /// <summary>
    /// A skill column without a positive id is skipped: 0 and 12 give only 12, so a spirit may lend
    /// none, one or two.
    /// </summary>
    public IEnumerable<int> Skills => new[] { skill1, skill2 }.Where(id => id > 0);

    public RewardLook Look => new(Localization.Format(name), icon, inherent);
}
