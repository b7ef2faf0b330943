/*
 * Steps all its children, then answers Success whatever they returned.
 */
namespace BehaviorTree;

public sealed class NodeDecoratorReturnSuccess() : NodeDecoratorReturnConst(NODE_TYPE.DECORATOR_RETURN_SUCCESS, ResultType.Success);
