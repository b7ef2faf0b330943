using static Game.Config.GameConstants;

namespace Game.Modes.Fishing;

/// <summary>The day's orders, which can be collected, swapped one by one, or renewed once all are done.</summary>
public sealed class UIFishDailyTaskView : UIBaseView<UIFishDailyTaskComponents>
{
    private const int CardShelfID = 100569;

    private static FishDailyTaskSystem Orders => FishDailyTaskSystem.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Shop.Clicked.Add(() => ShopSystem.GetInstance().OpenShopShlefPopupView(CardShelfID));
        Ui.ResetAll.Clicked.Add(() => Reroll(Orders.ResetAll));
        Ui.ResetAll.Refused.Add(() =>
        {
            if (!Orders.AllActivedTaskIsCompleted)
            {
                UICommonTools.ShowTips("订单重置系统提示飘字");
            }
        });
    }

    // The boat may go on fishing behind the screen, so the counts move by themselves.
    protected override void OnOpenFunction()
    {
        Ui.Clock.CountDown(() => TimeHelper.SecondsToNewDay, static left => TimeHelper.FormatDuration(left), "订单刷新剩余时间文字");
        OpenScope.EverySecond(RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        Orders.FillSlots();
        Ui.Cards.Show([.. Orders.Orders], ShowOrder);
        Ui.ResetAll.Interactable = Orders.AllActivedTaskIsCompleted;
        Ui.ResetAll.Show(CURRENCY_TYPE_FISH_ORDER_TASK_RESET_CARD, FishBaseConfig.Int(FishParameter.OrderResetPrice));
    }

    private void ShowOrder(UIFishDailyTaskComponents.Card card, FishDailyTaskTableData order)
    {
        card.Title.Key = order.taskTitleKey;
        card.Stars.Show([.. Enumerable.Range(0, order.taskStarCount_quality)], (star, _) => star.Root.Show("icon-star"));
        card.Task.Show(order);
        card.Task.CollectTapped.Set(() =>
        {
            TaskSystem.GetInstance().Collect(order.taskID, card.Task.Reward.Position, FishDailyTaskSystem.Module);
            RefreshLocalizationFunction();
        });
        card.Swap.Active = FishDailyTaskSystem.StatusOf(order) == TaskStatusEnum.Processing;
        card.Swap.Show(CURRENCY_TYPE_FISH_ORDER_TASK_REFRESH_CARD, FishBaseConfig.Int(FishParameter.OrderSwapPrice));
        card.Swap.Clicked.Set(() => Reroll(() => Orders.ResetSingle(order)));
    }

    private void Reroll(Action reroll)
    {
        reroll();
        RefreshLocalizationFunction();
        Ui.Cards.Parent.Cascade();
    }
}
