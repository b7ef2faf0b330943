namespace Game.Roles;

/// <summary>Which screen opened the hero screen, and so where its close button leads.</summary>
public enum OpenSource
{
    RoleInfo = 0,
    Collection = 1,
}
