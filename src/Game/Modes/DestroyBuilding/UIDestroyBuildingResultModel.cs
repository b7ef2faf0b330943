namespace Game.Modes.DestroyBuilding;

/// <summary>The damage of a run, and the day's best before it.</summary>
public sealed class UIDestroyBuildingResultModel(OperationData damage, OperationData formerBest, Action? onClose) : UIModel
{
    public OperationData Damage { get; } = damage;

    public OperationData FormerBest { get; } = formerBest;

    /// <summary>What the run has earned beside its rank.</summary>
    public DropResult? Contents { get; init; }

    public Action? OnCloseCB { get; } = onClose;
}
