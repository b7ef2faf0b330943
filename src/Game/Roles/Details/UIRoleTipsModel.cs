namespace Game.Roles;

/// <summary>The hero to preview, and the main game's or the themed activity's rules to preview it by.</summary>
public sealed class UIRoleTipsModel(int roleID, RoleSystem roleSystem) : UIModel
{
    public int RoleID { get; } = roleID;

    public RoleSystem RoleSystem { get; } = roleSystem;
}
