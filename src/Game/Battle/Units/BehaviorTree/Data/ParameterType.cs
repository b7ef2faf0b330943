/*
 * Selects which value field of a NodeParameter is compared; mixed types are not ordered.
 */
namespace BehaviorTree;

public enum ParameterType
{
    Float = 0,
    Int = 2,
    Long = 3,
    Bool = 5,
    String = 10,
}
