namespace Game.Growth;

/// <summary>A level of one part, with the price of the next. The bonus numbered 1 counts without being shown.</summary>
[Table("godweapon_level")]
public sealed record GodWeaponLevelTableData(
    int Type,
    int Level = 0,
    int Cost_Item = 0,
    int Cost_Num = 0,
    string AttributeParameters = "",
    float AttributeGrowth = 0,
    string AttributeParameters1 = "",
    float AttributeGrowth1 = 0,
    string AttributeParameters2 = "",
    float AttributeGrowth2 = 0);
