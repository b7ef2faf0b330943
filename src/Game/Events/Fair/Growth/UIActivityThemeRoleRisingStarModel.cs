namespace Game.Events.Fair;

/// <summary>The special hero whose growth a theme rewards, as it stands in the main game.</summary>
public sealed class UIActivityThemeRoleRisingStarModel(int specialRoleID, RoleSystem roleSystem, string tipsKey) : UIModel
{
    public int SpecialRoleID { get; } = specialRoleID;

    public RoleSystem RoleSystem { get; } = roleSystem;

    public string TipsKey { get; } = tipsKey;
}
