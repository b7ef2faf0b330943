namespace BehaviorTree;

/// <summary>Runs its children in a random order until one does not succeed.</summary>
public sealed class NodeRandomSequence() : NodeRandom(NODE_TYPE.RANDOM_SEQUEUECE, goOn: ResultType.Success);
