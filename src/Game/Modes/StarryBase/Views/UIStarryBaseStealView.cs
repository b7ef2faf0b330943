namespace Game.Modes.StarryBase;

/// <summary>The thief tiptoes up to the gold, and gets away with it or is caught and has to fight.</summary>
public sealed class UIStarryBaseStealView : UIBaseView<UIStarryBaseStealComponents, UIStarryBaseStarStealOrSeizeSuccessModel>
{
    private const float SneakSeconds = 1.8f;
    private const float SneakDistance = 380;
    private const int VerdictMilliseconds = 900;

    public override UIModel CreateSample() => new UIStarryBaseStarStealOrSeizeSuccessModel(true, true, 42, null);

    protected override void OnOpenFunction()
    {
        var thief = StarryBaseProxy.GetInstance().Data.PlayerData.RoleIDs_attack.FirstOrDefault(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Thief.ShowRole(thief);
        (Ui.Title.Key, Ui.Thief.Motion, Ui.Alarm.Active, Ui.Thief.LocalPosition) = ("据点偷窃key01", "walk", false, Vector2.Zero);
        Ui.Bar.Value = 0;
        Ui.Thief.TweenLocalX(SneakDistance, SneakSeconds).Unscaled().OwnedBy(OpenScope);
        Ui.Bar.TweenValue(() => Ui.Bar.Value, value => Ui.Bar.Value = value, 1, SneakSeconds).Unscaled().OnComplete(ShowVerdict)
            .OwnedBy(OpenScope);
    }

    protected override void OnCloseFunction() => Model.OnViewCloseCB?.Invoke();

    private void ShowVerdict()
    {
        var isCaught = Model.storyReport != null;
        (Ui.Title.Key, Ui.Thief.Motion, Ui.Alarm.Active) = isCaught ? ("据点偷窃key03", "idle", true) : ("据点偷窃key02", "cheer", false);
        Ui.Title.Bump(1.4f);
        OpenScope.After(VerdictMilliseconds, () =>
        {
            CloseSelf();
            if (Model.storyReport is { } fight)
            {
                StarryBaseSpoils.Replay(fight, Model);
                return;
            }

            UIManager.GetInstance().Open<UIStarryBaseStarStealOrSeizeResultView>(Model);
        });
    }
}
