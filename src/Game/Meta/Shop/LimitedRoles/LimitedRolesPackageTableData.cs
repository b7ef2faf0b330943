namespace Game.Meta;

/// <summary>A guest hero's timed offer: the package that sells it and a week of check-in gifts.</summary>
[Table("limited_roles")]
public sealed record LimitedRolesPackageTableData(
    int id,
    [Field("Group")] int groupID,
    [Field("SerialNumber")] int sortNum,
    [Field("SystemOpen")] string systemOpenID,
    [Field("Process")] int OpenHours,
    [Field("CD")] int RestHours,
    [Field("Times")] int cycleTimes,
    [Field("Show")] bool IsOnTaskBar,
    string promotionRes,
    string backgroundRes,
    int roleID,
    [Field("ShopID")] int shopPackageID,
    int SignIn1,
    int SignIn2,
    int SignIn3,
    int SignIn4,
    int SignIn5,
    int SignIn6,
    int SignIn7)
{
    public int[] checkInAward_DropIDs { get; } = [SignIn1, SignIn2, SignIn3, SignIn4, SignIn5, SignIn6, SignIn7];

    /// <summary>How many packages of this one's group are open at once.</summary>
    public int GroupCapacity => GroupSetting(1);

    public int groupSortNum => GroupSetting(2);

    /// <summary>The first offer of a hero.</summary>
    public static LimitedRolesPackageTableData? GetTableData_roleID(int roleID) =>
        Rows<LimitedRolesPackageTableData>.All.FirstOrDefault(row => row.roleID == roleID);

    private int GroupSetting(int parameter) => groupID switch
    {
        1 => BaseConfig.Int(77, parameter),
        2 => BaseConfig.Int(78, parameter),
        3 => BaseConfig.Int(88, parameter),
        _ => 0,
    };
}
