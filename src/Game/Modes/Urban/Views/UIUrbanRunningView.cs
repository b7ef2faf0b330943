/// <summary>The team during a battle of a chapter. Giving up costs nobody their place.</summary>
public sealed class UIUrbanRunningView : UIBaseView<UIUrbanRunningComponents>
{
    public override bool CanBeDismissed => false;

    protected override void OnLoadedFunction() =>
        Ui.Team.Exit.Clicked.Add(() => UIInfoConfirmView.Ask("战斗退出提示标题", "战斗退出提示内容", GiveUp, isDangerous: true));

    protected override void OnOpenFunction()
    {
        var team = UrbanActivatingChapterProxy.GetInstance().GetRoleIds();
        Ui.Team.Follow(OpenScope, team, place => Describe(team[place]));
    }

    private static string Describe(int roleID)
    {
        var name = RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.roleNameKey ?? "";
        return $"{Localization.Format(name)}\n{RoleTexts.Level(RoleCardState.Of(roleID).Level)}";
    }

    private void GiveUp()
    {
        // The battle may have been judged while the question stood.
        if (Ui.Team.Exit.Interactable)
        {
            UICommonTools.ShowTips("战斗失败文字");
            CityWarHelper.BIBattleEnd(CityWarHelper.BattleResult.GivenUp, LevelHelper.GetInstance().CurrentEpisodeID);
            MSG_EPISODE_PAUSE.Post(true);
            MSG_GAMESTATE_GOTO_CITYWAR_JUDGE.Post(GameCityWar.GivenUp);
        }
    }
}
