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
        if (Model.Pass.CurPassBundle?.PassInfo is not { } info)
        {
            return;
        }

        var role = RewardLook.Of(new DropResultItem(DropContentItemType.Role, Model.RoleID, 1));
        Ui.Scene.Show(info.FullScreenUIRes);
        Ui.Stage.Show(Model.RoleID);
        Ui.RoleName.Text = role.Name;
        Ui.Grade.Show(role.Quality);
        Ui.Obtained.Active = Model.IsObtained;
        Ui.Buy.Active = Ui.Value.Active = !Model.IsObtained;
        Ui.Buy.ShowProduct(info.Offers[0].Product);
    }
}
