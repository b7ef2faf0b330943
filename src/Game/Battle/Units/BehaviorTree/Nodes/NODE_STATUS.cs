/*
 * Tells NodeBase whether the next Step must call OnEnter first.
 */
namespace BehaviorTree;

public enum NODE_STATUS
{
    READY = 0,
    RUNNING = 1,
}
