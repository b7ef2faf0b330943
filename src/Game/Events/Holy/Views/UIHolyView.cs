/*
 * Shows the tree's growth and acts as the model of its boost button, which receives this view
 * through Set. LevelUp and StageUp change the runtime first and pass the refusal to Answer, which
 * redraws and celebrates on None or opens the lack pop-up when coins are short. A slot's tap opens
 * the spirit picker, which posts a refresh back here on confirming.
 */
namespace Game.Events.Holy;

/// <summary>The blossom tree: the sanctuary's level and stage, and the slots of its spirits.</summary>
public sealed class UIHolyView : UIBaseView<UIHolyComponents>, IUIBoostButtonSubviewModel
{
    private const int LevelEvent = 1;
    private const int StageEvent = 2;

    public bool fullLevel => Holy.fullLevel;

    public bool fullStage => Holy.fullStage;

    private static HolyRuntime Holy => HolyRuntime.Current;

    public string CanLevelUp() => Holy.CanLevelUp();

    public string CanStageUp() => Holy.CanStageUp();

    /// <summary>
    /// Arguments are evaluated from left to right, so the lacking currency is asked for after the
    /// attempt; Answer uses it only for NotEnoughCoin.
    /// </summary>
    public string LevelUp() => Answer(Holy.LevelUp(), Holy.GetLevelUpLackCoinType(), LevelEvent);

    public string StageUp()
    {
        var refusal = Answer(Holy.StageUp(), Holy.GetStageUpLackCoinType(), StageEvent);
        // Opens only after Answer has redrawn the tree with its new stage.
        if (refusal is HolyRefusal.None)
        {
            UIManager.GetInstance().Open<UIHolyStageUpView>();
        }

        return refusal;
    }

    protected override void OnLoadedFunction() => Ui.Info.Clicked.Add(() => UIManager.GetInstance().Open<UIHolyInfoView>());

    protected override void OnOpenFunction() => Ui.Strollers.PickSpirits();

    protected override void OnReciveRefreshMessage() => RefreshLocalizationFunction();

    protected override void RefreshLocalizationFunction()
    {
        // At the level cap the next step is a stage, so its price replaces that of a level.
        // StageUpPrice is read at the last stage too and must still return a pair there.
        var (first, second) = fullLevel ? Holy.StageUpPrice : Holy.LevelUpPrice;
        Ui.InFullBloom.Active = fullLevel && fullStage;
        Ui.Price1.Set(Ui.InFullBloom.Active ? null : first);
        Ui.Price2.Set(Ui.InFullBloom.Active ? null : second);
        Ui.Properties.SetData(Holy.properties);
        Ui.Stage.Format("holy_stage", Holy.holyStage);
        Ui.Level.Text = $"Lv.{Holy.holyLevel}/{Holy.maxHolyLevel}";
        // Without the cast, integer division would give 0 until the cap; level 15 of 20 gives
        // 0.75.
        Ui.Growth.Value = (float)Holy.holyLevel / Holy.maxHolyLevel;
        Ui.Boost.Set(this);
        Ui.Slots.Show([.. Enumerable.Range(0, HolyProxy.SlotCount)], static (slot, index) =>
        {
            slot.Root.Name = $"Slot{index}";
            slot.Root.SetSlot(index);
            // A locked slot also passes the stage that unlocks it, for the text of the reason.
            slot.Root.RestsFor(Holy.IsSlotUnlocked(index) ? null : "holy_slot_locked", Holy.GetSlotUnlockStage(index));
            slot.Root.Clicked.Set(() => UIManager.GetInstance().Open<UIHolySelectMysticView>(new UIHolySelectMysticModel(index)));
        });
    }

    /// <summary>
    /// Refusals other than NotEnoughCoin change nothing here and are only returned to the caller.
    /// </summary>
    private string Answer(string refusal, int lackingCurrency, int eventType)
    {
        if (refusal is HolyRefusal.None)
        {
            RefreshLocalizationFunction();
            Ui.Tree.Bump(1.04f);
            Ui.Petals.Play();
            BIEventHelper.SendHolyBoost(eventType);
        }
        else if (refusal is HolyRefusal.NotEnoughCoin)
        {
            UILackView.Show(lackingCurrency);
        }

        return refusal;
    }
}
