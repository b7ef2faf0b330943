namespace Game.Modes.StarryBase;

/// <summary>Announces a season, and leads to the big map.</summary>
public sealed class UIStarryBasePopUpPackageView : UIBaseView<UIStarryBasePopUpPackageComponents>
{
    protected override void OnLoadedFunction() => Ui.Go.Clicked.Add(() =>
    {
        CloseSelf();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
    });

    protected override void OnOpenFunction() => Ui.Guard.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
}
