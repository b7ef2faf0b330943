/// <summary>The team during a fight in the endless dungeon.</summary>
public sealed class UIEndlessDungeonRunningView : UIBaseView<UIEndlessDungeonRunningComponents>
{
    public override bool CanBeDismissed => false;

    protected override void OnLoadedFunction() =>
        Ui.Team.Exit.Clicked.Add(() => UIInfoConfirmView.Ask("战斗退出提示标题", "战斗退出提示内容", Leave, isDangerous: true));

    protected override void OnOpenFunction()
    {
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
        var team = EndlessDungeonProxy.GetInstance().GetRoleIds();
        Ui.Team.Follow(OpenScope, team, place => $"Lv{RoleCardState.Of(team[place]).Level}");
    }

    private void Leave()
    {
        // The fight may have been decided while the question was up.
        if (IsOpen && Ui.Team.Exit.Interactable)
        {
            MSG_LEVEL_TRY_EXIT.Post();
            UICommonTools.ShowTips("战斗失败文字");
            UIManager.GetInstance().Open<UIEndlessDungeonMainView>();
        }
    }
}
