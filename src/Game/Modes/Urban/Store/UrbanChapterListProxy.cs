/*
 * Gives access to the saved records of the chapters by chapter id. Nearly all access goes through
 * one lookup that adds a missing record to the saved data, so callers need not create a chapter
 * first, and even a question such as whether a card is new can add one.
 */
namespace Game.Modes.Urban;

/// <summary>What every chapter keeps for good, however often its run is reset. A record is made when it is first needed.</summary>
public sealed class UrbanChapterListProxy : ArchiveStore<UrbanChapterListProxy, RTSUrbanChapterList>
{
    /// <summary>
    /// Reads past Of, so asking for the score of a chapter without a record gives 0 and adds
    /// nothing.
    /// </summary>
    public int GetScore(int chapterID) => Data.Data.GetValueOrDefault(chapterID)?.Score ?? 0;

    public void AddScore(int chapterID, int score) => Of(chapterID).Score += score;

    /// <summary>Whether its card has yet to be tapped.</summary>
    public bool HasNewFlag(int chapterID) => Of(chapterID).IsNew;

    public void Touched(int chapterID) => Of(chapterID).IsNew = false;

    /// <summary>Whether cloud and items have been laid out.</summary>
    public bool HasInit(int chapterID) => Of(chapterID).HasInit;

    public void InitDone(int chapterID) => Of(chapterID).HasInit = true;

    public void AddFog(int chapterID, int key, int value)
    {
        var fog = Of(chapterID).FogDatas;
        // A key that is already there keeps its value, so adding the same cell twice does no harm.
        if (!fog.ContainsKey(key))
        {
            fog.Add(key, value);
        }
    }

    public void RemoveFog(int chapterID, int key) => Of(chapterID).FogDatas.TryRemove(key);

    public IEnumerable<int> GetFogKeys(int chapterID) => Of(chapterID).FogDatas.Keys();

    public IEnumerable<RTSUrbanItem> GetItems(int chapterID) => Of(chapterID).Items.Values();

    /// <summary>
    /// An item already saved under this storageID is replaced.
    /// </summary>
    public RTSUrbanItem AddItem(int chapterID, int storageID, HexCell pos, int configID, string[] parameters) =>
        Of(chapterID).Items[storageID] = RTSUrbanItem.Of(storageID, pos, configID, parameters);

    public void TryRemoveItem(int chapterID, int storageID) => Of(chapterID).Items.TryRemove(storageID);

    public void CompleteChapter(int chapterID) => Of(chapterID).HasCompleted = true;

    public bool IsChapterCompleted(int chapterID) => Of(chapterID).HasCompleted;

    /// <summary>
    /// Evaluated as the caller walks it. The keys come from existing records, so Of adds none
    /// during the walk.
    /// </summary>
    public IEnumerable<int> GetCompletedChapters() => Data.Data.Keys().Where(IsChapterCompleted);

    private RTSUrbanChapter Of(int chapterID)
    {
        if (!Data.Data.TryGetValue(chapterID, out var chapter))
        {
            // The record is stored before it is returned, so that what the caller changes on it
            // belongs to the saved data.
            Data.Data[chapterID] = chapter = new RTSUrbanChapter();
        }

        return chapter;
    }
}
