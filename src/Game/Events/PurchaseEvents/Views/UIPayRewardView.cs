/*
 * Compares what was spent during one purchase event with the goal of each PayReward row. The rows
 * are filled in RefreshLocalizationFunction, and a successful claim calls it again, so each row's
 * state is read anew from Spending rather than patched.
 */
using Game.Events.Sheep;
using Game.Events.Stomp;

namespace Game.Events.PurchaseEvents;

/// <summary>The rewards for what has been spent during a purchase event.</summary>
public sealed class UIPayRewardView : UIBaseView<UIPayRewardComponents, UIPurchaseEventModel>
{
    protected override UIPurchaseEventModel DefaultModel => new(MonsterStompEvent.Current);

    protected override long CurrentRun => Model.Event.SalePeriod;

    private PayStatisticsSubManager Spending => Model.Event.Spending;

    public override UIModel CreateSample() => SheepEvent.Current.IsRunning ? new UIPurchaseEventModel(SheepEvent.Current) : DefaultModel;

    protected override void OnOpenFunction()
    {
        Ui.Header.ShowScenery(Model.Event.Ground);
        Ui.Header.Show("累计充值标题", "累计充值tips", Model.Event.Terms.HostRoleID);
        Ui.Timer.CountDown(
            () => Model.Event.SecondsLeft, left => Localization.Format("剩余时间") + TimeHelper.GeneralTimeFormat_2Parts(left));
        Ui.Scroll.Offset = Vector2.Zero;
        Ui.Steps.Parent.Cascade();
    }

    protected override void RefreshLocalizationFunction() => Ui.Steps.Show(Rows<PayReward>.All, ShowStep);

    private void ShowStep(UIPayRewardComponents.Step row, PayReward step)
    {
        // A step is unreached, ready to collect or taken; the dot, the button's text and its
        // resting reason below all follow from these two flags.
        var (isReached, isTaken) = (Spending.PayCount >= step.Count, Spending.IsReceiveAward(step));
        row.Root.Name = $"Step{step.ID}";
        row.Words.Format("累计充值任务文本", step.Count);
        row.Goods.ShowDrop(step.DropID);
        // The cast keeps the fraction: 30 of 60 gives 0.5. Nothing caps the value here, so 90 of
        // 60 gives 1.5.
        row.Bar.Value = (float)Spending.PayCount / step.Count;
        row.BarText.Text = $"{Spending.PayCount}/{step.Count}";
        row.Collect.Key = !isReached ? "未达成按钮" : isTaken ? "已领取按钮" : "领取按钮";
        row.Dot.ActiveValue = isReached && !isTaken;
        row.Collect.RestsFor(row.Dot.ActiveValue ? null : isTaken ? "已领取按钮" : "rest_goal");
        row.Collect.Clicked.Set(() =>
        {
            // A null reward means that nothing was granted, so neither the popup nor the redraw
            // follows.
            if (Spending.ReceiveAward(step) is { } reward)
            {
                UICommonTools.ShowRewards(reward);
                RefreshLocalizationFunction();
            }
        });
    }
}
