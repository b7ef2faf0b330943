namespace Game.Home;

/// <summary>One entry of the help. Its keys are those of <see cref="UIGameHelp"/>; the entry with order 1 names the section.</summary>
[Table("help")]
public sealed record HelpTableData(
    int Id, int GroupId, int Order, string TextKey, string SubTextKey, [Field("TextValue")] string SubTextValue);
