namespace Game.Meta;

/// <summary>Presents the hero of a season before the season's own scene.</summary>
public sealed class UIPassBuyPanel : UIBaseView<UIPassBuyPanelComponents, UIPassBuyModel>
{
    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.SeasonPass);
        var pass = LatestPassSystem.GetInstance();
        return new UIPassBuyModel(pass, pass.CurPassBundle!.PassInfo.Role, isObtained: false, () => { });
    }

    protected override void OnLoadedFunction()
    {
        Ui.Info.Clicked.Add(() => UITipsHelper.DisplayTips(UITipsType.RoleTips, Model.RoleID));
        Ui.Buy.Clicked.Add(() =>
        {
            CloseSelf();
            Model.OpenOffers();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        if (Model.Pass.CurPassBundle?.PassInfo is not { } info
            || RoleTableDatas.GetInstance().GetRoleTableData(Model.RoleID) is not { } role)
        {
            return;
        }

        Ui.Scene.Show(info.FullScreenUIRes);
        Ui.Stage.Show(Model.RoleID);
        Ui.RoleName.Key = role.roleNameKey;
        Ui.Grade.Show(role.gradeLevel);
        Ui.Obtained.Active = Model.IsObtained;
        Ui.Buy.Active = Ui.Value.Active = !Model.IsObtained;
        Ui.Buy.ShowProduct(info.Offers[0].Product);
    }
}
