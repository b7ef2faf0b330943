namespace Game.Modes.Fishing;

/// <summary>What a bait does and where; from the bait box it can be put on the hook.</summary>
public sealed class UIFishBaitTipsView : UIBaseView<UIFishBaitTipsComponents, UIFishBaitTipsModel>
{
    public override UIModel CreateSample() => new UIFishBaitTipsModel(Rows<FishBaitTableData>.All[^1], displaySwitchButton: true);

    [Tips(UITipsType.FishBait)]
    internal static void ShowTips(object?[] args) =>
        UIManager.GetInstance().Open<UIFishBaitTipsView>(new UIFishBaitTipsModel(Rows<FishBaitTableData>.Get((int)args[0]!)));

    protected override void OnLoadedFunction() => Ui.Use.Clicked.Add(() =>
    {
        if (!Model.Bait.WorksIn(FishPondProxy.GetInstance().CurrentFishPondID))
        {
            UICommonTools.ShowTips("鱼饵非适用渔场");
            return;
        }

        FishBaitProxy.GetInstance().SwitchFishBait(Model.Bait);
        CloseSelf();
    });

    protected override void RefreshLocalizationFunction()
    {
        var (bait, stock) = (Model.Bait, FishBaitProxy.GetInstance());
        Ui.Card.Show(bait.Look);
        (Ui.BaitName.Key, Ui.Story.Key) = (bait.FishBaitName, bait.FishBaitDescribe);
        Ui.Pond.Text = DataCenter.FishingLevelsConfigData.Data.GetValueOrDefault(bait.Ground)?.Name ?? Localization.Format("基础鱼饵");
        Ui.Lines.Show(bait.Bonuses, (line, bonus) => line.Root.Show(bonus));
        (Ui.Use.Active, Ui.Use.Interactable) = (Model.DisplaySwitchButton, bait != stock.Current && stock.Has(bait));
    }
}
