/*
 * Draws one IGuidePass as a scrolling list of rungs with a progress bar and an offer bar, and lets
 * the player claim or buy. Opening sets the bar, fills the rungs through Refresh and scrolls to
 * the rung that FindAim picks; after that the pass's two messages call Refresh again. A tap on a
 * rung claims through the pass, or else leads to the purchase window or an explanation. Subclasses
 * supply the pass, its text prefix, the header and each rung's wording.
 */
namespace Game.Meta;

/// <summary>A guide pass: its rungs in order, how many are met, and the button that shows what the locked ones hold.</summary>
public abstract class GuidePassView : UIBaseView<GuidePassPageComponents>
{
    private const float OfferHeight = 126;
    private const float BarSeconds = 0.38f;

    protected abstract IGuidePass Pass { get; }

    /// <summary>How the keys of the pass's texts begin.</summary>
    protected abstract string TextPrefix { get; }

    protected abstract void ShowHeader(EventHeader header, string titleKey);

    protected abstract string Describe(NewPassTaskTableData task);

    protected override void OnLoadedFunction() => Ui.Offer.Clicked.Add(OnClickBuy);

    protected override void OnOpenFunction()
    {
        // Set directly before Refresh, which then finds the bar at its value and starts no tween
        // on opening.
        Ui.Bar.Value = DoneShare();
        Refresh();
        Ui.Scroll.GotoItem(FindAim(), hasAni: false);
        Ui.Scroll.Cascade();
        Pass.Refreshed.Listen(OpenScope, Refresh);
        Pass.GotVip.Listen(OpenScope, Refresh);
    }

    protected override void RefreshLocalizationFunction()
    {
        ShowHeader(Ui.Header, $"{TextPrefix}标题文字");
        Ui.Offer.Show($"{TextPrefix}按钮文字", $"{TextPrefix}价值文字", Pass.AppleShopId);
        Refresh();
    }

    private void Refresh()
    {
        var rungs = Pass.Tasks.ToList();
        Ui.Progress.Format($"{TextPrefix}标题下描述文字", Pass.CompleteCount, rungs.Count);
        // Refresh runs on every Refreshed message, so a tween starts only when the share has
        // moved.
        if (Ui.Bar.Value != DoneShare())
        {
            Ui.Bar.TweenValue(bar => bar.Value, (bar, value) => bar.Value = value, DoneShare(), BarSeconds).Unscaled().OwnedBy(OpenScope);
        }

        Ui.Offer.Active = !Pass.IsVip;
        Ui.Scroll.Bottom = Pass.IsVip ? 0 : OfferHeight;
        Ui.Scroll.Show(rungs, (GuidePassPageComponents.Rung rung, NewPassTaskTableData task) => FillRung(rung, task));
    }

    private void FillRung(GuidePassPageComponents.Rung rung, NewPassTaskTableData task)
    {
        var status = AllTaskProxy.GetInstance().GetTaskStatus(task.taskModuleEnum, task.taskID);
        var isLocked = Pass.IsLocked(task);
        rung.Root.Name = $"Rung{task.taskID}";
        rung.Root.Clicked.Set(() => OnClickReward(task, rung.Reward));
        rung.Number.Text = $"{task.taskID}";
        rung.Rope.Color = rung.Knot.Color = Theme.ColorOf(status == TaskStatusEnum.Processing ? "paper-line" : "sign-1");
        rung.Text.Text = Describe(task);
        rung.PaidPaper.Active = task.IsPaid;
        task.Prize.ShowOn(rung.Reward);
        // Must follow ShowOn, which builds the look of a surprise from its Num, the size of the
        // box; here the card is to show one box.
        rung.Reward.Count.Text = task.Prize.IsSurprise ? "x1" : rung.Reward.Count.Text;
        rung.Reward.IsClaimed = rung.Stamp.Active = status == TaskStatusEnum.Collected;
        // Reads the stamp set just above: a collected rung shows no padlock, while one not yet met
        // or not yet paid for does.
        rung.Padlock.Active = !rung.Stamp.Active && (status == TaskStatusEnum.Processing || isLocked);
        rung.Flag.Active = rung.Reward.IsChosen = Pass.CanClaim(task);
    }

    /// <summary>
    /// The float 1 avoids both integer division and a zero divisor: 3 of 12 gives 0.25, and no
    /// rungs give 0.
    /// </summary>
    private float DoneShare() => Pass.CompleteCount / Math.Max(1f, Pass.Tasks.Count());

    /// <summary>The first rung with a reward to claim, or else the last one that is met.</summary>
    private int FindAim()
    {
        var aim = Pass.Tasks.ToList().FindIndex(Pass.CanClaim);
        // Turns a count into an index: 5 met rungs give 4, and none give 0.
        return aim >= 0 ? aim : Math.Max(0, Pass.CompleteCount - 1);
    }

    private void OnClickReward(NewPassTaskTableData task, ItemCard card)
    {
        // The call itself claims; null means that nothing was granted, and only then does the lock
        // decide what the tap does.
        if (Pass.OnGetReward(task.taskID) is { } goods)
        {
            Refresh();
            Ui.Scroll.GotoItem(FindAim());
            ShowClaimed(task.Prize, goods);
        }
        else if (Pass.IsLocked(task))
        {
            OnClickBuy();
        }
        else
        {
            PassBoard.Explain(card, task.Prize);
        }
    }

    private void ShowClaimed(PassPrize prize, DropResult goods)
    {
        if (prize.Kind == PassPrize.Drop)
        {
            UICommonTools.ShowRewards(goods);
        }
        else
        {
            Ui.Rewards.Display(goods.Items);
        }
    }

    private void OnClickBuy() => UIManager.GetInstance().Open<UIGuidePassBuyView>(new UIGuidePassBuyModel(Pass, TextPrefix));
}
