namespace Game.Events.Fair;

/// <summary>The package of the theme being announced, and what to say about the theme.</summary>
public sealed class UIActivityThemePopUpPackageModel(int packageID, string tipsTitle, string tipsDesc) : UIModel
{
    public LimitedRolesPackageTableData? TableData { get; } = Rows<LimitedRolesPackageTableData>.Find(packageID);

    public string TipsTitle { get; } = tipsTitle;

    public string TipsDesc { get; } = tipsDesc;
}
