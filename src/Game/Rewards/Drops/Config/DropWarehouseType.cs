namespace Game.Rewards;

public enum DropWarehouseType
{
    /// <summary>Competes by weight with the other warehouses of this type; one of them is rolled.</summary>
    Weight = 1,

    /// <summary>Rolled every time.</summary>
    Alone = 2,
}
