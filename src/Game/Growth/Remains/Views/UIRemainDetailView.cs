/*
 * Lets the player page through the relics of one cell and spend on the selected one. Loading wires
 * the buttons once; their handlers change the model or call RemainSystem, and a success ends in
 * RefreshLocalizationFunction, which redraws from Model.selected. ShowButtons decides which
 * actions are offered and ShowChoice fills one card of the row. With DisplayTipsPanel set, the
 * same view shows a relic without choice or buttons.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The relics of one cell: what each gives, and levelling, equipping and breaking through.</summary>
public sealed class UIRemainDetailView : UIBaseView<UIRemainDetailComponents, UIRemainDetailModel>
{
    /// <summary>
    /// Used for both timing arguments of the held upgrade button; 0.05 seconds a level makes about
    /// 20 levels a second.
    /// </summary>
    private const float SecondsPerHeldLevel = 0.05f;

    private RemainSystem Remains => Model.remainSystem;

    private RemainMember Selected => Model.selected;

    public override UIModel CreateSample()
    {
        var remains = SystemsManager.GetInstance().Remain;
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_REMAINS, 3000, CurrencyObtainPass.Default);
        // When the draw yields nothing, the last unlocked relic supplies the cell, so at least one
        // must be unlocked by then.
        return new UIRemainDetailModel((remains.DrawRemain() ?? remains.GetUnlockedRemains()[^1]).Row.Cell);
    }

    protected override void OnLoadedFunction()
    {
        // Going left adds Count - 1 instead of subtracting 1, which keeps the index from turning
        // negative: with 4 relics, index 0 becomes 3, and index 2 becomes 5, which Select wraps to
        // 1.
        Ui.Left.Clicked.Add(() => Select(Model.selectedIndex + Model.remains.Count - 1));
        Ui.Right.Clicked.Add(() => Select(Model.selectedIndex + 1));
        Ui.Upgrade.Clicked.Add(Upgrade);
        LongPressListener.Repeat(Ui.Upgrade, Upgrade, SecondsPerHeldLevel, SecondsPerHeldLevel, loopsSound: true);
        Ui.Equip.Clicked.Add(Equip);
        Ui.Breakthrough.Buys(OfferBreakthrough);
    }

    protected override void RefreshLocalizationFunction()
    {
        // The level is raised to at least 1 for display, so a relic at level 0 still gets its
        // skills described as at level 1.
        var (remain, level) = (Selected, Math.Max(1, Selected.level));
        var canAct = !Model.DisplayTipsPanel && !remain.locked;
        Ui.Panel.TitleKey = remain.Row.CellName;
        Ui.Choice.Active = !Model.DisplayTipsPanel;
        Ui.Cards.Show(Model.remains, ShowChoice);
        Ui.Picture.Show(remain.Row.Icon);
        Ui.RemainName.Key = remain.Row.RemainsName;
        Ui.Level.Text = remain.locked ? Localization.Format("remain_buried") : $"{UIHelper.FormatLevel(level)} / {remain.maxLevel}";
        Ui.Stars.Active = remain.breakthroughLevel > 0;
        Ui.StarCount.Text = $"{remain.breakthroughLevel}";
        // Stays null when the relic can't be levelled here, and each line then gets no next value.
        // Otherwise it is matched to the present attributes by index, so both lists must have the
        // same order and length.
        var next = canAct && !remain.fullLevel ? Remains.GetRemainAttributes(remain.id, levelsAhead: 1) : null;
        Ui.Lines.Show(
            [.. Remains.GetRemainAttributes(remain.id).Index()],
            (line, entry) => line.Root.Show(entry.Item.AttributeID, entry.Item.Value, next?[entry.Index].Value));
        var condition = Model.DisplayTipsPanel || Remains.IsEquipped(remain) ? "" : Localization.Format("remain_when_shown");
        Ui.Skills.Show(remain.Row.SkillIds, (card, skill) => card.Root.Show(skill, level, condition));
        ShowButtons(remain, canAct);
    }

    private void ShowButtons(RemainMember remain, bool canAct)
    {
        Ui.Buttons.Active = !Model.DisplayTipsPanel;
        Ui.Equip.Active = canAct && !Remains.IsEquipped(remain);
        Ui.Upgrade.Active = canAct && !remain.fullLevel;
        Ui.Upgrade.Show(CURRENCY_TYPE_REMAINS, Remains.GetUpgradePrice(remain.id));
        Ui.Breakthrough.Active = canAct && Remains.CanBreakThroughRemain(remain.id);
        Ui.Breakthrough.Show(CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, Remains.GetBreakThroughPrice(remain.id));
        // Reads the Active flags set just above, so it must stay last: it shows only when a usable
        // relic has no equip, upgrade or breakthrough left to offer.
        Ui.Grown.Active = canAct && !Ui.Equip.Active && !Ui.Upgrade.Active && !Ui.Breakthrough.Active;
    }

    private void ShowChoice(UIRemainDetailComponents.Cell cell, RemainMember remain)
    {
        cell.Root.Name = $"Remain{remain.id}";
        cell.Card.Show(remain);
        cell.Card.IsChosen = remain == Selected;
        cell.Shown.Active = Remains.IsEquipped(remain);
        // The handler is Set rather than Added because this runs again for the same row at every
        // refresh.
        cell.Card.Clicked.Set(() => Select(Model.remains.IndexOf(remain)));
    }

    private void Select(int index)
    {
        // The remainder wraps past the last relic to the first. Handlers pass indexes of 0 or
        // more, as a negative one would stay negative.
        Model.selectedIndex = index % Model.remains.Count;
        RefreshLocalizationFunction();
    }

    private void Upgrade()
    {
        if (Remains.UpgradeRemain(Selected.id))
        {
            Celebrate();
        }
    }

    private void Equip()
    {
        if (Remains.EquipRemain(Selected.id))
        {
            UIManager.GetInstance().PlayOneShot("upgrade");
            Celebrate();
        }
    }

    /// <summary>
    /// The refresh is passed as OnDone, so the stars, the level cap and the buttons here are
    /// redrawn as soon as the breakthrough succeeds.
    /// </summary>
    private void OfferBreakthrough() => UIManager.GetInstance()
        .Open<UIRemainBreakthroughView>(new UIRemainBreakthroughModel(Selected, RefreshLocalizationFunction));

    private void Celebrate()
    {
        Ui.Picture.Bump();
        Ui.Sparks.Play();
        RefreshLocalizationFunction();
    }
}
