namespace Game.Roles;

/// <summary>The hero who gets the pieces, and how many the opener would like; 0 for no wish.</summary>
public sealed class UIRoleConvertFragmentsModel(int roleID, int needFragments) : UIModel
{
    public int RoleID { get; } = roleID;

    public int NeedFragments { get; } = needFragments;
}
