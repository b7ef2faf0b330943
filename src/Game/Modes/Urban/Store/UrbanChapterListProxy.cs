namespace Game.Modes.Urban;

/// <summary>The lasting progress of every chapter.</summary>
public sealed class UrbanChapterListProxy : ArchiveStore<UrbanChapterListProxy, RTSUrbanChapterList>
{
    public bool HasCompletedAny => Data.Data.Values().Any(chapter => chapter.HasCompleted);

    /// <summary>A chapter's record, made when it is first asked for.</summary>
    public RTSUrbanChapter Of(int chapterID)
    {
        if (!Data.Data.TryGetValue(chapterID, out var chapter))
        {
            Data.Data[chapterID] = chapter = new RTSUrbanChapter();
        }

        return chapter;
    }

    public int GetScore(int chapterID) => Data.Data.GetValueOrDefault(chapterID)?.Score ?? 0;
}
