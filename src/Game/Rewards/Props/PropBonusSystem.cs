namespace Game.Rewards;

/// <summary>The base of the providers that pass on the owning bonuses of one prop type.</summary>
public abstract class PropBonusSystem : BaseSystem
{
    private readonly int _propType;

    protected PropBonusSystem(PropGrowthSystem propGrowthSystem, int propType)
        : base(PropGrowthSystem.ConvertSystem(propType))
    {
        _propType = propType;
        PropGrowthSystem = propGrowthSystem;
        propGrowthSystem.OnPropGowthChanged += OnPropGowthChanged;
    }

    public PropGrowthSystem PropGrowthSystem { get; }

    public override void InitParameters() => Recalculate();

    protected void Recalculate()
    {
        ClearContributions();
        Contribute(PropGrowthSystem.Parameters[_propType]);
        ContributeOwnBonuses();
        ReportAll();
    }

    /// <summary>Adds whatever the feature gives on top of the owning bonuses.</summary>
    protected virtual void ContributeOwnBonuses()
    {
    }

    private void OnPropGowthChanged(int propType)
    {
        if (propType == _propType)
        {
            Recalculate();
        }
    }
}
