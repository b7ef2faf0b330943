namespace Game.Roles;

/// <summary>The hero to promote, and the main game's or the themed activity's rules, which name the ladder and the currencies.</summary>
public sealed class UIRolePromoteModel(int roleID, RoleSystem roleSystem) : UIModel
{
    public int RoleID { get; } = roleID;

    public RoleSystem RoleSystem { get; } = roleSystem;
}
