namespace Game.Growth;

/// <summary>The catalogue of every relic, cell by cell; a tap tells what one gives.</summary>
public sealed class UIRemainIllustrationView : UIBaseView<UIRemainIllustrationComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        var system = SystemsManager.GetInstance().Remain;
        Ui.Groups.Show([.. system.Places.Select(system.GetCellRemains)], (group, members) =>
        {
            group.Title.Key = members[0].Row.CellName;
            group.Cards.Show(members, (cell, remain) =>
            {
                cell.Card.Show(remain);
                cell.Caption.Key = remain.Row.RemainsName;
                cell.Card.Clicked.Set(() => UITipsHelper.DisplayTips(UITipsType.RemainsTips, remain.id));
            });
        });
    }
}
