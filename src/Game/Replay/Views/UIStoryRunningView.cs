/*
 * Shows a replay that StorySystem plays and follows it through messages alone. Opening subscribes
 * to the step and end messages and calls Begin, which fills both sides from the report and starts
 * the skip countdown. Each step message then lowers the bars and marks the cards. At the end
 * OnFightOver either shows the stakes in this view, where Confirm leads back, or hands the way
 * back to a separate result screen.
 */
namespace Game.Replay;

/// <summary>Lies over a replay: both teams' health and heroes, the clock, the way to skip it, and what a mode has fought for.</summary>
public sealed class UIStoryRunningView : UIBaseView<UIStoryRunningComponents, UIStoryModel>
{
    private const int SkipAfterSeconds = 3;
    private const float CallSeconds = 0.9f;
    private const float BannerSeconds = 2;

    /// <summary>
    /// Null until a fight with spoils is over; Confirm stays hidden until then.
    /// </summary>
    private Action? _goBack;

    public override bool CanBeDismissed => false;

    public override UIModel CreateSample() => new UIStoryModel(SampleFight.Create());

    /// <summary>Shows the fight from its beginning.</summary>
    public void Begin()
    {
        var report = Model.storyReport;
        Ui.LeftHealth.Show(report.P1, "ui-fill-hp");
        Ui.RightHealth.Show(report.P2, "ui-fill-boss");
        Ui.LeftTeam.Show(report.P1.RoleInfo);
        Ui.RightTeam.Show(report.P2.RoleInfo);
        Ui.LeftHead.Show(report.P1.Look);
        Ui.RightHead.Show(report.P2.Look);
        // Begin can run again on an open view, so what an earlier fight made visible is hidden
        // here.
        Ui.Confirm.Active = false;
        Ui.ClockFace.Active = false;
        ShowSkip(SkipAfterSeconds);
        Call("versus");
        // The first call is gone after 0.9 + 0.15 = 1.05 s, so the second at 1.2 s does not cut it
        // off. The open scope drops the timer if the view closes sooner.
        Tween.Timer(CallSeconds + 0.3f, () => Call("fight_begin")).Unscaled().OwnedBy(OpenScope);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Skip.Clicked.Add(() =>
        {
            // Disabled before posting, so that a second click cannot skip again.
            Ui.Skip.Interactable = false;
            MSG_STORY_SKIP.Post();
        });
        Ui.Confirm.Clicked.Add(() => _goBack?.Invoke());
    }

    protected override void OnOpenFunction()
    {
        MSG_STORY_FIGHT_REPORT.Listen(OpenScope, OnStep);
        MSG_STORY_CLOSE_RUNNING_VIEW.Listen(OpenScope, OnFightOver);
        Begin();
    }

    /// <summary>
    /// Calls itself once a second with one less: 3, 2 and 1 show a suffix such as "(3s)" and keep
    /// the button disabled, and 0 removes the suffix and enables it.
    /// </summary>
    private void ShowSkip(int secondsLeft)
    {
        Ui.Skip.Interactable = secondsLeft == 0;
        Ui.Skip.Text = Localization.Format("跳过按钮") + (secondsLeft > 0 ? $" ({secondsLeft}s)" : "");
        if (secondsLeft > 0)
        {
            OpenScope.After(TimeHelper.MillisecondsPerSecond, () => ShowSkip(secondsLeft - 1));
        }
    }

    /// <summary>
    /// The text pops up in 0.2 s and shrinks away from 0.9 s on. Tweens of an earlier call are
    /// stopped first, since both would set the same scale.
    /// </summary>
    private void Call(string key)
    {
        Ui.CallText.Key = key;
        Ui.Call.KillTweens();
        new Sequence()
            .Then(Tween.Value(0, 1, 0.2f, Ui.Call.SetScale).WithEase(Ease.OutBack))
            .Insert(CallSeconds, Ui.Call.TweenScale(0, 0.15f).WithEase(Ease.InBack))
            .WithTarget(Ui.Call).Unscaled();
    }

    /// <summary>
    /// The losses are shares of a whole team's health, where 1 is a full bar, and they are taken
    /// off what the bar still has. After a skip a single call brings the sum of the remaining
    /// steps. The seconds are cut, not rounded, so 99.7 shows as 99.
    /// </summary>
    private void OnStep(float secondsLeft, double leftLoss, double rightLoss, int leftActive, int rightActive)
    {
        Ui.ClockFace.Active = true;
        Ui.Clock.Text = $"{(int)secondsLeft}";
        Ui.LeftHealth.Lose(leftLoss);
        Ui.RightHealth.Lose(rightLoss);
        Ui.LeftTeam.MarkFight(leftActive);
        Ui.RightTeam.MarkFight(rightActive);
    }

    /// <summary>A fight from the main level has a result screen of its own; the other modes show their stake here.</summary>
    private void OnFightOver(Action goBack, GameStoryParameter fight)
    {
        if (fight.Args is IStorySpoils spoils)
        {
            // Kept for the Confirm button, as the player leaves the stakes in their own time.
            _goBack = goBack;
            ShowResult(fight.StoryReport, spoils);
            return;
        }

        // Args of another kind, or none, still get a result screen, made from the report. Its
        // close callback must be set before it is shown.
        var result = fight.Args as FightResultModel ?? new FightResultModel(fight.StoryReport);
        result.CloseCallback = goBack;
        result.ShowResult();
    }

    private void ShowResult(StoryReport report, IStorySpoils spoils)
    {
        var (left, right) = spoils.Stakes(report);
        var icon = CurrencyHelper.GetCurrencyIconName(spoils.Currency);
        Ui.Confirm.Active = true;

        // A player may also watch how somebody attacked them.
        var isWon = report.Success == (report.P2.Uid != User.UserID);
        // Success tells whether P1 won, so it is turned round for a viewer who is P2: with Success
        // false and P2 the current user, false == false gives a victory. Anyone else sees P1's
        // result.
        Ui.Title.Key = isWon ? "fight_victory" : "fight_defeat";
        Ui.Ribbon.Grey = !isWon;
        Ui.Ribbon.KillTweens();
        // Starts from nothing, so that the banner grows in full over its 2 seconds.
        Ui.Ribbon.SetScale(0);
        Ui.Ribbon.TweenScale(1, BannerSeconds).WithEase(Ease.OutBack).Unscaled();
        Ui.Sides.Show([(report.P1, left), (report.P2, right)], (side, outcome) =>
        {
            var (player, stake) = outcome;
            side.Head.Show(player.Look);
            side.PlayerName.Show(player.Look);
            side.Icon.Show(icon);
            side.Amount.Text = stake.Amount;
            side.Amount.Color = Theme.ColorOf(stake.IsGain ? "fine-light" : "text-short");
        });
    }
}
