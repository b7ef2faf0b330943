namespace Game.Union;

/// <summary>One gear of the union's research tree.</summary>
[Table("union_tech")]
public sealed record UnionTechRow(
    int ID,
    int Line,
    int[] PreposeStudyIDList,
    string AttributeParameters,
    string AttributeParameters2,
    int ValueType,
    string NameKey,
    string DescKey,
    string StudyIcon)
    : StudyRow(ID, Line, PreposeStudyIDList, AttributeParameters, AttributeParameters2, ValueType, NameKey, DescKey, StudyIcon);
