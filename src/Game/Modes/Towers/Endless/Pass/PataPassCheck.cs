/*
 * Gives the shared table check its last floor by counting the endless tower's levels.
 */
namespace Game.Modes.Towers;

public sealed class PataPassCheck : MilestoneTableCheck<PataPassGroup, PataPassReward>
{
    protected override int LastFloor =>
        LevelTableDataCenter.GetInstance().Levels.Values.Count(level => level.levelType == GameConstants.LEVEL_TYPE_TOWER);
}
