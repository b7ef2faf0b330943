/*
 * Keeps the providers sorted by system type, answers questions about their contributions and
 * routes their change notices. Register hooks a provider's callback to the private handler; when
 * the provider reports a change, the handler reads the new contribution back from it and hands it,
 * with its capacity part, to PropertyManager. Freezed stops that route alone, so direct lookups
 * still answer while it is set.
 */
namespace Game.Battle;

/// <summary>The providers of one copy of the player's progress. Passes their changes on to the property manager.</summary>
public sealed class ProviderRegistry
{
    /// <summary>In ascending key order.</summary>
    public SortedList<SystemType_AttributeRelated, ICalculationAttribute> SystemsDic { get; } = [];

    /// <summary>While the other copy of the progress is played, changes are not passed on.</summary>
    public bool Freezed { get; set; }

    public T Register<T>(T provider) where T : BaseSystem
    {
        // Add throws when the system type is already taken, so two providers of one class must
        // report different types.
        SystemsDic.Add(provider.SystemType, provider);
        provider.OnParametersProvidedBySystemChanged = OnParametersProvidedBySystemChanged;
        return provider;
    }

    public AttributeFormulaParameters? GetLastParameters(
        int roleType, int attributeID, SystemType_AttributeRelated systemType, object? flexibleArgs) =>
        SystemsDic.GetValueOrDefault(systemType)?.GetAttributeFormulaParameters(roleType, attributeID, flexibleArgs);

    public AttributeFormulaParameters? GetCapacityParameters(
        int roleType, int attributeID, SystemType_AttributeRelated systemType, object? flexibleArgs) =>
        SystemsDic.GetValueOrDefault(systemType)?.GetAttributeCapacityParameters(roleType, attributeID, flexibleArgs);

    public void ChangeUser()
    {
        foreach (var provider in SystemsDic.Values)
        {
            provider.ChangeUser();
        }
    }

    private void OnParametersProvidedBySystemChanged(
        int roleType, int attributeID, SystemType_AttributeRelated systemType, object? flexibleArgs)
    {
        // A notice that arrives while frozen is dropped, not queued. A provider without a
        // contribution (null) sends nothing on either.
        if (Freezed || GetLastParameters(roleType, attributeID, systemType, flexibleArgs) is not { } parameters)
        {
            return;
        }

        var capacity = GetCapacityParameters(roleType, attributeID, systemType, flexibleArgs);
        PropertyManager.GetInstance().ModifyPropertyParameters(roleType, attributeID, parameters, capacity);
    }
}
