/*
 * Maps a VIP level to the experience that leaving it costs, the experience a sign-in brings, its
 * box, its gift and its bonuses.
 */
namespace Game.Growth;

/// <summary>One VIP level; its id is the level.</summary>
[Table("vip_privileges")]
public sealed record PrivilegeTable(
    int Level,
    [Field("Level_Exp")] int Exp,
    int Growth,
    [Field("Daily_Box")] int DropId,
    [Field("Gift")] int ShopPackageId,
    int Buff_Id1 = -1, int Buff_Id2 = -1, int Buff_Id3 = -1, int Buff_Id4 = -1,
    int Buff_Id5 = -1, int Buff_Id6 = -1, int Buff_Id7 = -1, int Buff_Id8 = -1)
{
    public ShopPackage Gift => Rows<ShopPackage>.Get(ShopPackageId);

    /// <summary>
    /// IDs of 0 or less, such as the default -1, are empty slots and are skipped.
    /// </summary>
    public PrivilegeBuffTable[] Buffs =>
    [
        .. new[] { Buff_Id1, Buff_Id2, Buff_Id3, Buff_Id4, Buff_Id5, Buff_Id6, Buff_Id7, Buff_Id8 }
            .Where(id => id > 0).Select(PrivilegeTableDatas.GetBuffConfig),
    ];
}
