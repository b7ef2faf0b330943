/*
 * Adds a damage figure to a rank row and prints it as the row's info text.
 */
namespace Game.Modes.DestroyBuilding;

public sealed class DestroyBuildingRank : ServerRank
{
    public FightData? Damage { get; set; }

    public override string GetInfo() => ((OperationData)Damage).ToString(2);
}
