namespace Game.Battle;

/// <summary>The attributes of one holder, each with what every provider contributes to it.</summary>
/// <param name="firstType">The lowest attribute id that it can hold.</param>
/// <param name="lastType">The highest.</param>
/// <param name="withCapacity">See <see cref="WithCapacity"/>.</param>
public abstract class PropertiesBase(int firstType, int lastType, bool withCapacity)
{
    // All in one piece, because a street makes a new holder for each of its units.
    private readonly Entry[] _entries = new Entry[lastType - firstType + 1];

    /// <summary>Whether a provider's report recomputes the attribute at once; off while the container is first filled.</summary>
    public bool AutoRefreshValue { get; set; }

    /// <summary>Whether each attribute has a second value, made only of what counts for the fighting capacity.</summary>
    public bool WithCapacity { get; } = withCapacity;

    public IEnumerable<Property> Properties => _entries.Select(entry => entry.Value).OfType<Property>();

    /// <summary>The value of an attribute; one that the container lacks reads as zero and ignores writes.</summary>
    public OperationData this[int propertyType]
    {
        get => FindProperty(propertyType)?.value ?? OperationData.Zero;
        set => FindProperty(propertyType)?.value = value;
    }

    /// <summary>The first property of an id stays.</summary>
    public void AddProperty(Property property)
    {
        if (!ContainsProperty(property.type))
        {
            ref var entry = ref _entries[property.type - firstType];
            (entry.Value, entry.Capacity) = (property, WithCapacity ? new Property(property.type, property.value) : null);
        }
    }

    public bool ContainsProperty(int propertyType) => IndexOf(propertyType) >= 0;

    /// <summary>The value of an attribute, or null where the holder lacks it.</summary>
    public OperationData? ValueOrNull(int propertyType) => ContainsProperty(propertyType) ? this[propertyType] : null;

    public Property? FindProperty(int propertyType) =>
        IndexOf(propertyType) is var index and >= 0 ? _entries[index].Value : WarnMissing(nameof(FindProperty), propertyType);

    public Property? FindCapacity(int propertyType) =>
        (IndexOf(propertyType) is var index and >= 0 ? _entries[index].Capacity : null) ?? WarnMissing(nameof(FindCapacity), propertyType);

    public void AddListener(int type, Action<int, OperationData> callback) => FindProperty(type)?.OnValueChanged += callback;

    public void RemoveListener(int type, Action<int, OperationData> callback) => FindProperty(type)?.OnValueChanged -= callback;

    /// <summary>Takes a provider's report and recomputes the attribute, unless it is frozen.</summary>
    public void AddParameters(int propertyType, AttributeFormulaParameters parameters, AttributeFormulaParameters? capacity)
    {
        SetParameters(propertyType, parameters.systemType, parameters, capacity);
        if (AutoRefreshValue && IndexOf(propertyType) is var index and >= 0 && !_entries[index].IsFrozen)
        {
            CalculatePropertyValue(propertyType);
        }
    }

    /// <summary>The value record stays the provider's own object; the capacity record is copied.</summary>
    public void SetParameters(
        int attributeType,
        SystemType_AttributeRelated systemType,
        AttributeFormulaParameters parameters,
        AttributeFormulaParameters? capacity)
    {
        var index = IndexOf(attributeType);
        if (index < 0)
        {
            return;
        }

        ref var entry = ref _entries[index];
        (entry.Parameters ??= new()).Set(systemType, parameters);
        if (capacity is null || !WithCapacity)
        {
            return;
        }

        var capacities = entry.CapacityParameters ??= new();
        if (capacities.Find(systemType) is not { } copy)
        {
            copy = AttributeFormulaParameters.GetInstance(attributeType, systemType);
            capacities.Set(systemType, copy);
        }

        copy.CloneFrom(capacity);
    }

