namespace Game.Growth;

/// <summary>One level of a study: what it adds, its price in ore, its minutes, and the diamonds that skip one of them.</summary>
[Table("study_subset")]
public record ResearchTableData(
    [Field("ID")] int SubID, int StudyID, int StudyLevel, [Field("AttributeGrowth")] float Value, int StudyCost, int StudyCD, int Diamond);
