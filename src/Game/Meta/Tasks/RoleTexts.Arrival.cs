namespace Game.Roles;

public static partial class RoleTexts
{
    /// <summary>For a hero who is not owned: the stage whose task brings the hero, if one does.</summary>
    public static string Arrival(int roleID) => TableCache.Get<StageRewards>().LevelOfHero(roleID) is { } level
        ? Localization.Format("role_joins_after", level.levelNumberShowing)
        : Localization.Format("角色界面未拥有描述文字");
}
