/*
 * Opens from the tips registration with a skill id, then builds a SkillProp from the model's own
 * set of props and hands it to the shared info panel; an id without a prop row fills nothing.
 */
namespace Game.Battle;

/// <summary>The read-only card of one skill, which opens wherever a skill is shown as a reward.</summary>
public sealed class UICommonSkillTipsView : UIBaseView<UICommonSkillTipsComponents, UICommonSkillTipsModel>
{
    public override UIModel CreateSample() => new UICommonSkillTipsModel(SkillSamples.Learn(), SystemsManager.Current.PropGrowthSystem);

    protected override void RefreshLocalizationFunction()
    {
        if (SkillProp.Of(Model.skillId, Model.propGrowthSystem) is { } skill)
        {
            Ui.Info.Show(skill);
        }
    }

    [Tips(UITipsType.SkillTips)]
    private static void ShowTips(object?[] args)
    {
        // The first argument must be an int and later ones are ignored; a null or empty array
        // opens nothing.
        if (args is [int skillId, ..])
        {
            var model = new UICommonSkillTipsModel(skillId, SystemsManager.Current.PropGrowthSystem);
            UIManager.GetInstance().Open<UICommonSkillTipsView>(model);
        }
    }
}
