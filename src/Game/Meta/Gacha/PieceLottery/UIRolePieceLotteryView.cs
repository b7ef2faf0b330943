/*
 * Shows the state of RolePieceLottery and passes presses on to it; the draw, its timer and its
 * rewards live there, so closing this view stops none of them. The lottery raises Changed at the
 * start and end of a hatching, and the view then swaps buttons for the charge display and
 * refreshes prices. Between those signals, UpdateFunction animates the egg each frame.
 */
namespace Game.Meta;

/// <summary>The giant egg from which hero pieces hatch: once a day for free, for tickets, or for a video.</summary>
public sealed class UIRolePieceLotteryView : UIBaseView<UIRolePieceLotteryComponents>
{
    private const float HatchSeconds = RolePieceLottery.HatchMilliseconds / 1000f;
    private const float IdleSwing = 2;
    private const float WildSwing = 14;
    private const float Swelling = 0.18f;

    /// <summary>
    /// Progress of the animation from 0 to 1, counted from the frames this view has run. It only
    /// drives the picture; the lottery's own timer ends the hatching.
    /// </summary>
    private float _hatched;

    private static RolePieceLottery Lottery => RolePieceLottery.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Once.Clicked.Add(() => Lottery.Start(LotteryDraw.Once));
        Ui.Ten.Clicked.Add(() => Lottery.Start(LotteryDraw.Ten));
        Ui.Video.Clicked.Add(OfferVideo);
    }

    protected override void OnOpenFunction()
    {
        Lottery.Changed.Add(OpenScope, OnHatchingChanged);
        // Keeps the countdown moving and brings up the free draw when midnight passes while the
        // view is open.
        OpenScope.EverySecond(ShowButtons);
        ShowHatching();
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Prizes.Cards.Show(DropSystem.GetInstance().GetPossibleDrop(RolePieceLottery.DropID).Items, static (card, item) =>
        {
            card.Root.Show(item);
            card.Root.Count.Text = ""; // It varies, and the list knows only the least.
        });
        ShowButtons();
    }

    // The egg rocks gently while it waits, and ever wilder as it hatches.
    protected override void UpdateFunction(float deltaTime)
    {
        _hatched = Lottery.IsHatching ? Math.Min(1, _hatched + Time.UnscaledDelta / HatchSeconds) : 0;
        // The phase grows with the square of the progress, so the rocking speeds up: 27.5 radians
        // at half way, 90 at the end.
        var beat = (float)Math.Sin(Lottery.IsHatching ? _hatched * _hatched * 70 + _hatched * 20 : Time.RealTime * 2);
        // The root widens the swing early: a quarter of the way in it is already 8, midway between
        // 2 and 14.
        Ui.Egg.LocalRotation = beat * float.Lerp(IdleSwing, WildSwing, MathF.Sqrt(_hatched));
        Ui.Egg.SetScale(1 + Swelling * _hatched * _hatched);
    }

    private static void OfferVideo() =>
        UIVideoPopupModel.Offer(RolePieceLottery.AdID, Localization.Format("广告二次确认key11"), () => Lottery.Start(LotteryDraw.Video));

    private void OnHatchingChanged()
    {
        ShowHatching();
        RefreshLocalizationFunction();
        // The lottery sets IsHatching before it raises the signal, so the flag tells a beginning
        // from an end.
        UIManager.GetInstance().PlayOneShot(Lottery.IsHatching ? "chest-shake" : "chest-open");
        if (!Lottery.IsHatching)
        {
            Ui.Burst.Play();
        }
    }

    private void ShowHatching()
    {
        Ui.Buttons.Active = !Lottery.IsHatching;
        Ui.Charge.Active = Lottery.IsHatching;
        Ui.LeftGuest.Motion = Ui.RightGuest.Motion = Lottery.IsHatching ? "cheer" : "idle";
    }

    private void ShowButtons()
    {
        var (isFree, price) = (RolePieceLottery.HasFree, RolePieceLottery.PriceOf(LotteryDraw.Once));
        Ui.Once.Key = isFree ? "按钮免费" : "抽主角按钮1次文字";
        Ui.Once.Show(RolePieceLottery.Ticket, isFree ? OperationData.Zero : price, UIHelper.FormatCount(price));
        Ui.FreeDot.ActiveValue = isFree;
        Ui.TenDot.ActiveValue = RolePieceLottery.CanAfford(LotteryDraw.Ten);
        var wait = RolePieceLotteryAutoIncrease.GetLeftTime();
        Ui.NextFree.Text = wait.Length > 0 ? Localization.Format("role_lottery_next_free", wait) : "";
        Ui.Ten.Show(RolePieceLottery.Ticket, RolePieceLottery.PriceOf(LotteryDraw.Ten));
        Ui.Video.Show(RolePieceLottery.AdID, Localization.Format("广告抽主角按钮文字", RolePieceLottery.CountOf(LotteryDraw.Video)));
    }
}
