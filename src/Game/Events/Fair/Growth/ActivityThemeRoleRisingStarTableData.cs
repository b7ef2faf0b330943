namespace Game.Events.Fair;

/// <summary>A level or a number of stars for the special hero to reach, and the bonus that it brings inside the theme.</summary>
[Table("activity_theme_developtarget")]
public sealed record ActivityThemeRoleRisingStarTableData(
    int id,
    int themeType,
    [Field("TaskTips")] string descKey,
    [Field("TaskType")] ActivityThemeRoleRisingStarTableData.eActiveConditionType activeConditionType,
    [Field("TaskAimPara1")] int conditionArgs1,
    string AttributeParameters,
    [Field("AttributeNum")] float value)
{
    public enum eActiveConditionType
    {
        SpecialRoleUpgrade2GivenLevel = 1,
        SpecialRoleUpgrade2GivenStar,
    }

    public AttributeParametersMark attributeParametersMark { get; } = AttributeParametersMark.First(AttributeParameters);
}
