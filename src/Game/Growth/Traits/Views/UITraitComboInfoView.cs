/*
 * Lists each combo with one line per level, read from the table cache, and compares the lines with
 * the level that the slots in use reach. It keeps no state, so a refresh is enough to bring it up
 * to date.
 */
namespace Game.Growth;

/// <summary>What each combo gives at each level, with the level reached picked out.</summary>
public sealed class UITraitComboInfoView : UIBaseView<UITraitComboInfoComponents>
{
    protected override void RefreshLocalizationFunction() => Ui.Combos.Show(Rows<TraitCombo>.All, (card, combo) =>
    {
        var reached = UITraitHelper.GetComboLv(combo.ID);
        card.Root.Show(combo.ComboMap);
        card.Icon.Show(combo.ComboIcon);
        card.Title.Key = combo.ComboName;
        card.Level.Format("特性组合等级key", Math.Max(0, reached));
        card.Lines.Show([.. GameServer.GetInstance().TableCache.TrcCacheData.GetLevelInfo(combo.ID).Index()], (line, row) =>
        {
            // Index 0 is level 1. When the level reached is 0 or -1, no line matches and none is
            // picked out.
            var level = row.Index + 1;
            line.Root.Text = UITraitHelper.GetDescOfCombo(combo.ID, level, UITraitHelper.GetNeedLv(row.Item));
            line.Root.Color = Theme.ColorOf(level == reached ? "text-up" : "text-sub");
        });
    });
}
