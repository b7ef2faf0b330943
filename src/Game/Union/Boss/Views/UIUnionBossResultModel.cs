/*
 * Holds a fight's outcome for both the report and the result view.
 */
namespace Game.Union;

public sealed class UIUnionBossResultModel(OperationData damage, int shields, DropResult contents, Action? onClose) : UIModel
{
    public OperationData Damage { get; } = damage;

    /// <summary>The last stage passed; -1 for none.</summary>
    public int Level { get; init; } = -1;

    /// <summary>The shields broken.</summary>
    public int Shields { get; } = shields;

    public DropResult Contents { get; } = contents;

    /// <summary>
    /// Runs when the result view closes; null for a result rebuilt after a restart.
    /// </summary>
    public Action? OnCloseCB { get; } = onClose;
}
