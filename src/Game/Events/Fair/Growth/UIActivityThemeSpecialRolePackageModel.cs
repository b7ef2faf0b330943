namespace Game.Events.Fair;

/// <summary>The package that sells a theme's special hero, and a word about the hero.</summary>
public sealed class UIActivityThemeSpecialRolePackageModel(int limitedRolesPackageID, string tipsKey) : UIModel
{
    public LimitedRolesPackageTableData TableData { get; } = Rows<LimitedRolesPackageTableData>.Get(limitedRolesPackageID);

    public string TipsKey { get; } = tipsKey;
}
