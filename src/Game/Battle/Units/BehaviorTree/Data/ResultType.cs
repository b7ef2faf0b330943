/*
 * A node's answer to a tick; any answer but Running ends its activation.
 */
namespace BehaviorTree;

public enum ResultType
{
    Fail = 0,
    Success = 1,
    Running = 2,
}
