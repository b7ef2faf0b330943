/*
 * Ties the shared pass view to EndlessPassSystem and names its host and scenery.
 */
namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's pass.</summary>
public sealed class UIEndlessPassView : MilestonePassView
{
    protected override IMilestonePass Pass => EndlessPassSystem.GetInstance();

    protected override int Host => 110;

    protected override string Scenery => "CellarGround";
}
