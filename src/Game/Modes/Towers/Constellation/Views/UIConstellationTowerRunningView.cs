/// <summary>The lineup during a battle in a constellation's tower.</summary>
public sealed class UIConstellationTowerRunningView : UIBaseView<UIConstellationTowerRunningComponents>
{
    public override bool CanBeDismissed => false;

    protected override void OnLoadedFunction() => Ui.Team.Exit.Clicked.Add(() =>
    {
        MSG_LEVEL_TRY_EXIT.Post();
        UICommonTools.ShowTips("战斗失败文字");
        UIConstellationTowerMainView.Return();
    });

    protected override void OnOpenFunction()
    {
        var tower = ConstellationTowerProxy.GetInstance();
        var lineup = tower.GetRoleIds(tower.seletedType);
        Ui.Team.Follow(OpenScope, lineup, place => UIHelper.FormatAmount(RoleProxy.GetInstance().GetAllPvpPower([lineup[place]])));
    }
}
