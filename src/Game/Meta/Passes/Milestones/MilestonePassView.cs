namespace Game.Meta;

/// <summary>A milestone pass, a sheet for each of its groups.</summary>
public abstract class MilestonePassView : TrackPassView
{
    protected abstract IMilestonePass Pass { get; }

    protected abstract int Host { get; }

    protected override PassLadder Ladder => Pass.LadderOf(Pass.Groups[Sheet]);

    protected override string ProgressText => Localization.Format("pass_floor_reached", Math.Max(0, Pass.CurLayer));

    protected override IReadOnlyList<(string TitleKey, bool IsOpen, bool HasRedpoint)> Sheets =>
        [.. Pass.Groups.Select(group => (group.MarkKey, Pass.CurLayer >= group.OpenFloor, Pass.LadderOf(group).HasClaimable))];

    protected override void ShowHeader(EventHeader header) =>
        header.Show($"{Pass.TextPrefix}标题文字", $"{Pass.TextPrefix}描述文字文字", Host);
}
