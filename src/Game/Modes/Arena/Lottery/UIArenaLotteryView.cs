/*
 * Runs the capsule machine's screen, where a button press only stores a number of draws and starts
 * the animation. The draw, and with it the payment, happens in ExitLotteryStatus, which the end of
 * the animation, the Skip button and the closing of the view all reach. _pendingDraws links the
 * two: above zero it hides the buttons and shows Skip, and clearing it makes one press pay once.
 */
namespace Game.Modes.Arena;

/// <summary>The capsule machine, which rattles for a while before it pays; a tap cuts that short.</summary>
public sealed class UIArenaLotteryView : UIBaseView<UIArenaLotteryComponents>
{
    private const float Seconds = 4;
    private const float DropSeconds = 0.7f;
    private const float DropHeight = 90;

    private Tween? _show;
    private int _pendingDraws;

    protected override void OnLoadedFunction()
    {
        Ui.Once.Clicked.Add(() => EnterLotteryStatus(1));
        Ui.Ten.Clicked.Add(() => EnterLotteryStatus(10));
        Ui.Skip.Clicked.Add(ExitLotteryStatus);
        Ui.Hero.ShowRole(ArenaLottery.RoleID);
    }

    protected override void RefreshLocalizationFunction()
    {
        var name = Localization.Format(RoleTableDatas.GetInstance().GetRoleTableData(ArenaLottery.RoleID)!.roleNameKey);
        Ui.Description.Format(ArenaLottery.OwnsRole ? "arena_lottery_owned" : "扭蛋机描述文字", ArenaLottery.SureAfter, name);
        Ui.Progress.Active = !ArenaLottery.OwnsRole;
        // The cast keeps the fraction; whole-number division would leave the bar at 0 until the
        // last draw.
        Ui.Progress.Value = (float)ArenaLottery.Draws / ArenaLottery.SureAfter;
        Ui.ProgressText.Text = $"{ArenaLottery.Draws}/{ArenaLottery.SureAfter}";
        Ui.Prizes.ShowDrop(ArenaLottery.PrizeDrop);
        Ui.Once.Show(ArenaLottery.Coin, ArenaLottery.Cost(1));
        Ui.Ten.Show(ArenaLottery.Coin, ArenaLottery.Cost(10));
        Ui.Buttons.Active = _pendingDraws == 0;
        Ui.Skip.Active = _pendingDraws > 0;
    }

    protected override void OnCloseFunction() => ExitLotteryStatus();

    private void EnterLotteryStatus(int times)
    {
        // This only checks the balance. The coins are spent in ArenaLottery.Draw, once the
        // animation is over.
        if (!ArenaLottery.CanDraw(times))
        {
            UILackView.Show(ArenaLottery.Coin);
            return;
        }

        _pendingDraws = times;
        RefreshLocalizationFunction();
        UIManager.GetInstance().PlayOneShot("gears");
        // Rattles for 3.3 seconds, then brings the capsule in during the last 0.7, which makes up
        // the 4 of Seconds.
        _show = new Sequence()
            .Then(Tween.Value(0, 1, Seconds - DropSeconds, Rattle))
            .Call(() => Ui.Capsule.Active = true)
            .Then(Tween.Value(-DropHeight, 0, DropSeconds, y => Ui.Capsule.LocalPosition = new Vector2(0, y)).WithEase(Ease.OutBounce))
            .OnComplete(ExitLotteryStatus).Unscaled();
    }

    private void Rattle(float progress)
    {
        Ui.Crank.LocalRotation = progress * 1080;
        // The second sine is 0 at both ends and 1 halfway, so the shaking swells to at most 3 and
        // dies away without a jump.
        Ui.Machine.LocalRotation = MathF.Sin(progress * 90) * MathF.Sin(progress * MathF.PI) * 3;
    }

    private void ExitLotteryStatus()
    {
        var times = _pendingDraws;
        // Cleared before the tween is killed and the draw made, so that a further call, such as
        // closing the view afterwards, finds nothing left to pay for.
        _pendingDraws = 0;
        _show?.Kill();
        Rattle(0);
        Ui.Capsule.Active = false;
        if (times > 0 && ArenaProxy.GetInstance().IsLoaded && ArenaLottery.Draw(times) is { } prizes)
        {
            UICommonTools.ShowRewards(prizes);
            RefreshLocalizationFunction();
        }
    }
}
