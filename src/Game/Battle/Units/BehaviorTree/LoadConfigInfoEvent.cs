namespace BehaviorTree;

/// <summary>Finds a tree by its name.</summary>
public delegate BehaviorTreeData? LoadConfigInfoEvent(string name);
