using Slot = Game.Battle.AttributeFormulaParameters.Type;

namespace Game.Battle;

/// <summary>The one formula behind every attribute: (sum of the base slots) x (1 + each modifier slot) + the fixed slot.</summary>
public static class AttributeCalculationFormula
{
    public static bool IsBase(Slot slot) => slot is >= Slot.InitialValue and <= Slot.BasicValue_C;

    public static bool IsModifier(Slot slot) => slot >= Slot.ModifiedValue_A && slot != Slot.FixedValue_A;

    /// <summary>The slot-wise sum of all providers' contributions; the caller recycles it.</summary>
    public static AttributeFormulaParameters SummaryParameters(int attributeType, Contributions contributions)
    {
        var summary = AttributeFormulaParameters.GetInstance(attributeType, SystemType_AttributeRelated.Summary);
        foreach (var (_, contribution) in contributions.Givers)
        {
            summary.Add2Self(contribution);
        }

        return summary;
    }

    public static OperationData Calculate(AttributeFormulaParameters record)
    {
        var sum = OperationData.Zero;
        foreach (var (slot, value) in record.Slots)
        {
            if (IsBase(slot))
            {
                sum += value;
            }
        }

        return sum * ModifierFactor(record) + record[Slot.FixedValue_A];
    }

    public static OperationData ModifierFactor(AttributeFormulaParameters record)
    {
        var factor = OperationData.One;
        foreach (var (slot, value) in record.Slots)
        {
            if (IsModifier(slot))
            {
                factor *= OperationData.One + value;
            }
        }

        return factor;
    }

    /// <summary>The modifiers as one figure for display: the first counts as it is, the others multiply it.</summary>
    public static float CalculateShow(AttributeFormulaParameters record)
    {
        OperationData? shown = null;
        foreach (var (slot, value) in record.Slots)
        {
            if (IsModifier(slot))
            {
                shown = shown is { } soFar ? soFar * (OperationData.One + value) : value;
            }
        }

        return ((shown ?? OperationData.One) + record[Slot.FixedValue_A]).ToFloat();
    }
}
