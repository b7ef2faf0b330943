namespace Game.Modes.Dungeons;

/// <summary>What the member at one place of the team adds to the ring.</summary>
[Table("legion_team")]
public sealed record AssaultTeamBonus(int ID, int EffectType, int EffectArg, string TitleKey, string TipsKey)
{
    public const int LevelUp = 1;
    public const int Quality = 2;

    public static int Sum(int effectType, int teamSize) =>
        Rows<AssaultTeamBonus>.All.Where(bonus => bonus.ID <= teamSize && bonus.EffectType == effectType).Sum(bonus => bonus.EffectArg);
}
