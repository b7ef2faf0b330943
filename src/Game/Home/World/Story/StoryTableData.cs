namespace Game.Home;

/// <summary>One line of a dialogue. A picture is the name of a figure; a line with neither is told by the narrator.</summary>
[Table("Story")]
public sealed record StoryTableData(
    int id, int groupID, int order, string LeftPic, string LeftName, string RightPic, string RightName, string StoryDesc)
{
    public bool IsSpokenLeft => IsPicture(LeftPic);

    public bool IsSpokenRight => !IsSpokenLeft && IsPicture(RightPic);

    private static bool IsPicture(string name) => name is not ("" or "-1");
}
