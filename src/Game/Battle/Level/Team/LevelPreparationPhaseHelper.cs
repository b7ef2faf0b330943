namespace Game.Battle;

/// <summary>Picks who comes along with the fighting role: the partners, or the rest of the lineup.</summary>
public static class LevelPreparationPhaseHelper
{
    private static readonly LevelPreparationPartner Partners = new();
    private static readonly LevelPreparationRoleGroup RoleGroup = new();

    public static ILevelPreparationPhase PhaseOf(int levelType) => LevelCatalogue.IsMultiRole(levelType) ? RoleGroup : Partners;
}
