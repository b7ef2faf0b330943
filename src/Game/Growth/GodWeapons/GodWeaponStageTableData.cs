namespace Game.Growth;

/// <summary>A stage of the god weapon: its parts' limit, the factors on their bonuses and prices, and the price of leaving it.</summary>
[Table("godweapon_stage")]
public sealed record GodWeaponStageTableData(
    int id, int Stage_Id, int Level_Limit, float Attribute_Para, float Attribute_Para2, float Cost_Para, int Cost_Item, int Cost_Num);
