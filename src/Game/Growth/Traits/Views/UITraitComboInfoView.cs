namespace Game.Growth;

/// <summary>What each combo gives at each level, with the level reached picked out.</summary>
public sealed class UITraitComboInfoView : UIBaseView<UITraitComboInfoComponents>
{
    protected override void RefreshLocalizationFunction() => Ui.Combos.Show(Rows<TraitCombo>.All, (card, combo) =>
    {
        var reached = combo.LevelIn(TraitProxy.GetInstance().Slots);
        card.Icon.Show(combo.ComboIcon);
        card.Title.Key = combo.ComboName;
        card.Level.Format("特性组合等级key", reached);
        card.Lines.Show([.. Enumerable.Range(1, combo.Levels.Count)], (line, level) =>
        {
            line.Root.Text = combo.Describe(level);
            line.Root.Color = Theme.ColorOf(level == reached ? "text-up" : "text-sub");
        });
    });
}
