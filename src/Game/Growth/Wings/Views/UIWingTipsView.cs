/*
 * Opens through the static Show, whose first argument must be a boxed int with the skin's id. The
 * fields are filled from that table row and from WingSkins.Describe, which reads the player's own
 * stars.
 */
namespace Game.Growth;

/// <summary>Describes a wing skin that was tapped among rewards.</summary>
public sealed class UIWingTipsView : UIBaseView<UIWingTipsComponents, UIWingTipsModle>
{
    public override UIModel CreateSample() => new UIWingTipsModle(Rows<WingAvatarTableData>.All[^1].id);

    [Tips(UITipsType.Wing)]
    internal static void Show(object?[] args) => UIManager.GetInstance().Open<UIWingTipsView>(new UIWingTipsModle((int)args[0]!));

    protected override void RefreshLocalizationFunction()
    {
        var row = Rows<WingAvatarTableData>.Get(Model.wingID);
        var skin = WingSkins.Describe(row);
        Ui.Wings.Figure = row.assetName;
        Ui.SkinName.Text = skin.Look.Name;
        Ui.Owning.Active = !row.IsFree;
        // At the top star NextBonus is null, so the current value fills both places.
        Ui.Bonus.Show(skin.Bonus.AttributeID, skin.Bonus.Value, skin.NextBonus ?? skin.Bonus.Value);
        Ui.Skill.Show(skin.Skill.ID, level: 1, icon: skin.Skill.Icon);
    }
}
