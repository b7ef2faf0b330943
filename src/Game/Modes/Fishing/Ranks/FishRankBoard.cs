/*
 * Ranks anglers by the number of entries in their fish book, highest first; the player's own score
 * is counted from the local book and reported as absent when that is zero.
 */
namespace Game.Modes.Fishing;

/// <summary>Everybody by the kinds of catch in their book.</summary>
public sealed class FishRankBoard() : SavedRankBoard<FishRank>(RankType.FISH, "fishillustrationrank")
{
    public override void ShowPlayer(string uid) => FisherInfo.Request(uid);

    protected override bool TakePresentScore(FishRank own)
    {
        own.Count = FishingIllustrationProxy.GetInstance().Data.Data.Count();
        return own.Count > 0;
    }

    protected override IOrderedEnumerable<FishRank> SortByScore(List<FishRank> rows) => rows.OrderByDescending(static row => row.Count);
}
