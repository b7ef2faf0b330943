namespace Game.Rewards;

/// <summary>Shows the props that an upgrade raised, each with its old and its new level.</summary>
public sealed class UIIntensifyView : UIBaseView<UIIntensifyComponents, UIIntensifyModel>
{
    public override UIModel CreateSample() => new UIIntensifyModel(
        [.. PropTableDatas.GetInstance().tableDatas.Values.TakeLast(8).Select((prop, i) => new PropUpgrade(prop, i + 1, 2 * i + 2))]);

    protected override void OnOpenFunction()
    {
        Ui.Cells.Show(Model.dataList, (cell, upgrade) =>
        {
            cell.Icon.Show(upgrade.Prop);
            cell.Before.Text = $"{upgrade.OldLevel}";
            cell.After.Text = $"{upgrade.NewLevel}";
        });
        Reveal.Play([.. Ui.Cells.Select(cell => cell.Root)], Ui.List, OpenScope);
    }
}
