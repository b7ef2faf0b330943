namespace Game.Modes.Towers;

/// <summary>The tower's pass.</summary>
public sealed class UIPataPassView : MilestonePassView
{
    private const int Host = 105;

    protected override MilestonePass Pass => PataPassSystem.GetInstance().Pass;

    protected override void ShowHeader(EventHeader header) => header.Show("pass_tower", "pass_tower_desc", Host);
}
