namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's pass.</summary>
public sealed class UIEndlessPassView : MilestonePassView
{
    protected override IMilestonePass Pass => EndlessPassSystem.GetInstance();

    protected override int Host => 110;

    protected override int Land => 5;
}
