/*
 * Shows a layer's milestone prizes as claimed, due or not yet reached, as EndlessDungeonProxy
 * answers for each. A claim takes the due drops of all layers from the store, grants and shows
 * them, and then posts a message.
 */
namespace Game.Modes.Dungeons;

/// <summary>The three first-clear rewards of a layer. A tap on one that is due claims all that are due, in any layer.</summary>
public sealed class EndlessMilestones : Row
{
    private static EndlessDungeonProxy Store => EndlessDungeonProxy.GetInstance();

    private EndlessMilestonesComponents Parts => field ??= EndlessMilestonesComponents.Bind(this);

    public void Show(EndlessDungeonTableDataItem layer) => Parts.Points.Show([.. layer.DropIDs.Index()], (point, drop) =>
    {
        // The store counts milestones across layers: the first one of layer 2 is number 4, and is
        // received once the received count is 4 or more.
        var isReceived = Store.IsReceived(layer.ID, drop.Index);
        var isDue = !isReceived && Store.IsReached(layer.ID, drop.Index);
        point.Root.Name = $"Point{drop.Index}";
        point.Prize.Show(DropSystem.GetInstance().GetPossibleDrop(drop.Item).Items[0]);
        (point.Prize.IsClaimed, point.Prize.IsChosen, point.Prize.OpensTips) = (isReceived, isDue, !isDue);
        point.Prize.Clicked.Set(Claim);
        point.Dot.ActiveValue = isDue;
        point.Wave.Format("endless_wave", EndlessDungeonProxy.Milestones[drop.Index]);
    });

    private static void Claim()
    {
        // Every prize calls Claim, even one that is not due, so this check keeps an empty claim
        // from showing a reward window.
        if (Store.CanReceive())
        {
            // TryGetFirstReward marks the drops as claimed when it returns them, so they must be
            // granted right here.
            var granted = DropSystemHelper.DropGroup(Store.TryGetFirstReward(), CurrencyObtainPass.无尽地牢);
            UICommonTools.ShowRewards(DropSystemHelper.MergeDropResult(granted));
            MSG_ENDLESS_DUNGEON_RECEIVED_REWARD.Post();
        }
    }
}
