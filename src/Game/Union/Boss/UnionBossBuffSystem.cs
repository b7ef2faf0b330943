namespace Game.Union;

/// <summary>During a fight against a union boss, each hero of the team whom it fears raises the damage. It counts for no power.</summary>
public sealed class UnionBossBuffSystem() : BaseSystem(SystemType_AttributeRelated.UnionBossBuffSystem), IFightBonus
{
    private const string DamageIncrease = "1&127&101";

    public override void Init() => CloseAttr();

    public override AttributeFormulaParameters? GetAttributeCapacityParameters(int roleType, int attributeID, object? flexibleArgs) => null;

    public override void InitParameters()
    {
        var bosses = UnionBossProxy.GetInstance();
        base.InitParameters();
        if (bosses is { IsFighting: true } && bosses.GetCurrentBattleBossInfoTable() is { WeakRate: > 0 } boss
            && bosses.GetCollectonUpRoleCount() is > 0 and var feared)
        {
            Contribute(AttributeParametersMark.First(DamageIncrease), boss.WeakRate * feared);
        }
    }

    public void OpenAttr()
    {
        InitParameters();
        ReportAll();
    }

    /// <summary>Leaves a bonus of nothing, which takes the place of an earlier one.</summary>
    public void CloseAttr()
    {
        InitParameters();
        Contribute(AttributeParametersMark.First(DamageIncrease), OperationData.Zero);
        ReportAll();
    }
}
