/*
 * Counts completions by guide id, reading 0 before loading.
 */
namespace Game.Guides;

/// <summary>Which guides the player has been through.</summary>
public sealed class TutorialProxy : ArchiveStore<TutorialProxy, RTSTutorialData>
{
    public int GetCompletionCount(string guideID) => IsLoaded ? Data.TutorialDatas.GetValueOrDefault(guideID) : 0;

    /// <summary>
    /// Adds one run on each call, despite its name.
    /// </summary>
    public void SetCompletionCount(string guideID) => Data.TutorialDatas[guideID] = GetCompletionCount(guideID) + 1;
}
