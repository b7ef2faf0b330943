namespace Game.Battle;

/// <summary>One change of the fighting capacity.</summary>
public sealed class UIIntensifyFCItemModel(OperationData oldValue, OperationData newValue)
{
    public OperationData fightingCapacityValue_old { get; } = oldValue;

    public OperationData fightingCapacityValue_new { get; private set; } = newValue;

    public OperationData changedValue { get; private set; } = newValue - oldValue;

    /// <summary>Shows a later change in place of this one.</summary>
    public void Merge(UIIntensifyFCItemModel other)
    {
        fightingCapacityValue_new = other.fightingCapacityValue_new;
        changedValue = other.changedValue;
    }
}
