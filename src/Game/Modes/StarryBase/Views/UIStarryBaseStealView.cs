/*
 * Plays a short scene for a theft whose result is known beforehand. OnOpenFunction starts thief
 * and bar together, the end of the bar calls ShowVerdict, and that closes the view after a pause.
 * The model's callback hangs on the closing and not on the verdict.
 */
namespace Game.Modes.StarryBase;

/// <summary>The thief tiptoes up to the gold, and gets away with it or is caught and has to fight.</summary>
public sealed class UIStarryBaseStealView : UIBaseView<UIStarryBaseStealComponents, UIStarryBaseStealModel>
{
    private const float SneakDistance = 380;
    private const float LeastFill = 0.04f;

    // Each phase lasts so many rounds of its clip.
    private const float m_duration_steal = 0.45f;
    private const float m_duration_steal_success = 0.6f;
    private const float m_duration_steal_fail = 0.9f;
    private const int m_playTimes_steal = 4;
    private const int m_playTimes_steal_success = 2;
    private const int m_playTimes_steal_fail = 1;

    public override UIModel CreateSample() => new UIStarryBaseStealModel(eStarryBaseResultType.Theft_Success, null);

    protected override void OnOpenFunction()
    {
        // With no attackers chosen, the player's current role plays the thief.
        var thief = StarryBaseProxy.GetInstance().Data.PlayerData.RoleIDs_attack.FirstOrDefault(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Thief.ShowRole(thief);
        (Ui.Panel.Title.Key, Ui.Thief.Motion, Ui.Alarm.Active, Ui.Thief.LocalPosition) = ("据点偷窃key01", "walk", false, Vector2.Zero);
        Ui.Bar.Value = LeastFill;
        Ui.Thief.TweenLocalX(SneakDistance, m_duration_steal * m_playTimes_steal).Unscaled().OwnedBy(OpenScope);
        // Takes the same 0.45 × 4 = 1.8 seconds as the walk, so the verdict falls when the thief
        // arrives.
        Ui.Bar.TweenValue(bar => bar.Value, (bar, value) => bar.Value = value, 1, m_duration_steal * m_playTimes_steal).Unscaled()
            .OnComplete(ShowVerdict).OwnedBy(OpenScope);
    }

    protected override void OnCloseFunction() => Model.OnViewCloseCB?.Invoke();

    private void ShowVerdict()
    {
        // Any result other than Theft_Success counts as being caught.
        var isCaught = Model.result != eStarryBaseResultType.Theft_Success;
        (Ui.Panel.Title.Key, Ui.Thief.Motion, Ui.Alarm.Active) = isCaught ? ("据点偷窃key03", "idle", true) : ("据点偷窃key02", "cheer", false);
        Ui.Panel.Title.Bump(1.3f);
        // The verdict stays for 0.6 × 2 = 1.2 seconds after a success and for 0.9 seconds when
        // caught; the delay is passed on in thousandths.
        var seconds = isCaught ? m_duration_steal_fail * m_playTimes_steal_fail : m_duration_steal_success * m_playTimes_steal_success;
        OpenScope.After((int)(seconds * 1000), CloseSelf);
    }
}
