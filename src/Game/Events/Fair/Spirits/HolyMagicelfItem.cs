namespace Game.Events.Fair;

/// <summary>A spirit of the themes. It is owned whole or not at all, and may be used from level <paramref name="UnlockLv"/> on.</summary>
/// <param name="PopOffer">The shelf that sells it; 0 for a spirit of the pass.</param>
[Table("activity_theme_magicelf")]
public sealed record HolyMagicelfItem(
    int MagicElfID,
    int InherentQuality,
    string MagicElfSpine,
    string MagicElfNameKey,
    int MagicElfSkill01,
    string MagicElfSkillIcon01,
    int MagicElfSkill02,
    int MagicElfPiecesID,
    int UnlockLv,
    [Field("Pop_offer")] int PopOffer,
    string AttributeParameters1,
    string AttributeParameters2,
    string AttributeParameters3,
    [Field("Have_Nitial1")] float HaveNitial1,
    [Field("Have_Nitial2")] float HaveNitial2,
    [Field("Have_Nitial3")] float HaveNitial3)
{
    private const int Shown = 2;

    public (AttributeParametersMark Mark, float Value)[] Bonuses { get; } =
    [
        (AttributeParametersMark.First(AttributeParameters1), HaveNitial1),
        (AttributeParametersMark.First(AttributeParameters2), HaveNitial2),
        (AttributeParametersMark.First(AttributeParameters3), HaveNitial3),
    ];

    /// <summary>The bonuses that screens list; the third counts unseen.</summary>
    public IEnumerable<(AttributeParametersMark Mark, float Value)> ShownBonuses => Bonuses.Take(Shown);

    public IEnumerable<int> Skills => new[] { MagicElfSkill01, MagicElfSkill02 }.Where(id => id > 0);
}
