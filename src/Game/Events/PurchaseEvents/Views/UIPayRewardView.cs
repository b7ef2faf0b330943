using Game.Events.Sheep;
using Game.Events.Stomp;

namespace Game.Events.PurchaseEvents;

/// <summary>The rewards for what has been spent during a purchase event; it closes by itself once the event is over.</summary>
public sealed class UIPayRewardView : UIBaseView<UIPayRewardComponents, UIPurchaseEventModel>
{
    protected override UIPurchaseEventModel DefaultModel => new(MonsterStompEvent.Current);

    private PayStatistics Spending => Model.Event.Spending;

    public override UIModel CreateSample() => SheepEvent.Current.IsRunning ? new UIPurchaseEventModel(SheepEvent.Current) : DefaultModel;

    protected override void OnOpenFunction()
    {
        Ui.Header.Show("累计充值标题", "累计充值tips", Model.Event.Terms.HostRoleID, () => Model.Event.SecondsLeft);
        RefreshLocalizationFunction();
        Ui.List.Present();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        if (!Model.Event.IsRunning)
        {
            CloseSelf();
        }
    }

    protected override void RefreshLocalizationFunction() => Ui.List.Show(Rows<PayReward>.All.Select(step =>
        new Offer($"Step{step.ID}", Localization.Format("累计充值任务文本", step.Count), step.DropID, () => Collect(step))
        {
            Note = $"{Spending.PayCount}/{step.Count}",
            Unavailable = Spending.IsReceiveAward(step) ? Offer.Claimed : Spending.CanReceive(step) ? null : Offer.NotYet,
        }));

    private void Collect(PayReward step)
    {
        if (Spending.ReceiveAward(step) is { } reward)
        {
            UICommonTools.ShowRewards(reward);
            RefreshLocalizationFunction();
        }
    }
}
