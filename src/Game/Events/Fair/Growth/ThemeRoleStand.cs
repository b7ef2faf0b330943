namespace Game.Events.Fair;

/// <summary>A theme's hero on its podium, with a word about it and whether it leads in the street.</summary>
public sealed class ThemeRoleStand : Widget
{
    public RoleStage Stage => Parts.Stage;

    private ThemeRoleStandComponents Parts => field ??= ThemeRoleStandComponents.Bind(this);

    public void Show(int roleID, string tipsKey)
    {
        var isWorn = roleID == ActivityThemeProxy.CurrentStorageHelper.RoleData.CurrentRoleID;
        Parts.Stage.Show(roleID);
        Parts.Tips.Key = tipsKey;
        Parts.Equip.Key = isWorn ? "角色界面佩戴标识文字" : "角色界面未佩戴标识文字";
    }
}
