namespace Game.Union;

/// <summary>During a fight against a union boss, each hero of the team whom it fears raises the damage. It counts for no power.</summary>
public sealed class UnionBossBuffSystem() : BaseSystem(SystemType_AttributeRelated.UnionBossBuffSystem)
{
    private const string DamageIncrease = "1&127&101";

    public override AttributeFormulaParameters? GetAttributeCapacityParameters(int roleType, int attributeID, object? flexibleArgs) => null;

    public void Refresh()
    {
        var battle = UnionBossBattle.GetInstance();
        ClearContributions();
        if (battle.GetCollectonUpRoleCount() is > 0 and var feared)
        {
            Contribute(AttributeParametersMark.First(DamageIncrease), battle.Boss.WeakRate * feared);
        }

        ReportAll();
    }
}
