namespace Game.Roles;

public sealed class UIRoleModel(int selectedRoleID, OpenSource openSource) : UIModel
{
    public int SelectedRoleID { get; } = selectedRoleID;

    public OpenSource OpenSource { get; } = openSource;

    /// <summary>The hero to choose first: the current one when the catalogue does not know the one asked for.</summary>
    public RoleTableData FirstChoice => RoleTableDatas.GetInstance().GetRoleTableData(SelectedRoleID)
        ?? RoleTableDatas.GetInstance().roleTableDatas[RoleProxy.GetInstance().CurrentRoleID];
}
