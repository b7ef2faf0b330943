/*
 * Draws the state of a UILoadingModel, or a retry button in place of the bar when the model
 * carries a Retry. Opening resets the display and starts the tip timer; after that UpdateFunction
 * advances the model, refreshes the text and moves the bar. Bar, runner and percentage are written
 * together in SetProgress, which keeps them in step.
 */
namespace Game.Core;

/// <summary>
/// The loading screen of the boot chain: a bar with a runner on it, what is happening, and a tip once the texts are there.
/// </summary>
public sealed class UILoadingView : UIBaseView<UILoadingComponents, UILoadingModel>
{
    private const float FillPerSecond = 3;
    private const long TipMilliseconds = 5000;
    private const float TipFadeSeconds = 0.15f;

    private static readonly string[] TipKeys = ["loading_tip_1", "loading_tip_2", "loading_tip_3", "loading_tip_4"];

    private int _tip = Rng.Cosmetic.Next(TipKeys.Length);
    private int _percent;

    public override UIModel CreateSample() => new UILoadingModel(() => 0.64f, () => "loading");

    protected override void OnLoadedFunction() => Ui.Retry.Clicked.Add(() => Model.Retry?.Invoke());

    protected override void OnOpenFunction()
    {
        Ui.Version.Text = GameVersion.GetInstance().CompleteFullVersion;
        Ui.Retry.Text = LoadingScreen.RetryCaption;
        Ui.Retry.Active = Model.Retry != null;
        Ui.Bar.Active = Model.Retry == null;
        Ui.TipPlate.Active = Localization.Diagnoses();
        Ui.Tip.Key = TipKeys[_tip];
        OpenScope.Every(TipMilliseconds, ShowNextTip, Scheduler.TimeType.UpdateTimeIngorePause);
        // No real percentage equals -1, so the call below writes "0%" whatever the last opening
        // left behind.
        _percent = -1;
        SetProgress(0);
        UpdateFunction(0);
    }

    protected override void UpdateFunction(float deltaTime)
    {
        var progress = Model.Advance(deltaTime);
        Ui.Description.Text = Localization.Template(Model.Description);
        // The bar rises by at most 3 a second but falls at once: from 0.2, with progress 1 and a
        // frame of 0.1 seconds, it reaches 0.5.
        SetProgress(Math.Min(progress, Ui.Bar.Value + (FillPerSecond * deltaTime)));
        // Tests the model's progress, not the drawn bar, so the view may close before the bar is
        // full.
        if (progress == 1 && Model.AutoCloseWhenProgressEqualTo1)
        {
            CloseSelf();
        }
    }

    private void SetProgress(float share)
    {
        Ui.Bar.Value = share;
        Ui.Runner.LocalPosition = new Vector2(Ui.Bar.Size.X * share, 0);
        var percent = (int)MathF.Round(share * 100);
        if (percent != _percent)
        {
            _percent = percent;
            Ui.Percent.Text = $"{percent}%";
        }
    }

    private void ShowNextTip()
    {
        _tip = (_tip + 1) % TipKeys.Length;
        Ui.Tip.Key = TipKeys[_tip];
        Ui.Tip.Alpha = 0;
        Ui.Tip.TweenAlpha(1, TipFadeSeconds);
    }
}
