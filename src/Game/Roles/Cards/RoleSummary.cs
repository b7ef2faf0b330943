namespace Game.Roles;

/// <summary>A hero's name, quality, stars and level, for the head of a window.</summary>
public sealed class RoleSummary : Column
{
    private RoleSummaryComponents Parts => field ??= RoleSummaryComponents.Bind(this);

    public void Show(RoleSystem roles, RoleTableData role)
    {
        var level = roles.GetRole_Level_Exp(role.roleID).Level;
        Parts.Title.Key = role.roleNameKey;
        Parts.Quality.Show(role.gradeLevel);
        Parts.Stars.SetStarNum(roles.ProxyLogic.GetRolePormotionLevel(role.roleID));
        Parts.Level.Text = level > 0 ? RoleTexts.Level(level) : "";
        Parts.Level.Color = Theme.ColorOf(roles.IsAtLevelCap(role.roleID) ? "legendary-dark" : "ink-house");
    }

    public void BumpLevel() => Parts.Level.Bump();
}
