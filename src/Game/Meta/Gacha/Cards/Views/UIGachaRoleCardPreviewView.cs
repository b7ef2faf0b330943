/*
 * Builds its lines from the pool tables on each refresh and asks EnableJoin of each reward anew,
 * so a hero gained since then can unlock one.
 */
namespace Game.Meta;

/// <summary>Every group of a pool with its chance; rewards that the player cannot draw yet come last, locked.</summary>
public sealed class UIGachaRoleCardPreviewView : UIBaseView<UIGachaRoleCardPreviewComponents, UIGachaRoleCardPreviewModel>
{
    public override UIModel CreateSample() => new UIGachaRoleCardPreviewModel(Rows<GachaRoleCardTableData>.All[0].normalPoolID);

    protected override void RefreshLocalizationFunction() =>
        Ui.Groups.Show(GachaRoleCardPoolTableData.GetPoolTableDataList(Model.poolID), static (line, group) =>
        {
            // The chance is the group's part of the pool's summed showWeight: 30 of 120 reads
            // 25.00%.
            line.Title.Format(group.showTextKey, group.showWeightString);
            // Only the drawable rewards are reversed: A, B and C with B locked appear as C, A, B.
            line.Rewards.Cards.Show(
                [.. group.Rewards.Where(row => row.EnableJoin).Reverse(), .. group.Rewards.Where(row => !row.EnableJoin)],
                static (card, row) =>
                {
                    card.Root.Show(row.ToReward());
                    card.Root.IsLocked = !row.EnableJoin;
                });
        });
}
