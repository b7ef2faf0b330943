namespace BehaviorTree;

/// <summary>A leaf that does something, possibly over several ticks.</summary>
public abstract class NodeAction() : NodeBase(NODE_TYPE.ACTION)
{
    private List<NodeParameter> _parameterList = [];

    public sealed override ResultType Execute() => DoAction();

    public override void Configure(NodeValue record, ConditionCheck environment) => _parameterList = record.parameterList;

    protected abstract ResultType DoAction();

    /// <summary>The first of the node's settings with that name.</summary>
    protected NodeParameter? Setting(string name)
    {
        foreach (var parameter in _parameterList)
        {
            if (parameter.parameterName == name)
            {
                return parameter;
            }
        }

        return null;
    }
}
