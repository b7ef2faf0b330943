/*
 * Shows the RiRe roulette and settles the player's wish when it opens. The wish lies in
 * RiReProxy's WishPoolID, which RiReRoulette reads for its jackpot, so the board is refreshed
 * after each change. Running short of tokens leads to the gift bags, as their button does.
 */
namespace Game.Events.RiRe;

/// <summary>The RiRe event's roulette, with the ways to its tasks and gift bags.</summary>
public sealed class UIRiReRouletteView : UIBaseView<UIRiReRouletteComponents>
{
    private static RiReProxy Event => RiReProxy.GetInstance();

    /// <summary>Tokens are left when the event ends, and go on turning the wheel until the next one begins.</summary>
    protected override long CurrentRun => Event.GetActivityID() is > 0 and var run ? run : EventRun.Always;

    public override void Dismiss()
    {
        if (!Ui.Board.IsSpinning)
        {
            CloseSelf();
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Tasks.Clicked.Add(() => UIManager.GetInstance().Open<UIRiReDailyTaskView>());
        Ui.TasksDot.Watch(() => Event.GetRiReRedPoint());
        Ui.Bags.Clicked.Add(OpenGiftBags);
        Ui.Board.RanShort.Add(OpenGiftBags);
    }

    protected override void OnOpenFunction()
    {
        Ui.Board.Show(RiReRouletteProxy.GetInstance().Roulette, OpenScope);
        Ui.Timer.CountDown(() => Event.GetLastTime(), TimeHelper.GeneralTimeFormat_3Parts, "周期活动结束");
        // 0 means that nothing has been wished for in this run, since each start resets it; until
        // a wish is stored, every opening comes past here.
        if (Event.Data.WishPoolID != 0)
        {
            return;
        }

        // In the first event the wish is set without asking.
        if (UIWishPoolView.EventCount(SystemIds.RiRe) <= 1)
        {
            Wish(RiReProxy.FirstWish);
            return;
        }

        // The pool reports a wing and a weapon; this event has only a wing to choose, so the
        // weapon is dropped.
        UIManager.GetInstance().Open<UIWishPoolView>(
            new UIWishPoolModel((wing, _) => Wish(wing)) { WingsID = UIWishPoolView.WingChoices(SystemIds.RiRe) });
    }

    protected override void RefreshLocalizationFunction()
    {
        // GetLastTime is -1 without an event, which hides the clock.
        Ui.Clock.Active = Event.GetLastTime() >= 0;
        Ui.Board.Refresh();
    }

    /// <summary>
    /// Checked on each update, so that both buttons rest during a spin and come back after it.
    /// </summary>
    protected override void UpdateFunction(float deltaTime) =>
        Ui.Tasks.Interactable = Ui.Bags.Interactable = !Ui.Board.IsSpinning;

    private static void OpenGiftBags() => UIManager.GetInstance().Open<UIRiReGiftBagView>();

    private void Wish(int wing)
    {
        Event.Data.WishPoolID = wing;
        Ui.Board.Refresh();
    }
}
