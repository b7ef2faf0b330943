/*
 * Gives each relation its own bit, so one value can hold several.
 */
namespace BehaviorTree;

[Flags]
public enum ParameterCompare
{
    INVALID = 0,
    GREATER = 1,
    LESS = 2,
    EQUALS = 4,
    NOT_EQUAL = 8,
    GREATER_EQUALS = 16,
    LESS_EQUAL = 32,
}
