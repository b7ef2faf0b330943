/*
 * Fills the bar and its text from a hero's level and experience, with the level cap overriding the
 * ladder's numbers.
 */
namespace Game.Roles;

/// <summary>A hero's way to the next level.</summary>
public sealed class RoleExperience : Slider
{
    private RoleExperienceComponents Parts => field ??= RoleExperienceComponents.Bind(this);

    public void Show(RoleSystem roles, int roleID)
    {
        var (level, exp) = roles.GetRole_Level_Exp(roleID);
        // Level 0 reads the rung of level 1. A missing rung gives 0, which below means a full bar
        // instead of a division by zero.
        var needed = roles.LadderOf(roleID).Level(Math.Max(1, level))?.expForUpgrade ?? 0;
        var isAtCap = roles.IsAtLevelCap(roleID);
        Value = isAtCap || needed < 1 ? 1 : exp / (float)needed;
        Parts.Amount.Text = isAtCap ? Localization.Format("角色最高等级文字") : needed < 1 ? $"{exp}" : $"{exp}/{needed}";
    }
}
