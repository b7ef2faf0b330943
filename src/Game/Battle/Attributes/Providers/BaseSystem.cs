namespace Game.Battle;

/// <summary>
/// The base of every attribute provider. A provider never writes an attribute: when its state changes it calls
/// <see cref="ClearContributions"/>, <see cref="Contribute(AttributeParametersMark, OperationData)"/> for each bonus,
/// then <see cref="ReportAll"/>.
/// </summary>
public abstract class BaseSystem(SystemType_AttributeRelated systemType) : ICalculationAttribute
{
    public SystemType_AttributeRelated SystemType { get; } = systemType;

    public Dictionary<(int RoleType, int AttributeID), AttributeFormulaParameters> ParametersDic { get; } = [];

    /// <summary>For providers whose bonuses count only in part for the fighting capacity.</summary>
    public Dictionary<(int RoleType, int AttributeID), AttributeFormulaParameters> CapacityParametersDic { get; } = [];

    /// <summary>Set by the registry; takes role type, attribute id, provider key and the flexible argument.</summary>
    public Action<int, int, SystemType_AttributeRelated, object?>? OnParametersProvidedBySystemChanged { get; set; }

    /// <summary>Runs after every archive load.</summary>
    public virtual void Init() => InitParameters();

    /// <summary>Drops every record; overrides then build theirs anew.</summary>
    public virtual void InitParameters()
    {
        // Containers still refer to these records: back in the pool they would take on another provider's bonuses.
        foreach (var record in ParametersDic.Values.Concat(CapacityParametersDic.Values))
        {
            record.Reset(record.attributeID, SystemType);
        }

        ParametersDic.Clear();
        CapacityParametersDic.Clear();
    }

    public virtual void ChangeUser()
    {
    }

    public virtual AttributeFormulaParameters? GetAttributeFormulaParameters(int roleType, int attributeID, object? flexibleArgs) =>
        ParametersDic.GetValueOrDefault((roleType, attributeID));

    public virtual AttributeFormulaParameters? GetAttributeCapacityParameters(int roleType, int attributeID, object? flexibleArgs) =>
        GetAttributeFormulaParameters(roleType, attributeID, flexibleArgs);

    /// <summary>The provider's record of a key, made on first use.</summary>
    protected AttributeFormulaParameters Record((int RoleType, int AttributeID) key)
    {
        if (!ParametersDic.TryGetValue(key, out var record))
        {
            ParametersDic[key] = record = AttributeFormulaParameters.GetInstance(key.AttributeID, SystemType);
        }

        return record;
    }

    /// <summary>Zeroes the records but keeps their keys, so that a bonus that is gone is reported too.</summary>
    protected void ClearContributions()
    {
        foreach (var (key, record) in ParametersDic)
        {
            record.Reset(key.AttributeID, SystemType);
        }
    }

    protected void Contribute(AttributeParametersMark mark, OperationData value)
    {
        if (mark.IsValid)
        {
            Record(mark.Key).Add(mark.parameterType, value);
        }
    }

    protected void Contribute(Dictionary<(int RoleType, int AttributeID), AttributeFormulaParameters> records)
    {
        foreach (var (key, record) in records)
        {
            Record(key).Add2Self(record);
        }
    }

    protected void Report(int roleType, int attributeID) =>
        OnParametersProvidedBySystemChanged?.Invoke(roleType, attributeID, SystemType, null);

    protected void ReportAll()
    {
        foreach (var (roleType, attributeID) in ParametersDic.Keys)
        {
            Report(roleType, attributeID);
        }
    }
}