    public void CalculatePropertyValue(int type)
    {
        var index = IndexOf(type);
        if (index < 0)
        {
            return;
        }

        var entry = _entries[index];
        var value = Calculate(type, entry.Parameters);
        entry.Value!.value = entry.Factor is { } factor ? value * factor : value;
        entry.Capacity?.value = Calculate(type, entry.CapacityParameters);
    }

    /// <summary>Multiplies an attribute for good, also through every later report of a provider.</summary>
    public void Multiply(int type, OperationData factor)
    {
        if (IndexOf(type) is var index and >= 0)
        {
            _entries[index].Factor = (_entries[index].Factor ?? OperationData.One) * factor;
            _entries[index].Value!.value *= factor;
        }
    }

    /// <summary>By how much all modifiers together multiply the attribute's base.</summary>
    public OperationData ModifierFactor(int type)
    {
        var summary = AttributeCalculationFormula.SummaryParameters(type, FindPropertyParametersList(type) ?? new Contributions());
        var factor = AttributeCalculationFormula.ModifierFactor(summary);
        summary.Recycle();
        return factor;
    }

    /// <summary>Forgets every contribution; the values stay until they are computed again.</summary>
    public void ResetParametersList()
    {
        foreach (var entry in _entries)
        {
            entry.Parameters?.Clear();
            if (entry.CapacityParameters is { } capacities)
            {
                foreach (var (_, copy) in capacities.Givers)
                {
                    copy.Recycle();
                }

                capacities.Clear();
            }
        }
    }

    /// <summary>An attribute without auto refresh keeps its value when providers report.</summary>
    public void ModifyPropertyAutoRefresh(int propertyType, bool autoRefresh)
    {
        if (IndexOf(propertyType) is var index and >= 0)
        {
            _entries[index].IsFrozen = !autoRefresh;
        }
    }

    public Contributions? FindPropertyParametersList(int attributeType) => FindEntry(attributeType).Parameters;

    public AttributeFormulaParameters? FindParameters(int attributeType, SystemType_AttributeRelated systemType)
    {
        if (FindPropertyParametersList(attributeType) is not { } contributions)
        {
            return null;
        }

        var parameters = contributions.Find(systemType);
        if (parameters is null)
        {
            Log.Error($"@PropertiesBase.FindParametersList() attributeType:{attributeType} systemType:{systemType} Error");
        }

        return parameters;
    }

    public override string ToString() =>
        string.Concat(Properties.Where(p => !p.value.IsZero).Select(p => $"属性ID = {p.type}, 属性值 = {p.value.ToJson()};\n"));

    private static OperationData Calculate(int type, Contributions? contributions)
    {
        if (contributions is null || contributions.Givers.IsEmpty)
        {
            return OperationData.Zero;
        }

        var summary = AttributeCalculationFormula.SummaryParameters(type, contributions);
        var value = AttributeCalculationFormula.Calculate(summary);
        summary.Recycle();
        return value;
    }

    private static Property? WarnMissing(string lookup, int propertyType)
    {
        if (GameConstants.OUTPUT_PRODEBUG)
        {
            Log.Warning($"@PropertiesBase.{lookup}() PropertyType:{propertyType} Error");
        }

        return null;
    }

    private Entry FindEntry(int attributeType)
    {
        if (IndexOf(attributeType) is var index and >= 0)
        {
            return _entries[index];
        }

        Log.Error($"@PropertiesBase.FindParametersList() attributeType:{attributeType} Error");
        return default;
    }

    private int IndexOf(int type)
    {
        var index = type - firstType;
        return (uint)index < (uint)_entries.Length && _entries[index].Value != null ? index : -1;
    }

    private struct Entry
    {
        /// <summary>None where the holder lacks the attribute.</summary>
        public Property? Value;

        public Property? Capacity;

        // Made when first needed: most attributes of a street's units have no giver.
        public Contributions? Parameters;

        public Contributions? CapacityParameters;

        /// <summary>Whether a provider's report leaves the value as it is.</summary>
        public bool IsFrozen;

        public OperationData? Factor;
    }
}
