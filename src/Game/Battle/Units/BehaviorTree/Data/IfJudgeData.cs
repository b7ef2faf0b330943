namespace BehaviorTree;

/// <summary>The part that one child of an if-judge node plays.</summary>
public sealed class IfJudgeData
{
    public int nodeId { get; set; }

    public NodeIfJudgeEnum ifJudegType { get; set; }

    /// <summary>The judge's result that selects this branch.</summary>
    public ResultType ifResult { get; set; }
}
