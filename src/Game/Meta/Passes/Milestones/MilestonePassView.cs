namespace Game.Meta;

/// <summary>A milestone pass, a tab for each of its groups.</summary>
public abstract class MilestonePassView : TrackPassView
{
    protected abstract MilestonePass Pass { get; }

    protected override PassLadder Ladder => Pass.LadderOf(Pass.Groups[Sheet]);

    protected override string ProgressText => Localization.Format("pass_floor_reached", Pass.CurLayer);

    protected override IReadOnlyList<(string TitleKey, bool IsOpen, bool HasRedpoint)> Sheets =>
        [.. Pass.Groups.Select(group => (group.BookmarkKey, Pass.CurLayer >= group.OpenFloor, Pass.LadderOf(group).HasClaimable))];
}
