/*
 * Works out the full set of relations between two parameters, so a wanted relation can be tested
 * as a bit mask. Compare picks the value field by type; numbers go through the ordered
 * comparisons, while bools and strings are only the same or different.
 */
namespace BehaviorTree;

/// <summary>Answers every relation that holds between two parameters.</summary>
public static class ParameterCompareTool
{
    /// <summary>
    /// For 5 against 3 this gives 1 | 8 | 16 = 25, so GREATER, NOT_EQUAL and GREATER_EQUALS each
    /// find their bit.
    /// </summary>
    private const ParameterCompare Greater = ParameterCompare.GREATER | ParameterCompare.NOT_EQUAL | ParameterCompare.GREATER_EQUALS;
    private const ParameterCompare Less = ParameterCompare.LESS | ParameterCompare.NOT_EQUAL | ParameterCompare.LESS_EQUAL;
    private const ParameterCompare Equal = ParameterCompare.EQUALS | ParameterCompare.GREATER_EQUALS | ParameterCompare.LESS_EQUAL;

    public static ParameterCompare Compare(NodeParameter a, NodeParameter b)
    {
        if (a.parameterType != b.parameterType)
        {
            Log.Error($"parameter Type not Equal:{b.parameterName}    {(int)b.parameterType}    {(int)a.parameterType}");
            return ParameterCompare.NOT_EQUAL;
        }

        return a.parameterType switch
        {
            ParameterType.Float => CompareFloat(a.floatValue, b.floatValue),
            ParameterType.Int => CompareLong(a.intValue, b.intValue),
            ParameterType.Long => CompareLong(a.longValue, b.longValue),
            ParameterType.Bool => Sameness(a.boolValue == b.boolValue),
            ParameterType.String => Sameness(a.stringValue == b.stringValue),
            _ => ParameterCompare.NOT_EQUAL,
        };
    }

    /// <summary>
    /// Floats compare exactly, without a tolerance.
    /// </summary>
    private static ParameterCompare CompareFloat(float x, float y) => x > y ? Greater : x < y ? Less : Equal;

    private static ParameterCompare CompareLong(long x, long y) => x > y ? Greater : x < y ? Less : Equal;

    /// <summary>
    /// These types have no order, so even equal values do not set GREATER_EQUALS or LESS_EQUAL.
    /// </summary>
    private static ParameterCompare Sameness(bool same) => same ? ParameterCompare.EQUALS : ParameterCompare.NOT_EQUAL;
}
