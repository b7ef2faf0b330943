/// <summary>The team during a fight in the endless tower.</summary>
public sealed class UITowerRunningView : UIBaseView<UITowerRunningComponents>
{
    public override bool CanBeDismissed => false;

    protected override void OnLoadedFunction() => Ui.Team.Exit.Clicked.Add(() =>
    {
        TowerSystem.GetInstance().EndFight(TowerResult.Left);
        MSG_LEVEL_TRY_EXIT.Post();
        UICommonTools.ShowTips("战斗失败文字");
        UIManager.GetInstance().Open<UITowerMainView>();
    });

    protected override void OnOpenFunction() =>
        Ui.Team.Follow(OpenScope, TowerProxy.GetInstance().GetRoleIds(), TowerSystem.GetInstance().Buffs.DescribePlace);
}
