namespace Game.Meta;

/// <summary>The star gifts of one hero, as a window of their own.</summary>
public sealed class UIRoleRisingStarPackageView : UIBaseView<UIRoleRisingStarPackageComponents, UIRoleRisingStarPackageModel>
{
    public static void Show(int roleID) =>
        UIManager.GetInstance().Open<UIRoleRisingStarPackageView>(new UIRoleRisingStarPackageModel(roleID));

    public override UIModel CreateSample() => new UIRoleRisingStarPackageModel(RoleSamples.GrowHeroes());

    protected override void RefreshLocalizationFunction()
    {
        Ui.Stage.Show(Model.RoleID);
        Ui.Stars.Refresh(Model.RoleID);
    }
}
