/*
 * Answers what the hero on an altar contributes, with fixed values for nobody: element, scale and
 * level 0, multiplier 1. Element and scale are read once at construction, while the level is
 * looked up at each call.
 */
namespace Game.Modes.Stronghold;

/// <summary>The hero posted on an altar; id 0 is nobody.</summary>
public sealed class StrongholdTroop(int roleID)
{
    private const int UnmatchedFactorRow = 49;
    private const int MatchedFactorRow = 388;

    public int id => roleID;

    public int element { get; } = ElementOf(roleID);

    /// <summary>How large the hero stands there.</summary>
    public float scale { get; } = roleID > 0 ? TableDatas.GetRow("lead", roleID).Float("TribalZoom") : 0;

    public int level => HaveTroop() ? SystemsManager.GetInstance().roleSystem.GetRole_Level_Exp(roleID).Level : 0;

    public static int ElementOf(int roleID) => roleID > 0 ? TableDatas.GetRow("lead", roleID).Int("Constellation") : 0;

    public bool HaveTroop() => roleID > 0;

    /// <summary>
    /// Compares the altar's element with the hero's own to choose the config row.
    /// </summary>
    public float GetMultiplier(int entityElement) =>
        HaveTroop() ? BaseConfig.Float(entityElement == element ? MatchedFactorRow : UnmatchedFactorRow) : 1;
}
