/*
 * Fills one line per merge when it opens, then hands the icons to Reveal, which hides them and
 * pops them in one by one. PropGrowthSystem listens for this view's close, by its type name, to
 * open the next held-back upgrade result.
 */
namespace Game.Rewards;

/// <summary>Shows which spare copies were merged, and into what.</summary>
public sealed class UIPropMergeView : UIBaseView<UIPropMergeComponents, UIPropMergeModel>
{
    private static PropTableDatas Catalogue => PropTableDatas.GetInstance();

    public override UIModel CreateSample() => new UIPropMergeModel(
    [
        .. Catalogue.tableDatas.Values.Where(prop => prop.syntheticTargetID > 0).TakeLast(3)
            .Select(prop => new PropMerge(prop.id, 10, prop.syntheticTargetID, 2)),
    ]);

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        Ui.Lines.Show(Model.mergeResult, (line, merge) =>
        {
            line.Source.Show(Catalogue.GetPropTableData(merge.SourceID));
            line.Consumed.Text = $"{merge.Consumed}";
            line.Target.Show(Catalogue.GetPropTableData(merge.TargetID));
            line.Made.Text = $"{merge.Made}";
        });
        // Two merges appear as source 1, source 2, arrow, target 1, target 2.
        Reveal.Play([.. Ui.Lines.Select(line => line.Source), Ui.Arrow, .. Ui.Lines.Select(line => line.Target)], Ui.List, OpenScope);
    }
}
