namespace Game.Modes.BlocWar;

/// <summary>During a fight of the bloc war, the faction's damage and defense levels strengthen the team. They count for no power.</summary>
public sealed class BlocWarBuffSystem() : BaseSystem(SystemType_AttributeRelated.BlocWarSystem)
{
    private static readonly FactionclashAttributeType[] FightingAttributes =
        [FactionclashAttributeType.Damage, FactionclashAttributeType.Defense];

    public override AttributeFormulaParameters? GetAttributeCapacityParameters(int roleType, int attributeID, object? flexibleArgs) => null;

    public void Refresh()
    {
        ClearContributions();
        if (BlocWarBattle.GetInstance().IsFighting && BlocWarProxy.GetInstance().OwnFaction is { } faction)
        {
            foreach (var level in FightingAttributes.Select(type => BlocWarDevelopment.LevelOf(faction, type)))
            {
                Contribute(AttributeParametersMark.First(level.AttributeParameters), level.AttributeGrowth);
            }
        }

        ReportAll();
    }
}
