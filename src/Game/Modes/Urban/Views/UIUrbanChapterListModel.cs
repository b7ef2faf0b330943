namespace Game.Modes.Urban;

/// <summary>The chapter that the player comes from, and whether they have just completed it.</summary>
public sealed class UIUrbanChapterListModel(bool isChapterSuccessed = false, int chapterID = 0) : UIModel
{
    public bool IsChapterSuccessed { get; } = isChapterSuccessed;

    public int ChapterID { get; } = chapterID;
}
