/*
 * Plays one lottery draw. Opening fills in the texts and shakes the drum, and the end of the shake
 * runs ShowBall, which reveals the ball, pays what is owed and schedules the closing.
 */
namespace Game.Modes.Manor;

/// <summary>The draw: the drum shakes and lets one ball drop.</summary>
public sealed class UIManorWelfareLotteryDrawingView : UIBaseView<UIManorWelfareLotteryDrawingComponents, UIManorWelfareLotteryDrawingModel>
{
    private const float MixSeconds = 1.4f;
    private const long LingerMilliseconds = 2000;

    public override UIModel CreateSample() => new UIManorWelfareLotteryDrawingModel(true, 7, 1200) { Bought = "7 2", Odds = 2 };

    protected override void OnOpenFunction()
    {
        Ui.Ball.Active = false;
        // The remainder picks one of three pictures, so number 7 shows manor-ball-1, as it does on
        // the counter.
        Ui.Ball.Show($"manor-ball-{Model.number % 3}");
        Ui.Number.Text = $"{Model.number}";
        Ui.Jackpot.Text = $"{Model.award}(x{Model.Odds})";
        // Reduced motion only sets the strength to 0. The shake keeps its duration, because
        // ShowBall, and with it the payment, hangs on its completion.
        Ui.Drum.Shake(new Vector2(Comfort.ReducedMotion ? 0 : 14), MixSeconds).OwnedBy(OpenScope).OnComplete(ShowBall);
        SoundManager.GetInstance().PlayOneshotSound("dice");
    }

    protected override void RefreshLocalizationFunction() =>
        Ui.Bought.Text = $"{Localization.Format("庄园福利彩票描述key05")} {Model.Bought}";

    private void ShowBall()
    {
        Ui.Ball.Active = true;
        Ui.Ball.PopIn(from: 0.1f);
        SoundManager.GetInstance().PlayOneshotSound(Model.win ? "wheel-win" : "wheel-stop");
        ManorPurse.PayOwed(Ui.Jackpot.Position);
        OpenScope.After(LingerMilliseconds, CloseSelf);
        if (Model.win)
        {
            Ui.Party.Play();
        }
    }
}
