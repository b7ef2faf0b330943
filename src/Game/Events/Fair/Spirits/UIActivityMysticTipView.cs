/*
 * Shows a spirit straight from its table row, with its first skill at level 1, so it needs neither
 * a run nor ownership. ShowTip opens it for the ActivityMystic tip.
 */
namespace Game.Events.Fair;

/// <summary>A look at a theme's spirit among the rewards: its figure and its skill.</summary>
public sealed class UIActivityMysticTipView : UIBaseView<UIActivityMysticTipComponents, UIActivityMysticTipModel>
{
    public override UIModel CreateSample() => new UIActivityMysticTipModel(Rows<HolyMagicelfItem>.All[0].MagicElfID);

    protected override void RefreshLocalizationFunction()
    {
        var spirit = Rows<HolyMagicelfItem>.Get(Model.MysticID);
        Ui.Panel.TitleKey = spirit.MagicElfNameKey;
        Ui.Figure.Figure = spirit.MagicElfSpine;
        Ui.Skill.Show(spirit.MagicElfSkill01, level: 1, icon: spirit.MagicElfSkillIcon01);
    }

    [Tips(UITipsType.ActivityMystic)]
    private static void ShowTip(object?[] args)
    {
        // The window reads the row without a null check, so an argument that is no int or has no
        // row opens nothing.
        if (args is [int id, ..] && Rows<HolyMagicelfItem>.Find(id) != null)
        {
            UIManager.GetInstance().Open<UIActivityMysticTipView>(new UIActivityMysticTipModel(id));
        }
    }
}
