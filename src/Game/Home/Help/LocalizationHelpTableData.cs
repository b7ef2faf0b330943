namespace Game.Home;

/// <summary>One text of the help in its four languages.</summary>
[Table("help_txt")]
public sealed record LocalizationHelpTableData(
    string TextKey,
    [Field("TextValue1")] string Chinese,
    [Field("TextValue2")] string English,
    [Field("TextValue3")] string Korean,
    [Field("TextValue4")] string Japanese);
