/*
 * Replays a prison stay whose throws the model has already fixed. Each press of the button rolls
 * the next die to its prepared face and blocks the button until the die rests. Then either the
 * button is freed for another throw or the outcome is shown, the debt paid and the view closed
 * after a pause. The count of throws made picks both the slot and the face, and gives the tries
 * left on the button.
 */
namespace Game.Modes.Manor;

/// <summary>The prison: three throws to hit the warder's face, for a reward or a fine.</summary>
public sealed class UIManorPrisonGPView : UIBaseView<UIManorPrisonGPComponents, UIManorPrisonGPModel>
{
    private const long LingerMilliseconds = 2000;

    /// <summary>
    /// Also the index of the next throw; it goes up when a roll starts, not when it ends.
    /// </summary>
    private int _thrown;
    private int _loopSoundID;

    private string WinText => Localization.Format("庄园监狱胜利key01", $"+{Model.awardCoinNum_win}(x{ManorSystem.GetInstance().ODDS})");

    private string LossText => Localization.Format("庄园监狱失败key02", Model.awardCoinNum_lose);

    public override UIModel CreateSample() => new UIManorPrisonGPModel(4, [2, 4], 3, -100);

    protected override void OnLoadedFunction()
    {
        _loopSoundID = UIManager.GetInstance().GetLoopSoundID();
        Ui.Roll.Clicked.Add(Roll);
    }

    protected override void OnOpenFunction()
    {
        _thrown = 0;
        Ui.Prisoner.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Target.ShowFace(Model.targetDicePoints);
        // Lays out a slot for each possible try, though a hit may leave the later ones empty.
        Ui.Dice.Show([.. Enumerable.Range(0, UIManorPrisonGPModel.Tries)], (slot, _) => slot.Die.Active = false);
        UIHelper.SetCoinIcon(Ui.WinCoin, BaseConfig.Int(ManorConfig.PrisonWin));
        UIHelper.SetCoinIcon(Ui.LossCoin, BaseConfig.Int(ManorConfig.PrisonLoss));
        (Ui.Roll.Active, Ui.Roll.Interactable, Ui.FinalReward.Active, Ui.Bars.Alpha) = (true, true, false, 1);
    }

    protected override void RefreshLocalizationFunction()
    {
        (Ui.WinText.Text, Ui.LossText.Text) = (WinText, LossText);
        // Counts down from 3/3, so Roll calls this again after each throw.
        Ui.Roll.Text = $"{Localization.Format("庄园监狱描述key03")} {UIManorPrisonGPModel.Tries - _thrown}/{UIManorPrisonGPModel.Tries}";
    }

    /// <summary>
    /// The view may close while a die still rolls, and the loop would play on.
    /// </summary>
    protected override void OnCloseFunction() => UIManager.GetInstance().StopLoopSound(_loopSoundID);

    private void Roll()
    {
        // Taken before the count goes up below, so that slot and throw share one index.
        var die = Ui.Dice[_thrown].Die;
        (die.Active, Ui.Roll.Interactable) = (true, false);
        die.Roll(Model.Throws[_thrown++]).OwnedBy(OpenScope).OnComplete(OnRollComplete);
        UIManager.GetInstance().PlayLoopSound(_loopSoundID, "turntable");
        RefreshLocalizationFunction();
    }

    private void OnRollComplete()
    {
        UIManager.GetInstance().StopLoopSound(_loopSoundID);
        UIManager.GetInstance().PlayOneShot("turntableget");
        // Compares with the throws prepared, not with the tries: a hit on the second throw ends
        // the stay with one try unused.
        Ui.Roll.Interactable = _thrown < Model.Throws.Count;
        if (!Ui.Roll.Interactable)
        {
            ShowOutcome();
        }
    }

    private void ShowOutcome()
    {
        (Ui.FinalReward.Active, Ui.Roll.Active) = (true, false);
        UIHelper.SetCoinIcon(Ui.FinalCoin, BaseConfig.Int(Model.victory ? ManorConfig.PrisonWin : ManorConfig.PrisonLoss));
        Ui.FinalText.Text = Model.victory ? WinText : LossText;
        Ui.FinalText.Color = Theme.ColorOf(Model.victory ? "text-up" : "text-down");
        // A win opens the bars by fading them out; after a loss they stay.
        Ui.Bars.TweenAlpha(Model.victory ? 0 : 1, 0.3f).OwnedBy(OpenScope);
        Ui.Prisoner.PlayOnce(Model.victory ? "cheer" : "hit");
        Ui.FinalReward.PopIn(from: 0.5f).OwnedBy(OpenScope).OnComplete(() =>
        {
            // Paid once the result has popped in. The amount has been owed since Throw, so leaving
            // earlier neither escapes the fine nor forfeits the reward: ManorMapSystem settles it
            // on the next visit.
            ManorPurse.PayOwed(Ui.FinalCoin.Position);
            OpenScope.After(LingerMilliseconds, CloseSelf);
        });
    }
}
