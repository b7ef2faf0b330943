/*
 * Shows the outcome held by the model and settles where the player goes next. Leave runs Dismiss,
 * which returns to the tower after a battle but only closes after a sweep. Battle starts the next
 * fight through the proxy, and _fightsOn tells OnCloseFunction to hold back the model's callback
 * in that case.
 */
namespace Game.Modes.Towers;

/// <summary>A win, a loss or a sweep in a constellation's tower.</summary>
public sealed class UIConstellationTowerResultView : UIBaseView<UIConstellationTowerResultComponents, UIConstellationTowerFightModel>
{
    private bool _fightsOn;

    private static ConstellationTowerProxy Tower => ConstellationTowerProxy.GetInstance();

    public override UIModel CreateSample() =>
        new UIConstellationTowerFightModel(DropSystem.GetInstance().GetDropResult(Rows<ConstellationTowerLevelTable>.All[0].Reward1));

    public override void Dismiss()
    {
        var wasBattle = Model.IsShowButtons;
        CloseSelf();
        if (wasBattle)
        {
            UIConstellationTowerMainView.Return();
        }
    }

    protected override void OnLoadedFunction()
    {
        ClosesOnEscape = true;
        Ui.Leave.Clicked.Add(Dismiss);
        Ui.Battle.Clicked.Add(() =>
        {
            // Set before NextBattle, so that a close during that call already finds it true.
            _fightsOn = true;
            Tower.NextBattle();
        });
    }

    protected override void OnOpenFunction()
    {
        var isWon = Model.IsSuccessed;
        _fightsOn = false;
        UIManager.GetInstance().PlayOneShot(isWon ? "battle_win" : "battle_lose");
        Ui.Hero.ShowRole(Tower.GetRoleIds(Tower.seletedType).FirstOrDefault(RoleProxy.GetInstance().CurrentRoleID));
        Ui.Hero.Motion = isWon ? "cheer" : "idle";
        Ui.Frame.TitleKey = isWon ? "tower_star_won" : "战斗失败文字";
        Ui.Rays.Active = Ui.Rewards.Active = Ui.Confetti.Active = isWon;
        Ui.Confetti.Play();
        Ui.Advice.Active = !isWon;
        // False sorts before true and the sort is stable, so a box holding a and b, followed by c,
        // is shown as c, a, b. An empty box stays as itself, and a defeat gives an empty list.
        Ui.Rewards.Show([.. (Model.Contents?.Items ?? []).OrderBy(IsWrapped).SelectMany(item => IsWrapped(item) ? item.Items : [item])]);
        Ui.Leave.Key = Model.IsShowButtons ? "按钮退出" : "按钮 OK";
        Ui.Battle.Active = Model.IsShowButtons;
        Ui.Battle.Key = isWon ? "下一关" : "星座挑战重试key";
        // The tower is checked first, so no level is asked for while none is selected.
        Ui.Battle.RestsFor(Tower.seletedType > 0 && Tower.GetCurrentLevelId(Tower.seletedType) > 0 ? null : "tower_star_done");
    }

    protected override void OnCloseFunction()
    {
        if (!_fightsOn)
        {
            Model.OnCloseCB?.Invoke();
        }
    }

    // What was drawn for a container is shown in its place, after everything else.
    private static bool IsWrapped(DropResultItem item) => RewardLook.IsContainer(item) && item.Items.Count > 0;
}
