/*
 * Steps all its children, then answers Fail whatever they returned.
 */
namespace BehaviorTree;

public sealed class NodeDecoratorReturnFail() : NodeDecoratorReturnConst(NODE_TYPE.DECORATOR_RETURN_FAIL, ResultType.Fail);
