/// <summary>The reply of "stagerank".</summary>
public sealed class StageRankData
{
    public int SelfRank { get; set; }
    public List<StageRank?>? RankData { get; set; }
}
