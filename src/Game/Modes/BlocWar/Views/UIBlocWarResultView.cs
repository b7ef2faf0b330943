/*
 * Presents a finished fight from its model alone, apart from the ladder's steps and what has been
 * claimed of them. OnOpenFunction starts the score count and sets the progress back to its value
 * before the fight; UpdateFunction then raises it point by point up to OldProgress + TeamSize,
 * calling ShowProgress each time. Closing the view runs the model's optional callback.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

/// <summary>The score of a fight, what it pays, and how far it moves the player's ladder.</summary>
public sealed class UIBlocWarResultView : UIBaseView<UIBlocWarResultComponents, UIBlocWarResultModel>
{
    private const float FirstStepSeconds = 0.6f;
    private const float StepSeconds = 0.1f;

    /// <summary>
    /// Progress on display, which trails the real value until the animation has caught up.
    /// </summary>
    private long _shownProgress;
    private float _secondsToStep;

    /// <summary>What a fight has paid is shown, whenever that was.</summary>
    protected override long CurrentRun => EventRun.Always;

    public override UIModel CreateSample() =>
        new UIBlocWarResultModel(Longest.Amount, 12_460, 1.25f, 4) { IsRecord = true, OldProgress = 4 };

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        (_shownProgress, _secondsToStep) = (Model.OldProgress, FirstStepSeconds);
        Ui.Score.CountUp(0, Model.Score, score => $"+{score:0}");
        Ui.Record.Active = Model.IsRecord;
        Ui.RewardCoin.Show(DropContentItemType.Currency, CURRENCY_TYPE_BLOCWAR_SHOP_COIN, Model.TeamSize);
        // Energy is paid by score, whereas the shop coins above are paid by team size.
        Ui.RewardPower.Show(DropContentItemType.Currency, CURRENCY_TYPE_BLOCWAR_EXP_COIN, Model.Score);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Damage.Text = Localization.Format("世界BOSS玩法标题10") + UIHelper.FormatAmount(Model.Damage);
        Ui.StarAdd.Format("阵营争锋星座加成系数", UIHelper.FormatPercent(Model.ConstellationBonus, "F2"));
        Ui.ItemName1.Key = CurrencyHelper.GetCurrencyNameKey(CURRENCY_TYPE_BLOCWAR_SHOP_COIN);
        Ui.ItemName2.Key = CurrencyHelper.GetCurrencyNameKey(CURRENCY_TYPE_BLOCWAR_EXP_COIN);
        ShowProgress();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        _secondsToStep -= deltaTime;
        // With OldProgress 4 and TeamSize 4, points 5 to 8 appear after about 0.6, 0.7, 0.8 and
        // 0.9 seconds. A frame adds one point at most.
        if (_secondsToStep <= 0 && _shownProgress < Model.OldProgress + Model.TeamSize)
        {
            _shownProgress++;
            // Added rather than assigned, so time overshot by one frame shortens the next wait and
            // the pace holds.
            _secondsToStep += StepSeconds;
            ShowProgress();
        }
    }

    protected override void OnCloseFunction() => Model.OnCloseCB?.Invoke();

    /// <summary>
    /// Picks the first unclaimed step that is not yet passed; a step reached exactly stays on show
    /// with a full bar. If there is none, the level for the shown progress is used.
    /// </summary>
    private void ShowProgress()
    {
        // A step that was taken in an earlier war pays nothing again.
        var step = BlocWarTableDatas.Steps(BlocWarLadder.Personal)
            .FirstOrDefault(step => step.Require >= _shownProgress && !BlocWarProxy.GetInstance().ReceiveDoneProgressReward(step.ID))
            ?? BlocWarTableDatas.GetProgressLevel(_shownProgress);
        // Skipping claimed steps can pick one that starts above the shown progress: 15 with Start
        // 20 and Require 30 gives -0.5, which is raised to 0.
        Ui.Progress.Value = Math.Max(0, (float)(_shownProgress - step.Start) / (step.Require - step.Start));
        Ui.ProgressText.Text = $"{Localization.Format("阵营争锋进度奖励")}: {_shownProgress}/{step.Require}";
        Ui.ProgressAward.ShowDrop(step.DropID);
    }
}
