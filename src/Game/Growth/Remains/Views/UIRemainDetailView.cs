using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The relics of one cell: what each gives, and levelling, equipping and breaking through.</summary>
public sealed class UIRemainDetailView : UIBaseView<UIRemainDetailComponents, UIRemainDetailModel>
{
    private static RemainSystem Remains => SystemsManager.GetInstance().Remain;

    private RemainMember Selected => Model.selected;

    public override UIModel CreateSample()
    {
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_REMAINS, 3000, CurrencyObtainPass.Default);
        var found = Remains.DrawRemain() ?? Remains.GetUnlockedRemains()[^1];
        return new UIRemainDetailModel(Remains.GetCellRemains(found.Row.Cell), found);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Upgrade.Clicked.Add(Upgrade);
        LongPressListener.Repeat(Ui.Upgrade, Upgrade);
        Ui.Equip.Clicked.Add(() => Celebrate(Remains.EquipRemain(Selected.id)));
        Ui.Breakthrough.Buys(OfferBreakthrough);
    }

    protected override void RefreshLocalizationFunction()
    {
        var (remain, level) = (Selected, Math.Max(1, Selected.level));
        var canAct = !Model.DisplayTipsPanel && !remain.locked;
        Ui.Panel.TitleKey = remain.Row.CellName;
        Ui.Choice.Active = !Model.DisplayTipsPanel;
        Ui.Cards.Show(Model.remains, ShowChoice);
        Ui.Picture.Show(remain.Row.Icon);
        Ui.RemainName.Key = remain.Row.RemainsName;
        Ui.Level.Text = remain.locked ? Localization.Format("remain_buried") : $"{RoleTexts.Level(level)} / {remain.maxLevel}";
        Ui.Stars.Active = remain.breakthroughLevel > 0;
        Ui.StarCount.Text = $"{remain.breakthroughLevel}";
        Ui.Lines.Show([.. Enumerable.Range(0, RemainSystem.ListedAttributes)], (line, index) => line.Root.Show(
            remain.Row.Marks[index].affectedAttributeID,
            remain.GetAttrValue(index, level),
            canAct && !remain.fullLevel ? remain.GetAttrValue(index, level + 1) : null));
        var condition = Model.DisplayTipsPanel || Remains.IsEquipped(remain) ? "" : Localization.Format("remain_when_shown");
        Ui.Skills.Show(remain.Row.SkillIds, (card, skill) => card.Root.Show(skill, level, condition));
        ShowButtons(remain, canAct);
    }

    private void ShowButtons(RemainMember remain, bool canAct)
    {
        Ui.Buttons.Active = !Model.DisplayTipsPanel;
        Ui.Equip.Active = canAct && !Remains.IsEquipped(remain);
        Ui.Upgrade.Active = canAct && !remain.fullLevel;
        Ui.Upgrade.Show(CURRENCY_TYPE_REMAINS, remain.UpgradePrice);
        Ui.Breakthrough.Active = canAct && remain is { fullLevel: true, fullBreakthrough: false };
        Ui.Breakthrough.Show(CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, remain.breakthroughPrice);
    }

    private void ShowChoice(UIRemainDetailComponents.Cell cell, RemainMember remain)
    {
        cell.Root.Name = $"Remain{remain.id}";
        cell.Card.Show(remain);
        cell.Card.IsChosen = remain == Selected;
        cell.Shown.Active = Remains.IsEquipped(remain);
        cell.Card.Clicked.Set(() =>
        {
            Model.selected = remain;
            RefreshLocalizationFunction();
        });
    }

    private void Upgrade() => Celebrate(Remains.UpgradeRemain(Selected.id));

    private void OfferBreakthrough() => UIManager.GetInstance()
        .Open<UIRemainBreakthroughView>(new UIRemainBreakthroughModel(Selected, RefreshLocalizationFunction));

    private void Celebrate(bool isDone)
    {
        if (isDone)
        {
            UIManager.GetInstance().PlayOneShot("upgrade");
            Ui.Picture.Bump();
            Ui.Sparks.Play();
            RefreshLocalizationFunction();
        }
    }
}
