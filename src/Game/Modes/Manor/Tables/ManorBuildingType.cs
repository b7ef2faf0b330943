namespace Game.Modes.Manor;

/// <summary>What a square or a building is and looks like.</summary>
[Table("manor_buildingtype")]
public sealed record ManorBuildingType(
    int ID, ManorItemLogicType BuildingType, string BuildingNameKey, string BuildingIcon, string BuildingSceneIcon, string Tint)
{
    /// <summary>The row of the house in the middle of the board.</summary>
    public const int ManorHouse = 200;
}
