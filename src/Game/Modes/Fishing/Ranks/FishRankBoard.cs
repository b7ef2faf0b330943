namespace Game.Modes.Fishing;

/// <summary>Everybody by the kinds of catch in their book.</summary>
public sealed class FishRankBoard() : RankBoard<FishRank>(RankType.FISH, "fishillustrationrank")
{
    public override void ShowPlayer(string uid) => FisherInfo.Request(uid);
}
