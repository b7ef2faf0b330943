/*
 * Shows the museum's cells, the summed attributes of the unlocked relics and the button that digs
 * for another. Everything on screen is read anew from RemainSystem in RefreshLocalizationFunction,
 * which also runs when the relic currency changes or a view closes while this one is open. Tapping
 * an activated cell opens its detail view, and Draw shows off what was found.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The museum: the relic on show in each cell, what they all add up to, and the dig for the next.</summary>
public sealed class UIRemainView : UIBaseView<UIRemainComponents>
{
    private static RemainSystem Remains => SystemsManager.GetInstance().Remain;

    public override UIModel? CreateSample()
    {
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_REMAINS, 3000, CurrencyObtainPass.Default);
        for (var draw = 0; draw < 10; draw++)
        {
            Remains.DrawRemain();
        }

        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Illustration.Clicked.Add(() => UIManager.GetInstance().Open<UIRemainIllustrationView>());
        Ui.Draw.Clicked.Add(Draw);
    }

    protected override void OnOpenFunction()
    {
        // The refresh is scheduled with a zero delay instead of running inside the currency
        // callback, so the code that changed the balance can finish its own work first.
        CoinProxy.WhenChanged(CURRENCY_TYPE_REMAINS, OpenScope, () => OpenScope.After(0, RefreshLocalizationFunction));
        // Covers changes made in other views that cost none of this currency, such as equipping
        // another relic in the detail view.
        UIManager.GetInstance().OnViewClose.Add(OpenScope, _ => RefreshLocalizationFunction());
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Cells.Show(Remains.GetAllCellInfo(), ShowCell);
        Ui.Found.Format("遗物界面已发现遗物", Remains.GetUnlockedRemainsCount(), Remains.GetTotalRemainsCount());
        var totals = Remains.GetSumOfUnlockedRemainsAttributes();
        Ui.Totals.Show(totals, (line, total) => line.Root.Show(total.AttributeID, total.Value));
        // Has to follow the totals, as the empty notice replaces a list with no entries.
        Ui.Empty.Active = totals.Count == 0;
        Ui.Draw.Active = !Remains.IsAllRemainsObtained();
        Ui.Draw.Show(CURRENCY_TYPE_REMAINS, Remains.GetDrawPrice());
        Ui.DrawDot.ActiveValue = Remains.CanDrawRemain();
    }

    private static void ShowCell(UIRemainComponents.Cell line, RemainCell cell)
    {
        line.Root.Name = $"Cell{cell.id}";
        line.Title.Key = cell.name;
        line.Card.Show(cell);
        line.Card.Clicked.Set(() =>
        {
            // Checked at the tap and not when the cell is drawn, so the answer fits the state of
            // that moment.
            if (Remains.IsCellActivated(cell.id))
            {
                UIManager.GetInstance().Open<UIRemainDetailView>(new UIRemainDetailModel(cell.id));
                return;
            }

            UICommonTools.ShowTips("遗物界面未拥有tips文字");
        });
    }

    private void Draw()
    {
        // A null result means that nothing was drawn, and then neither the digger nor the showcase
        // plays.
        if (Remains.DrawRemain() is { } found)
        {
            Ui.Digger.PlayOnce("attack");
            UIShowcaseView.Show(found.Row.Look, "remain_found", found.Row.Look.Name);
        }
    }
}
