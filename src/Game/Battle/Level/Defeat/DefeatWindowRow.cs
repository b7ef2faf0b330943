/// <summary>What the defeat window offers after a level of one type.</summary>
[Table("level_defeatwindow")]
public sealed record DefeatWindowRow(
    int ID,
    int[] Defeat,
    int DefeatShop,
    int ConditionShelves1,
    int ConditionShelves2,
    int ConditionShelves3,
    [Field("limint_num")] int CardLimit);
