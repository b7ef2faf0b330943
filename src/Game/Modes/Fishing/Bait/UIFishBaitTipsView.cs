/*
 * Shows one bait with its bonuses and its pond. Opened through ShowTips it has no switch button;
 * UIFishBaitView opens it with one. A click on that button checks the pond, leaves the stock check
 * to FishBaitSystem and closes the view.
 */
namespace Game.Modes.Fishing;

/// <summary>What a bait does and where; from the bait box it can be put on the hook.</summary>
public sealed class UIFishBaitTipsView : UIBaseView<UIFishBaitTipsComponents, UIFishBaitTipsModel>
{
    public override UIModel CreateSample() => new UIFishBaitTipsModel(Rows<FishBaitTableData>.All[^1], displaySwitchButton: true);

    /// <summary>
    /// The first argument must be a boxed int with the bait's ID; a boxed long would fail at the
    /// cast.
    /// </summary>
    [Tips(UITipsType.FishBait)]
    internal static void ShowTips(object?[] args) =>
        UIManager.GetInstance().Open<UIFishBaitTipsView>(new UIFishBaitTipsModel(Rows<FishBaitTableData>.Get((int)args[0]!)));

    protected override void OnLoadedFunction() => Ui.Use.Clicked.Add(() =>
    {
        // The pond is checked here because SwitchFishBait looks only at the stock. On a mismatch
        // the view stays open.
        if (!Model.Bait.WorksIn(FishPondProxy.GetInstance().CurrentFishPondID))
        {
            UICommonTools.ShowTips("鱼饵非适用渔场");
            return;
        }

        FishBaitSystem.SwitchFishBait(Model.Bait);
        CloseSelf();
    });

    protected override void RefreshLocalizationFunction()
    {
        var (bait, stock) = (Model.Bait, FishBaitProxy.GetInstance());
        Ui.Card.Show(bait.Look);
        (Ui.BaitName.Key, Ui.Story.Key) = (bait.FishBaitName, bait.FishBaitDescribe);
        Ui.Lines.Show(bait.Bonuses, (line, bonus) => line.Root.Show(
            Localization.Format(FishAttributeTableDatas.GetTableData(bonus.Key)?.DescribeKey), $"+{bonus.Text}", icon: bonus.Icon));
        // A Ground that is no pond gives null, and ShowPond then hides the pond box.
        ShowPond(DataCenter.FishingLevelsConfigData.Data.GetValueOrDefault(bait.Ground));
        Ui.Use.Active = Model.DisplaySwitchButton;
        // Being in use is tested first, then the stock; the reason is null only for a bait that is
        // in stock and not on the hook.
        Ui.Use.RestsFor(bait == stock.Current ? "prop_in_use" : stock.Has(bait) ? null : "fish_no_bait");
    }

    private void ShowPond(FishingLevelConfig? pond)
    {
        Ui.Pond.Active = pond != null;
        if (pond != null)
        {
            Ui.PondName.Text = pond.Name;
            Ui.Isle.ShowIsle(pond);
            Ui.Padlock.Active = !FishPondProxy.GetInstance().IsUnlocked(pond.ID);
        }
    }
}
