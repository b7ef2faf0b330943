namespace Game.Modes.BlocWar;

/// <summary>During a fight of the bloc war, the faction's damage and defense levels strengthen the team. They count for no power.</summary>
public sealed class BlocWarBuffSystem() : BaseSystem(SystemType_AttributeRelated.BlocWarSystem), IFightBonus
{
    private static readonly FactionclashAttributeType[] FightingAttributes =
        [FactionclashAttributeType.Damage, FactionclashAttributeType.Defense];

    public override AttributeFormulaParameters? GetAttributeCapacityParameters(int roleType, int attributeID, object? flexibleArgs) => null;

    /// <summary>Grants the levels as they stand now, which the fight then keeps.</summary>
    public void OpenAttr()
    {
        ClearContributions();
        var war = BlocWarProxy.GetInstance();
        if (war.blocInfo != null)
        {
            foreach (var type in FightingAttributes)
            {
                var level = BlocWarTableDatas.GetDevelopLevelConfig(type, war.GetGroupAttributeLevel(type, war.GroupID));
                var (mark, value) = level?.AttributeParameters_Add ?? (AttributeParametersMark.Error, OperationData.Zero);
                Contribute(mark, value);
            }
        }

        ReportAll();
    }

    public void CloseAttr()
    {
        ClearContributions();
        ReportAll();
    }
}
