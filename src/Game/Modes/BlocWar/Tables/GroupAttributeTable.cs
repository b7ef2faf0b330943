namespace Game.Modes.BlocWar;

/// <summary>One level of a faction's attribute, which lasts until the energy donated reaches its requirement.</summary>
[Table("factionclash_develop")]
public sealed record GroupAttributeTable(
    int ID,
    FactionclashAttributeType Type,
    int Level,
    int Require,
    string AttributeParameters,
    float AttributeGrowth,
    int AttributeGrowthPower)
{
    public int MaxLevel => BlocWarTableDatas.Levels(Type).Count() - 1;

    public bool IsMax => Level == MaxLevel;

    /// <summary>Where the level begins.</summary>
    public int Start => Level == 0 ? 0 : BlocWarTableDatas.GetDevelopLevelConfig(Type, Level - 1)?.Require ?? 0;

    public int CurrentLevelRequire => Require - Start;

    /// <summary>What the level does for the faction's fighters.</summary>
    public (AttributeParametersMark Mark, OperationData Value) AttributeParameters_Add =>
        (AttributeParametersMark.First(AttributeParameters), OperationData.Create(AttributeGrowth, AttributeGrowthPower));
}
