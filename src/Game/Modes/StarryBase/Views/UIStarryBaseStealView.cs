namespace Game.Modes.StarryBase;

/// <summary>The thief tiptoes up to the gold, and gets away with it or is caught and has to fight.</summary>
public sealed class UIStarryBaseStealView : UIBaseView<UIStarryBaseStealComponents, UIStarryBaseStealModel>
{
    private const float SneakDistance = 380;
    private const float LeastFill = 0.04f;

    // As long as so many rounds of each clip.
    private const float StepSeconds = 0.45f;
    private const int m_playTimes_steal = 4;
    private const int m_playTimes_steal_success = 2;
    private const int m_playTimes_steal_fail = 1;

    public override UIModel CreateSample() => new UIStarryBaseStealModel(eStarryBaseResultType.Theft_Success, null);

    protected override void OnOpenFunction()
    {
        var thief = StarryBaseProxy.GetInstance().Data.PlayerData.RoleIDs_attack.FirstOrDefault(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Thief.ShowRole(thief);
        (Ui.Panel.Title.Key, Ui.Thief.Motion, Ui.Alarm.Active, Ui.Thief.LocalPosition) = ("据点偷窃key01", "walk", false, Vector2.Zero);
        Ui.Bar.Value = LeastFill;
        Ui.Thief.TweenLocalX(SneakDistance, StepSeconds * m_playTimes_steal).Unscaled().OwnedBy(OpenScope);
        Ui.Bar.TweenValue(() => Ui.Bar.Value, value => Ui.Bar.Value = value, 1, StepSeconds * m_playTimes_steal).Unscaled()
            .OnComplete(ShowVerdict).OwnedBy(OpenScope);
    }

    protected override void OnCloseFunction() => Model.OnViewCloseCB?.Invoke();

    private void ShowVerdict()
    {
        var isCaught = Model.result != eStarryBaseResultType.Theft_Success;
        (Ui.Panel.Title.Key, Ui.Thief.Motion, Ui.Alarm.Active) = isCaught ? ("据点偷窃key03", "idle", true) : ("据点偷窃key02", "cheer", false);
        Ui.Panel.Title.Bump(1.3f);
        var rounds = isCaught ? m_playTimes_steal_fail : m_playTimes_steal_success;
        OpenScope.After((int)(StepSeconds * rounds * 1000), CloseSelf);
    }
}
