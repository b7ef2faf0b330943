namespace Game.Meta;

/// <summary>A guest hero in front of the backdrop of its offer.</summary>
public sealed class GuestStage : Widget
{
    private const string UsualBackdrop = "GuestParade";

    private GuestStageComponents Parts => field ??= GuestStageComponents.Bind(this);

    public void Show(int roleID)
    {
        Parts.Backdrop.Show(LimitedRolesPackageTableData.GetTableData_roleID(roleID)?.backgroundRes ?? UsualBackdrop);
        Parts.Spotlight.ShowRole(roleID);
    }
}
