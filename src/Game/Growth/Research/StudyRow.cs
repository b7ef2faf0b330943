namespace Game.Growth;

/// <summary>One gear of the research tree. A second attribute cell gets the same value without being shown.</summary>
[Table("study")]
public record StudyRow(
    int ID,
    int Line,
    int[] PreposeStudyIDList,
    string AttributeParameters,
    string AttributeParameters2,
    int ValueType,
    string NameKey,
    string DescKey,
    string StudyIcon)
{
    private const int WholeNumber = 1;

    public IEnumerable<AttributeParametersMark> Marks =>
        new[] { AttributeParameters, AttributeParameters2 }.Select(AttributeParametersMark.First).Where(mark => mark.IsValid);

    public string Format(float value) => ValueType == WholeNumber ? $"{(int)MathF.Round(value)}" : $"{(int)MathF.Round(value * 100)}%";
}
