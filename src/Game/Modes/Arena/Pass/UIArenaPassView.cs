/*
 * Shows the pass that ArenaPassSystem keeps and reads it afresh on each redraw, holding only the
 * goals of its two bars. The message sent every second runs ShowProgress alone, while opening, a
 * claim, a purchase or a change of points runs Refresh, which also fills the list. ShowProgress
 * sets the goals, and UpdateFunction moves the bars towards them frame by frame. Taps on rewards
 * come back through Take or TakeExtra, which redraw only if something was granted.
 */
namespace Game.Modes.Arena;

/// <summary>The levels of the arena pass with their two rewards, and the purchase of the second.</summary>
public sealed class UIArenaPassView : UIBaseView<UIArenaPassComponents>
{
    /// <summary>
    /// The button for claiming everything appears from four waiting rewards on.
    /// </summary>
    private const int MostWithoutClaimAll = 3;
    private const float GlideSpeed = 5;

    private float _levelGoal;
    private float _extraGoal;

    private static ArenaPassSystem Pass => ArenaPassSystem.GetInstance();

    protected override long CurrentRun => ArenaPassSystem.Run();

    public override UIModel? CreateSample()
    {
        // Opened before points are added, since the pass has no period, and Points stays 0, until
        // the opening has set its starting stamp.
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Arena);
        ArenaProxy.AddPassPoint(won: true);
        ArenaProxy.AddPassPoint(won: true);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Buy.Clicked.Add(() => Pass.OnGetVip());
        Ui.ClaimAll.Clicked.Add(() => Take(Pass.OnReceiveAllReword()));
        Ui.Rules.Clicked.Add(() => UIManorInfoView.Show("竞技场通行证标题", "竞技场通行证帮助说明"));
    }

    protected override void OnOpenFunction()
    {
        // Read once, so the countdown keeps to the period that was on when the view opened.
        var period = Pass.Current;
        Ui.TimeLeft.CountDown(
            () => (period?.closeTimestamp ?? 0) - TimeHelper.GetTimeStamp(),
            left => Localization.Format("通行证剩余时间") + PassSystem.GetTimeStr(left));
        MSG_ARENAPASS_GET_VIP.Listen(OpenScope, () =>
        {
            // Redraws first, so the cells already show the paid track as owned when the padlocks
            // burst off.
            Refresh(force: true);
            Ui.Cup.Bump();
            Ui.Confetti.Play();
            Ui.Lock.BurstOff(Ui.LockSparkle);
            foreach (var cell in Ui.List.ShownRows.Cast<UIArenaPassComponents.Line>().SelectMany(line => line.Paid))
            {
                cell.Prize.PlayUnlock();
            }
        });
        MSG_ARENAPASS_REFRESH.Listen(OpenScope, ShowProgress);
        MSG_ARENAPASS_LEVEL_UP.Listen(OpenScope, () => Refresh(force: true));
        Ui.PaidTotal.Show(DropSystemHelper.MergeDropResult([.. ArenaPassConfig.Levels.Select(level => Preview(level.VipDropId))]).Items);
        Refresh(force: false);

        // The list can glide only once it has been laid out.
        OpenScope.After(0, GlideToNext);
    }

    protected override void UpdateFunction(float deltaTime)
    {
        // Covers a share of the remaining gap, about a twelfth per frame at 60 frames a second.
        // The cap at 1 makes a long frame land on the goal instead of beyond it.
        var step = Math.Min(1, GlideSpeed * deltaTime);
        Ui.Progress.SetSilently(float.Lerp(Ui.Progress.Value, _levelGoal, step));
        Ui.ExtraProgress.SetSilently(float.Lerp(Ui.ExtraProgress.Value, _extraGoal, step));
    }

    private static DropResult Preview(int dropId) => DropSystem.GetInstance().GetPossibleDrop(dropId);

    private void Take(bool isGranted)
    {
        if (isGranted)
        {
            Refresh(force: true);
        }
    }

    // The list stays where it is.
    private void TakeExtra()
    {
        if (Pass.OnGetExtra())
        {
            Refresh(force: false);
        }
    }

    /// <summary>
    /// GetRewardIndex returns the number of levels when all are taken, which is one past the last
    /// row, hence the Min.
    /// </summary>
    private void GlideToNext() => Ui.List.GotoItem(Math.Min(Pass.GetRewardIndex(), Ui.List.Count - 1), toMiddle: true);

    private void ShowProgress()
    {
        var (levels, extra) = (ArenaPassConfig.Levels, ArenaPassConfig.Extra);
        // The count also serves as an index, so the levels must be in rising order of LvExp. With
        // levels at 100, 250 and 450, 300 points reach 2, and the bar shows 50/200, a quarter.
        // Past the top, span and have are both the first level's points, so the bar is full.
        var reached = levels.Count(level => level.LvExp <= Pass.Points);
        var start = reached == 0 ? 0 : levels[reached - 1].LvExp;
        var span = reached == levels.Count ? levels[0].LvExp : levels[reached].LvExp - start;
        var have = reached == levels.Count ? span : Pass.Points - start;
        Ui.Level.Text = $"{reached}";
        _levelGoal = (float)have / span;
        Ui.ProgressText.Text = $"{have}/{span}";
        Ui.Buy.Active = Ui.Lock.Active = Pass.Current is { isVip: false };
        Ui.ClaimAll.Active = Pass.OnCheckReward() > MostWithoutClaimAll;
        // The bar stops at full, while the text below may show more than one extra's worth, such
        // as 250/200.
        _extraGoal = Math.Min(1, (float)Pass.ExtraPoints / extra.LvExp);
        Ui.ExtraProgressText.Text = $"{Pass.ExtraPoints}/{extra.LvExp}";
    }

    private void Refresh(bool force)
    {
        var extra = ArenaPassConfig.Extra;
        ShowProgress();
        Ui.Buy.ShowProduct(ArenaPassSystem.ProductId);
        Ui.ExtraText.Format("arena_pass_extra", extra.LvExp);
        Ui.Extra.Show(Preview(extra.DropId).Items[0], Pass.CanGetExtra ? TakeExtra : null, needsGold: false);
        Ui.List.Show(ArenaPassConfig.Levels, (UIArenaPassComponents.Line line, ArenaPassPoint level) =>
        {
            line.Number.Text = $"{level.Level}";
            line.Stop.Grey = Pass.Points < level.LvExp;
            ShowPrize(line.Free, Preview(level.DropId).Items[0], level, isVip: false);
            line.Paid.Show(Preview(level.VipDropId).Items, (cell, item) => ShowPrize(cell.Prize, item, level, isVip: true));
        });
        // The list is filled either way; force only decides whether it also glides to the next
        // reward.
        if (force)
        {
            GlideToNext();
        }
    }

    private void ShowPrize(ArenaPassPrize prize, DropResultItem item, ArenaPassPoint level, bool isVip)
    {
        var needsGold = isVip && Pass.Current?.isVip != true;
        // Without a claim the card opens its tips instead, so a tap on a reward that is out of
        // reach or already taken grants nothing.
        var card = prize.Show(item, Pass.CanClaim(level, isVip) ? () => Take(Pass.OnGetReward(isVip, level)) : null, needsGold);
        card.IsClaimed = Pass.IsClaimed(level, isVip);
    }
}
