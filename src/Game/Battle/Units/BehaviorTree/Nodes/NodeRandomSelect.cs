namespace BehaviorTree;

/// <summary>Tries its children in a random order until one does not fail.</summary>
public sealed class NodeRandomSelect() : NodeRandom(NODE_TYPE.RANDOM, goOn: ResultType.Fail);
