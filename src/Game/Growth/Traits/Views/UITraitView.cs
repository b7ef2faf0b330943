/*
 * Runs the trait screen, where slots are locked, rolled for currency, or paid for by watching a
 * video. A roll passes from AskToRoll, which asks first if an unlocked precious trait could be
 * lost, to Roll and on to TraitSystem. RefreshLocalizationFunction redraws the board, price and
 * video button from the stores, so it is called after each change made here.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The hero's five traits: lock those worth keeping, and roll the rest.</summary>
public sealed class UITraitView : UIBaseView<UITraitComponents>
{
    private static TraitProxy Store => TraitProxy.GetInstance();

    private static int AdID => CurrencyHelper.GetCurrencyAdID(CURRENCY_TYPE_PECULIARITY);

    private static int AdPoints => CurrencyHelper.GetCurrencyAdAwardQuantity(CURRENCY_TYPE_PECULIARITY);

    public override UIModel? CreateSample()
    {
        // The currency comes first because Roll fails without its price, and the lock comes last
        // because a roll would skip a locked slot.
        CoinProxy.GetInstance().Gain(CURRENCY_TYPE_PECULIARITY, 300, CurrencyObtainPass.Default);
        SystemsManager.GetInstance().Trait.Roll();
        Store.SetLock(1, isLock: true);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Desc.Clicked.Add(() => UIManager.GetInstance().Open<UITraitDescView>());
        Ui.Info.Clicked.Add(() => UIManager.GetInstance().Open<UITraitComboInfoView>());
        Ui.Save.Clicked.Add(() => UIManager.GetInstance().Open<UITraitSaveView>());
        Ui.Roll.Buys(AskToRoll);
        Ui.Video.Clicked.Add(() => UIVideoPopupModel.Offer(AdID, Localization.Format("特性界面特性值广告描述"), () =>
        {
            CoinProxy.GetInstance().Gain(CURRENCY_TYPE_PECULIARITY, AdPoints, CurrencyObtainPass.特性);
            RefreshLocalizationFunction();
        }));
    }

    /// <summary>
    /// A view closed on top of this one may have changed what it shows, as loading a saved set
    /// does, so each close redraws it.
    /// </summary>
    protected override void OnOpenFunction() => UIManager.GetInstance().OnViewClose.Add(OpenScope, _ => RefreshLocalizationFunction());

    protected override void RefreshLocalizationFunction()
    {
        Ui.Board.Show(index =>
        {
            Store.SetLock(index, !Store.IsLock(index));
            // A lock changes the price and perhaps whether a roll is possible, so more than the
            // tapped card is redrawn.
            RefreshLocalizationFunction();
        });
        Ui.Roll.RestsFor(Store.GetLockedCount() < TraitProxy.SlotCount ? null : "trait_all_locked");
        Ui.Roll.Show(CURRENCY_TYPE_PECULIARITY, TraitSystem.Cost);
        Ui.Video.Show(AdID, $"x{AdPoints}");
        Ui.Video.Active = !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(AdID);
    }

    /// <summary>
    /// The save view is opened from here and does not outlive this one.
    /// </summary>
    protected override void OnCloseFunction() => UIManager.GetInstance().Close<UITraitSaveView>();

    private void AskToRoll()
    {
        if (TraitProxy.HasUnlockedPrecious(Store.GetData()))
        {
            UIInfoConfirmView.Ask("通用key提示", "特性重随二次确认", Roll, isGrave: true, confirmKey: "通用key确定");
            return;
        }

        Roll();
    }

    private void Roll()
    {
        // A failed roll, with all slots locked or the price not paid, leaves the board as it is.
        if (SystemsManager.GetInstance().Trait.Roll())
        {
            UIManager.GetInstance().PlayOneShot("card-draw");
            // Redrawn before the flip, so the cards turn up with their new traits.
            RefreshLocalizationFunction();
            Ui.Board.Flip();
        }
    }
}
