/*
 * Runs the daily wheel's panel from the tap to the prize. The free button, or the callback of a
 * video, calls Spin, which has RouletteSystem draw and record the slot before the wheel moves.
 * OnRorateComplete then reveals the prize and TakeAward pays it. ShowButtons redraws the buttons
 * from the system's state and _isSpinning when the timer, the video's readiness or the spin
 * changes.
 */
namespace Game.Meta;

/// <summary>The daily wheel. The prize is paid when its panel is tapped away.</summary>
public sealed class UIRouletteView : UIBaseView<UIRouletteComponents>
{
    private const int FlyingIcons = 8;

    private int _awardIndex;
    private int _loopSoundID;
    private bool _isSpinning;
    /// <summary>
    /// Set by the video's callback and cleared on close, so the ad-free shelf opens once for a
    /// visit with a video.
    /// </summary>
    private bool _watchedAD;

    private static RouletteSystem Roulette => RouletteSystem.GetInstance();

    public override void Dismiss()
    {
        // A shown prize is taken first and the panel stays open; during a spin the request is
        // ignored.
        if (Ui.Award.Active)
        {
            TakeAward();
        }
        else if (!_isSpinning)
        {
            CloseSelf();
        }
    }

    protected override void OnLoadedFunction()
    {
        _loopSoundID = UIManager.GetInstance().GetLoopSoundID();
        Ui.Free.Clicked.Add(Spin);
        Ui.Video.Refused.Add(ExplainRest);
        Ui.Video.Clicked.Add(() => AdSystem.GetInstance().PlayAd(RouletteSystem.AdID, () =>
        {
            _watchedAD = true;
            Spin();
        }));
        Ui.Award.Clicked.Add(TakeAward);
    }

    protected override void OnOpenFunction()
    {
        Ui.Wheel.ShowSlots(Rows<RouletteTableData>.All);
        Ui.Award.Active = false;
        Ui.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        MSG_Roulette_TIMER.Listen(OpenScope, _ => ShowButtons());
        MSG_AD_READY.Listen(OpenScope, _ => ShowButtons());
        MSG_AD_NOT_READY.Listen(OpenScope, ShowButtons);
    }

    protected override void RefreshLocalizationFunction() => ShowButtons();

    protected override void OnCloseFunction()
    {
        _isSpinning = false;
        UIManager.GetInstance().StopLoopSound(_loopSoundID);
        // Pays a slot whose spin was cut short by the close; after TakeAward nothing is owed and
        // this does nothing.
        Roulette.PayOut();
        if (_watchedAD)
        {
            _watchedAD = false;
            ShopSystem.GetInstance().OpenPopupShelf_ADFree();
        }
    }

    private void Spin()
    {
        _isSpinning = true;
        // The slot is settled and owed from here on; the animation only travels to it.
        _awardIndex = Roulette.TurnRoulette(UIRouletteScript.Duration);
        Ui.Wheel.StartRorate(_awardIndex).OwnedBy(OpenScope).OnComplete(OnRorateComplete);
        UIManager.GetInstance().PlayLoopSound(_loopSoundID, "turntable");
        ShowButtons();
    }

    private void OnRorateComplete()
    {
        _isSpinning = false;
        UIManager.GetInstance().StopLoopSound(_loopSoundID);
        UIManager.GetInstance().PlayOneShot("turntableget");
        ShowButtons();
        if (Rows<RouletteTableData>.Find(_awardIndex) is { } slot)
        {
            Ui.Wheel.Light(_awardIndex, isOn: true);
            Ui.Prize.Show(slot.Reward);
            Ui.PrizeName.Text = $"{Ui.Prize.Look.Name} x{slot.awardNum}";
            Ui.Award.Active = true;
            Ui.AwardPlate.PopIn(from: 0.4f);
            Ui.Confetti.Play();
        }
    }

    private void TakeAward()
    {
        Roulette.PayOut();
        // The prize's item was set by OnRorateComplete, which is also what makes the award panel
        // active. A prize of 3 sends 3 icons, one of 500 sends 8.
        Ui.Prize.Fly(Math.Min(FlyingIcons, Ui.Prize.Item!.Count32));
        Ui.Wheel.Light(_awardIndex, isOn: false);
        Ui.Award.Active = false;
    }

    private void ExplainRest()
    {
        // A refused tap during a spin gets no message.
        if (!_isSpinning)
        {
            UICommonTools.ShowTips(Roulette.GetRemainingCount() > 0 ? "暂无广告提示文字" : "rest_today");
        }
    }

    private void ShowButtons()
    {
        var canTurn = !_isSpinning && Roulette.EnableTurn();
        // The turn is counted as the spin starts, so during the day's first spin the video button
        // already replaces the free one.
        Ui.Free.Active = Ui.FreeDot.ActiveValue = Roulette.IsFreeReolette();
        Ui.Free.Interactable = !_isSpinning;
        Ui.Video.Active = !Ui.Free.Active;
        Ui.Video.SetTexts(Localization.Format("按钮 转盘"));
        // The rest begins before the wheel has stopped, so it is hidden until the spin ends.
        Ui.Video.SwitchPart(!_isSpinning && Roulette.InCDing());
        Ui.Video.SetInteractable(canTurn);
        Ui.Video.SetCountdown(Roulette.RestLeft);
        Ui.TurnsLeft.Format("转盘系统剩余次数文字", Roulette.GetRemainingCount());
        Ui.Hero.Motion = Ui.Friend.Motion = _isSpinning ? "cheer" : "idle";
    }
}
