/*
 * Shows one skill in a window whose model carries both the id and the action that equips it or
 * takes it off. That action belongs to the opener, so this view only closes itself and calls it.
 * Upgrading is done here directly, on the same props that the skill page reads.
 */
namespace Game.Battle;

/// <summary>One skill of the skill screen, to equip, take off or upgrade.</summary>
public sealed class UISkillmentSelectView : UIBaseView<UISkillmentSelectComponents, UISkillmentSelectModel>
{
    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    public override UIModel CreateSample() => new UISkillmentSelectModel(SkillSamples.Learn(), _ => { });

    protected override void OnLoadedFunction()
    {
        Ui.Equip.Clicked.Add(OnClickEquip);
        Ui.Equip.Refused.Add(() => UICommonTools.ShowTips("prop_not_owned"));
        Ui.Intensify.Clicked.Add(OnClickIntensifyButton);
        Ui.Intensify.Refused.Add(() => Skills.PropGrowthSystem.ExplainNoUpgrade(GameConstants.PROP_TYPE_SKILL, Model.SkillId));
    }

    protected override void RefreshLocalizationFunction()
    {
        if (SkillProp.Of(Model.SkillId, Skills.PropGrowthSystem) is not { } skill)
        {
            return;
        }

        // Asked afresh on every refresh, because SkillProp does not carry whether the skill sits
        // in a slot.
        var isEquipped = Skills.ProxyLogic.IsEquiped(skill.ID);
        Ui.Info.Show(skill);
        Ui.Equip.Key = isEquipped ? "技能界面文字key04" : "技能界面文字key05";
        Ui.Equip.Wear(isEquipped ? "undo" : "primary");
        Ui.Equip.Interactable = skill.IsOwned;
        Ui.Intensify.Interactable = Ui.IntensifyDot.ActiveValue = skill.CanUpgrade;
    }

    private void OnClickEquip()
    {
        // The second half of a double click lands on the closing window, and must not undo the first.
        if (UIPanelState == UIPanelState.Open)
        {
            CloseSelf();
            Model.Toggle(Model.SkillId);
        }
    }

    private void OnClickIntensifyButton()
    {
        Skills.PropGrowthSystem.BatchIntensifyProp(GameConstants.PROP_TYPE_SKILL, Model.SkillId);
        // SkillProp is a snapshot, so level, copies and the upgrade button stay as they were until
        // it is built again.
        RefreshLocalizationFunction();
    }
}
