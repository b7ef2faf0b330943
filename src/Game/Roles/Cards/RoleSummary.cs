namespace Game.Roles;

/// <summary>A hero's name, quality, stars and level, for the head of a window.</summary>
public sealed class RoleSummary : Column
{
    private RoleSummaryComponents Parts => field ??= RoleSummaryComponents.Bind(this);

    /// <param name="roles">The systems in which the hero grows.</param>
    /// <param name="role">The hero.</param>
    /// <param name="leastLevel">What stands for the level of a hero who is not owned; 0 for nothing.</param>
    public void Show(RoleSystem roles, RoleTableData role, int leastLevel = 0)
    {
        var level = Math.Max(leastLevel, roles.GetRole_Level_Exp(role.roleID).Level);
        Parts.Title.Key = role.roleNameKey;
        Parts.Quality.Show(role.gradeLevel);
        Parts.Stars.SetStarNum(roles.ProxyLogic.GetRolePormotionLevel(role.roleID));
        Parts.Level.Text = level > 0 ? UIHelper.FormatLevel(level) : "";
        Parts.Level.Color = Theme.ColorOf(roles.IsAtLevelCap(role.roleID) ? "legendary-dark" : "ink-house");
    }

    public void BumpLevel() => Parts.Level.Bump();
}
