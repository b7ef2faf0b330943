namespace Game.Growth;

/// <summary>A level of one part, with the price of the next. The bonus numbered 1 counts without being shown.</summary>
[Table("godweapon_level")]
public sealed record GodWeaponLevelTableData(
    int id,
    int Type,
    int Level,
    int Cost_Item,
    int Cost_Num,
    string AttributeParameters,
    float AttributeGrowth,
    string AttributeParameters1,
    float AttributeGrowth1,
    string AttributeParameters2,
    float AttributeGrowth2);
