namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon's pass.</summary>
public sealed class UIEndlessPassView : MilestonePassView
{
    private const int Host = 110;

    protected override MilestonePass Pass => EndlessPassSystem.GetInstance().Pass;

    protected override void ShowHeader(EventHeader header) => header.Show("僵尸通行证标题文字", "僵尸通行证描述文字文字", Host);
}
