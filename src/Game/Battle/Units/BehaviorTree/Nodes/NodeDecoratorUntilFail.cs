/*
 * Answers Running until a child fails, which counts as success.
 */
namespace BehaviorTree;

public sealed class NodeDecoratorUntilFail() : NodeDecoratorUntil(NODE_TYPE.DECORATOR_UNTIL_FAIL, ResultType.Fail);
