/*
 * Shows a milestone pass as a track screen with a sheet for each group. The selected sheet picks
 * Group, from which the ladder, the offer and the purchase are taken, while rules and claims stay
 * in Pass. While the screen is open, the pass's messages refresh the sheets and show the paid
 * track's unlocking.
 */
namespace Game.Meta;

/// <summary>A milestone pass, a sheet for each of its groups.</summary>
public abstract class MilestonePassView : TrackPassView
{
    private const int PaidTrack = 1;

    protected abstract IMilestonePass Pass { get; }

    protected abstract int Host { get; }

    /// <summary>The view file of the ground that the host stands on.</summary>
    protected abstract string Scenery { get; }

    protected override PassLadder Ladder => Pass.LadderOf(Group);

    protected override string ProgressText => Localization.Format("pass_floor_reached", Math.Max(0, Pass.CurLayer));

    /// <summary>
    /// Reaching the opening floor is enough: with OpenFloor 100, layer 99 fails the test and layer
    /// 100 passes.
    /// </summary>
    protected override IReadOnlyList<PassSheet> Sheets =>
    [
        .. Pass.Groups.Select(group => new PassSheet(
            group.MarkKey, Pass.RedPointGroup.Contains(group.Id), Pass.CurLayer >= group.OpenFloor, group.UnlockKey)),
    ];

    private MilestoneGroup Group => Pass.Groups[Sheet];

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        // Group is read at the click, so the purchase is for the sheet selected then.
        Ui.Offer.Clicked.Add(() => Pass.OnGetVip(Group.ProductId));
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        Pass.RedPoints.Listen(OpenScope, _ => RefreshSheets());
        Pass.GotVip.Listen(OpenScope, () => ShowUnlock(PaidTrack));
    }

    protected override void ShowHeader(EventHeader header)
    {
        header.ShowScenery(Scenery);
        header.Show($"{Pass.TextPrefix}标题文字", $"{Pass.TextPrefix}描述文字文字", Host);
    }

    protected override bool ShowOffer(PassOffer offer)
    {
        offer.Show($"购买{Pass.TextPrefix}按钮文字", $"购买{Pass.TextPrefix}价值文字", Group.ProductId);
        return !Pass.IsVipByGroup(Group.Id);
    }
}
