namespace BehaviorTree;

public enum SUB_TREE_TYPE
{
    /// <summary>The children are nodes of the same tree.</summary>
    NORMAL = 0,

    /// <summary>Another tree, named by the node, becomes the first child.</summary>
    CONFIG = 1,
}
