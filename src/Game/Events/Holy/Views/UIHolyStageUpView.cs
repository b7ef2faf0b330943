/*
 * Celebrates a stage that has already been raised, showing the old and new level cap and the
 * change of the bonuses.
 */
namespace Game.Events.Holy;

public sealed class UIHolyStageUpView : HolyResultView
{
    public override UIModel CreateSample()
    {
        var holy = HolyRuntime.Current;
        var (first, second) = holy.StageUpPrice;
        // Gains both parts of the price so that StageUp can pay them.
        CoinProxy.GetInstance().Gain(first.Currency, first.Amount, CurrencyObtainPass.圣境);
        CoinProxy.GetInstance().Gain(second.Currency, second.Amount, CurrencyObtainPass.圣境);
        holy.StageUp();
        return base.CreateSample();
    }

    protected override void OnOpenFunction()
    {
        var holy = HolyRuntime.Current;
        // The stage has already advanced: at stage 3 the old cap is looked up for stage 2.
        var cap = Localization.Format("holy_cap_change", holy.holyBoostTable.GetMaxLevel(holy.holyStage - 1), holy.maxHolyLevel);
        var slot = holy.holyBoostTable.IsNewCellUnlock(holy.holyStage) ? Localization.Format("holy_new_slot") : "";
        Show("holy_stage_up", mystic: null, cap, slot);
        Ui.Properties.ShowChange(holy.prevProperties, holy.properties);
    }
}
