/*
 * Answers Running until a child succeeds, and then succeeds itself.
 */
namespace BehaviorTree;

public sealed class NodeDecoratorUntilSuccess() : NodeDecoratorUntil(NODE_TYPE.DECORATOR_UNTIL_SUCCESS, ResultType.Success);
