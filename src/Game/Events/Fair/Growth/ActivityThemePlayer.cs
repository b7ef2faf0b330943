namespace Game.Events.Fair;

/// <summary>The player inside a theme: what the run's copy of the progress makes of its hero.</summary>
public sealed class ActivityThemePlayer
{
    /// <summary>None until a theme has been entered.</summary>
    public RoleProperty? MainRoleProperty { get; private set; }

    public FightingCapacity FightingCapacity { get; } = new();

    public void SetMainRoleProperty(RoleProperty roleProperty)
    {
        MainRoleProperty = roleProperty;
        FightingCapacity.Init(roleProperty, isActivityTheme: true);
    }

    public void ChangeUser() => MainRoleProperty = null;
}
