/*
 * Previews the level cap and skill that a relic reaches by its next breakthrough, then performs it
 * on confirmation. The refresh fills every widget from Model.selected; BreakThrough leaves the
 * decision to RemainSystem and, only on success, shows the result, calls the model's OnDone and
 * closes.
 */
namespace Game.Growth;

/// <summary>Shows what raising a relic's level cap leads to, and asks for the crystals.</summary>
public sealed class UIRemainBreakthroughView : UIBaseView<UIRemainBreakthroughComponents, UIRemainBreakthroughModel>
{
    public override UIModel CreateSample()
    {
        var remain = SystemsManager.GetInstance().Remain.remains[0];
        remain.Unlock();
        remain.level = remain.maxLevel;
        return new UIRemainBreakthroughModel(remain, onDone: () => { });
    }

    protected override void OnLoadedFunction() => Ui.Confirm.Buys(BreakThrough);

    protected override void RefreshLocalizationFunction()
    {
        var remain = Model.selected;
        // A fully broken-through relic adds 0 instead of 1, so the cap shown is that of its
        // present step and not of one beyond it.
        var cap = RemainMember.LevelCapAt(remain.breakthroughLevel + (remain.fullBreakthrough ? 0 : 1));
        Ui.Card.Show(remain);
        Ui.Stars.Active = remain.breakthroughLevel > 0;
        Ui.StarCount.Text = $"{remain.breakthroughLevel}";
        Ui.Cap.Format("突破信息内容1", remain.maxLevel, cap);
        Ui.SkillTitle.Format("突破信息弹窗小标题文字2", cap);
        Ui.Skill.Show(remain.Row.SkillID, cap);
        Ui.Confirm.Show(GameConstants.CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, remain.breakthroughPrice);
    }

    private void BreakThrough()
    {
        if (SystemsManager.GetInstance().Remain.BreakThroughRemain(Model.selected.id))
        {
            // Built after the breakthrough has succeeded, so the star count is read from the
            // relic's updated state.
            var look = Model.selected.Row.Look with { Badge = "icon-star", Count = $"{Model.selected.breakthroughLevel}" };
            UIShowcaseView.Show(look, "remain_broke_through", Ui.Cap.Text);
            Model.OnDone();
            CloseSelf();
        }
    }
}
