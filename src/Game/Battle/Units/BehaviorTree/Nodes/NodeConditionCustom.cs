/*
 * Configure resolves the record's groups once, and each tick then puts them to the tree's
 * environment.
 */
namespace BehaviorTree;

/// <summary>Compares the tree's environment with the values in its data.</summary>
public sealed class NodeConditionCustom : NodeCondition
{
    private ConditionCheck? _environment;
    private ConditionParameter? _groups;

    public override void Configure(NodeValue record, ConditionCheck environment)
    {
        _environment = environment;
        _groups = new ConditionParameter(record.conditionGroupList, record.parameterList);
    }

    /// <summary>
    /// Without Configure the condition holds; otherwise _environment was set along with _groups.
    /// </summary>
    protected override bool Condition() => _groups is null || _environment!.Condition(_groups);
}
