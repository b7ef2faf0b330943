/*
 * Gives the shared milestone check the dungeon's highest layer as last floor.
 */
namespace Game.Modes.Dungeons;

public sealed class EndlessPassCheck : MilestoneTableCheck<EndlessPassGroup, EndlessPassReward>
{
    protected override int LastFloor => EndlessDungeonProxy.Layers.GetMaxLayerID();
}
