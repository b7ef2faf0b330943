namespace Game.Union;

/// <summary>One level of a union tech.</summary>
[Table("union_tech_subset")]
public sealed record UnionTechTableData(
    [Field("ID")] int SubID, int StudyID, int StudyLevel, [Field("AttributeGrowth")] float Value, int StudyCost, int StudyCD, int Diamond)
    : ResearchTableData(SubID, StudyID, StudyLevel, Value, StudyCost, StudyCD, Diamond);
