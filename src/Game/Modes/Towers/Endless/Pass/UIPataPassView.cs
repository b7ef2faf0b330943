/*
 * Supplies the shared pass window with this pass's system, host number and scenery.
 */
namespace Game.Modes.Towers;

/// <summary>The tower's pass.</summary>
public sealed class UIPataPassView : MilestonePassView
{
    protected override IMilestonePass Pass => PataPassSystem.GetInstance();

    protected override int Host => 105;

    protected override string Scenery => "TowerTerrace";
}
