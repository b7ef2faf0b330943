namespace Game.Modes.Urban;

public sealed class UIUrbanChapterInfoModel(int chapterID, bool isInChapter) : UIModel
{
    public int ChapterID { get; } = chapterID;

    /// <summary>Whether it serves as the menu of the chapter's own map.</summary>
    public bool IsInChapter { get; } = isInChapter;

    /// <summary>Runs when the chapter's run was given up.</summary>
    public Action? OnReset { get; init; }
}
