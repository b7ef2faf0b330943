/// <summary>The team during a battle of the manor's ladder.</summary>
public sealed class UIManorRunningView : UIBaseView<UIManorRunningComponents>
{
    public override bool CanBeDismissed => false;

    protected override void OnLoadedFunction() =>
        Ui.Team.Exit.Clicked.Add(() => UIInfoConfirmView.Ask("战斗退出提示标题", "战斗退出提示内容", GiveUp));

    protected override void OnOpenFunction()
    {
        List<int> team = [.. ManorProxy.Period.BattleRoleIDs];
        Ui.Team.Follow(OpenScope, team, place => Localization.Format("通用keyLv", RoleCardState.Of(team[place]).Level));
    }

    private static void GiveUp()
    {
        UICommonTools.ShowTips("战斗失败文字");
        BIEventHelper.SendManorBattleEvent(ManorBuildingChallenge.Offered.ID, BIEventHelper.ManorBattleGivenUp);
        MSG_GAMESTATE_GOTO_MANOR_JUDGE.Post(-1);
    }
}
