namespace BehaviorTree;

/// <summary>One node of a tree as data.</summary>
public sealed class NodeValue
{
    /// <summary>The class name under which the node's kind is registered.</summary>
    public string identificationName { get; set; } = "";

    public int id { get; set; }

    public NODE_TYPE NodeType { get; set; }

    /// <summary>The node's weight below a <see cref="NodeRandomPriority"/>.</summary>
    public int priority { get; set; } = 1;

    public List<int> childNodeList { get; set; } = [];

    /// <summary>An action's settings, or the comparisons that a condition's groups name.</summary>
    public List<NodeParameter> parameterList { get; set; } = [];

    /// <summary>The ticks of a <see cref="NodeDecoratorRepeat"/>; -1 is without end.</summary>
    public int repeatTimes { get; set; }

    public List<ConditionGroup> conditionGroupList { get; set; } = [];

    public List<IfJudgeData> ifJudgeDataList { get; set; } = [];

    /// <summary>What an if-judge node answers when no branch fits the judge's result.</summary>
    public ResultType defaultResult { get; set; }

    public SUB_TREE_TYPE subTreeType { get; set; }

    public string subTreeConfig { get; set; } = "";
}
