namespace Game.Meta;

/// <summary>A guide pass: its rungs, how many are done, and the button that opens the paid ones.</summary>
public abstract class GuidePassView : UIBaseView<GuidePassPageComponents>
{
    protected abstract GuidePass Pass { get; }

    protected abstract void ShowHeader(EventHeader header);

    protected override void OnLoadedFunction() => Ui.Buy.Clicked.Add(() => UIInfoConfirmView.Ask("指南弹窗标题文字", "指南弹窗标题下描述文字", () =>
        PayProxy.GetInstance().PayInReal(Pass.AppleShopId, Unlock)));

    protected override void OnOpenFunction()
    {
        OpenScope.EverySecond(Refresh);
        Refresh();
        Ui.List.Present();
    }

    protected override void RefreshLocalizationFunction()
    {
        ShowHeader(Ui.Header);
        Refresh();
    }

    protected abstract void MarkBought();

    private void Unlock()
    {
        MarkBought();
        Refresh();
    }

    private void Refresh()
    {
        var pass = Pass;
        var tasks = pass.Tasks.OrderBy(task => pass.CanClaim(task) ? -1 : Math.Max(1, TaskRow.Rank(task))).ToList();
        Ui.Bar.Value = pass.CompleteCount / Math.Max(1f, tasks.Count);
        Ui.Progress.Format("指南标题下描述文字", pass.CompleteCount, tasks.Count);
        Ui.Offer.Active = !pass.IsVip;
        Ui.Thanks.Active = pass.IsVip;
        Ui.Buy.ShowProduct(pass.AppleShopId);
        Ui.List.ShowInOrder(tasks, (row, task) =>
        {
            row.Show(task, isLocked: pass.IsLocked((NewPassTaskTableData)task));
            GuidePass.PrizeOf((NewPassTaskTableData)task).ShowOn(row.Reward);
        }, Collect);
    }

    private void Collect(TaskRow row)
    {
        if (Pass.OnGetReward((NewPassTaskTableData)row.Task) is { } goods)
        {
            Refresh();
            UICommonTools.ShowRewards(goods);
        }
    }
}
