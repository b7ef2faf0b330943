namespace Game.Battle;

/// <summary>The card of a skill: picture, level, copies towards the next, and a button to equip it or take it off.</summary>
public sealed class UISkillmentItemView : Button
{
    public Button Toggle => Parts.Toggle;

    private UISkillmentItemComponents Parts => field ??= UISkillmentItemComponents.Bind(this);

    public void Show(SkillProp skill, bool isEquipped)
    {
        Show(skill.Row.qualityTableData.frameName);
        Parts.Picture.Show(skill.Row.iconName);
        Parts.Picture.Color = Theme.ColorOf(skill.IsOwned ? "white" : "locked");
        Parts.Padlock.Active = !skill.IsOwned;
        Parts.Worn.Active = isEquipped;
        Parts.Title.Key = skill.Row.nameKey;
        Parts.Level.Text = UIHelper.FormatLevel(skill.Level);
        Parts.UpArrow.Active = skill.CanUpgrade;
        skill.ShowCopies(Parts.Copies, Parts.CopiesText);
        Toggle.Active = skill.IsOwned;
        Toggle.Wear(isEquipped ? "undo" : "confirm");
        Parts.ToggleGlyph.Show(isEquipped ? "ui-glyph-minus" : "ui-glyph-plus");
    }
}
