namespace Game.Modes.Manor;

/// <summary>The prison: three throws to hit the warder's face, for a reward or a fine.</summary>
public sealed class UIManorPrisonGPView : UIBaseView<UIManorPrisonGPComponents, UIManorPrisonGPModel>
{
    private const long LingerMilliseconds = 2000;

    private int _thrown;

    public override UIModel CreateSample() => new UIManorPrisonGPModel(4, [2, 4], 3, -100);

    protected override void OnLoadedFunction() => Ui.Roll.Clicked.Add(Roll);

    protected override void OnOpenFunction()
    {
        _thrown = 0;
        Ui.Prisoner.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Target.ShowFace(Model.targetDicePoints);
        Ui.Dice.Show([.. Enumerable.Range(0, UIManorPrisonGPModel.Tries)], (slot, _) => slot.Die.Active = false);
        UIHelper.SetCoinIcon(Ui.WinCoin, BaseConfig.Int(ManorConfig.PrisonWin));
        UIHelper.SetCoinIcon(Ui.LossCoin, BaseConfig.Int(ManorConfig.PrisonLoss));
        (Ui.Roll.Interactable, Ui.Win.Alpha, Ui.Loss.Alpha, Ui.Bars.Alpha) = (true, 1, 1, 1);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.WinText.Format("庄园监狱胜利key01", $"+{Model.awardCoinNum_win}(x{ManorDice.GetInstance().ODDS})");
        Ui.LossText.Format("庄园监狱失败key02", Model.awardCoinNum_lose);
        Ui.Roll.Text = $"{Localization.Format("庄园监狱描述key03")} {UIManorPrisonGPModel.Tries - _thrown}/{UIManorPrisonGPModel.Tries}";
    }

    private void Roll()
    {
        var die = Ui.Dice[_thrown].Die;
        (die.Active, Ui.Roll.Interactable) = (true, false);
        die.Roll(Model.Throws[_thrown++]).OwnedBy(OpenScope).OnComplete(OnRollComplete);
        SoundManager.GetInstance().PlayOneshotSound("dice");
        RefreshLocalizationFunction();
    }

    private void OnRollComplete()
    {
        Ui.Roll.Interactable = _thrown < Model.Throws.Count;
        if (Ui.Roll.Interactable)
        {
            return;
        }

        var (outcome, other) = Model.victory ? (Ui.Win, Ui.Loss) : (Ui.Loss, Ui.Win);
        other.Alpha = 0.25f;
        outcome.Bump(1.2f);
        Ui.Bars.TweenAlpha(Model.victory ? 0 : 1, 0.3f).OwnedBy(OpenScope);
        Ui.Prisoner.PlayOnce(Model.victory ? "cheer" : "hit");
        SoundManager.GetInstance().PlayOneshotSound(Model.victory ? "wheel-win" : "error");
        ManorPurse.Settle(outcome.Position);
        OpenScope.After(LingerMilliseconds, CloseSelf);
    }
}
