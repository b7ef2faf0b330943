/*
 * Lists today's orders as cards and redraws them every second while the screen is open. A tap on
 * swap or reset goes through Ask, which either runs the action at once or opens a question first.
 * The action then calls FishDailyTaskSystem, which checks and charges, and on success Flip redraws
 * and animates. The two flags that silence the question are kept in the store and are cleared with
 * each new day.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Fishing;

/// <summary>The day's orders, which can be collected, swapped one by one, or renewed once all are done.</summary>
public sealed class UIFishDailyTaskView : UIBaseView<UIFishDailyTaskComponents>
{
    private const int CardShelfID = 100569;

    /// <summary>
    /// Paired by index with the scales below: the width shrinks to 0 in the first step and grows
    /// back to 1 in the second.
    /// </summary>
    private static readonly float[] FlipTimes = [0.1f, 0.1f];
    private static readonly float[] FlipScales = [0, 1];

    private static RTSFishDailyOrderTaskData Store => FishDailyTaskProxy.GetInstance().Data;

    protected override void OnLoadedFunction()
    {
        Ui.Shop.Clicked.Add(() => ShopSystem.GetInstance().OfferShelf(new UIShopShelfPopupModel(CardShelfID)));
        Ui.ResetAll.Clicked.Add(AskToResetAll);
    }

    // The boat may go on fishing behind the screen, so the counts move by themselves.
    protected override void OnOpenFunction()
    {
        Ui.Clock.CountDown(() => TimeHelper.SecondsToNewDay, TimeHelper.GetHaveHourTimeFormat, "订单刷新剩余时间文字");
        OpenScope.EverySecond(RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Cards.Show([.. FishDailyTaskSystem.Orders], ShowOrder);
        Ui.ResetAll.Show(CURRENCY_TYPE_FISH_ORDER_TASK_RESET_CARD, FishBaseConfig.Int(FishParameter.OrderResetPrice));
    }

    private void ShowOrder(UIFishDailyTaskComponents.Card card, FishDailyTaskTableData order)
    {
        card.Title.Key = order.taskTitleKey;
        card.Title.Color = Theme.ColorOf($"{ItemCard.QualityName(order.taskStarCount_quality)}-dark");
        card.Stars.Show([.. Enumerable.Range(0, order.taskStarCount_quality)], (star, _) => star.Root.Show("icon-star"));
        card.Task.Show(order);
        card.Task.CollectTapped.Set(() =>
        {
            TaskSystem.GetInstance().Collect(order.taskID, card.Task.Reward.Position, FishDailyTaskSystem.Module);
            RefreshLocalizationFunction();
        });
        // Same condition as in ResetSingle, which would refuse any other order.
        card.Swap.Active = FishDailyTaskSystem.StatusOf(order) == TaskStatusEnum.Processing;
        card.Swap.Show(CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD, FishBaseConfig.Int(FishParameter.OrderSwapPrice));
        card.Swap.Clicked.Set(() => AskToSwap(order, card));
    }

    private void AskToSwap(FishDailyTaskTableData order, UIFishDailyTaskComponents.Card card) => Ask(
        Store.NoMoreRemaindersToday_single, CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD, FishParameter.OrderSwapPrice,
        isQuiet =>
        {
            // By now midnight may have taken the order away.
            if (FishDailyTaskSystem.SlotOf(order) is >= 0 and var slot && FishDailyTaskSystem.ResetSingle(slot))
            {
                // The silent path passes false, so a plain assignment would clear the flag here;
                // with the or, a flag that is true stays true.
                Store.NoMoreRemaindersToday_single |= isQuiet;
                Flip(card);
            }
        });

    private void AskToResetAll() => Ask(
        Store.NoMoreRemaindersToday_all, CURRENCY_TYPE_FISH_ORDER_TASK_RESET_CARD, FishParameter.OrderResetPrice,
        isQuiet =>
        {
            if (FishDailyTaskSystem.ResetAll())
            {
                Store.NoMoreRemaindersToday_all |= isQuiet;
                // Copied to an array first, because Flip refreshes the cards being walked.
                Array.ForEach([.. Ui.Cards], Flip);
            }
        });

    /// <summary>
    /// Takes no payment itself; reroll does that through FishDailyTaskSystem. Its argument is the
    /// player's wish not to be asked again, and false when the question was skipped.
    /// </summary>
    private static void Ask(bool isSilent, int currency, FishParameter price, Action<bool> reroll)
    {
        if (isSilent)
        {
            reroll(false);
            return;
        }

        UIManager.GetInstance().Open<UISpendView>(new UISpendModel("订单刷新和重置标题文字", Localization.Format("订单刷新描述文字"))
        {
            Currency = currency,
            Price = () => FishBaseConfig.Int(price),
            NeedsMoney = true,
            CanBeQuiet = true,
            OnConfirm = reroll,
        });
    }

    private void Flip(UIFishDailyTaskComponents.Card card)
    {
        // Comes first so that the card already shows its new order as it opens again.
        RefreshLocalizationFunction();
        TweenTemplate.ScaleXSequence(card.Root, FlipTimes, FlipScales);
    }
}
