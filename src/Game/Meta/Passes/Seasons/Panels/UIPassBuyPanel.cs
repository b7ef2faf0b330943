/*
 * Shows one hero prize from the model, with either the mark of a claimed prize or an offer to buy.
 * RefreshLocalizationFunction fills the whole panel, and the click handlers read Model only when
 * they run.
 */
namespace Game.Meta;

/// <summary>Presents the hero of a pass before the pass's own scene.</summary>
public sealed class UIPassBuyPanel : UIBaseView<UIPassBuyPanelComponents, UIPassBuyModel>
{
    public override UIModel CreateSample() =>
        new UIPassBuyModel(101, "pass-scene-moonlight", isObtained: false, "season_gold", () => { }) { Pieces = 50 };

    protected override void OnLoadedFunction()
    {
        Ui.Info.Clicked.Add(() => UITipsHelper.DisplayTips(UITipsType.RoleTips, Model.RoleID));
        Ui.Buy.Clicked.Add(() =>
        {
            CloseSelf();
            // Relies on the offer being shown only when Buy is set.
            Model.Buy!();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        if (RoleTableDatas.GetInstance().GetRoleTableData(Model.RoleID) is not { } role)
        {
            // A hero without a table row leaves the panel's content untouched.
            return;
        }

        Ui.Scene.Show(Model.Scene);
        Ui.Stage.Show(Model.RoleID);
        var name = Localization.Format(role.roleNameKey);
        Ui.RoleName.Text = Model.Pieces > 0 ? Localization.Format("role_pieces", Model.Pieces, name) : name;
        Ui.Grade.Show(role.gradeLevel);
        Ui.Obtained.Active = Model.IsObtained;
        // A claimed prize hides the offer even when the model brings a purchase.
        Ui.Offer.Active = !Model.IsObtained && Model.Buy != null;
        if (Ui.Offer.Active)
        {
            Ui.Buy.ShowProduct(Model.Product);
        }
    }
}
