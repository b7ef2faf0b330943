namespace Game.Events.Fair;

/// <summary>A hero, the systems in which it grows, and a word about it.</summary>
public sealed class UIActivityThemeRoleModel(int roleID, RoleSystem roleSystem, string tipsKey) : UIModel
{
    public int RoleID { get; } = roleID;

    public RoleSystem RoleSystem { get; } = roleSystem;

    public string TipsKey { get; } = tipsKey;
}
