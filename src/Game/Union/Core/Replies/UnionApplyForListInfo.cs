namespace Game.Union;

public sealed class UnionApplyForListInfo : UnionCommon
{
    /// <summary>All waiting applications, of which <see cref="applyList"/> is one page.</summary>
    public int Count { get; set; }

    public List<UnionApplyForRank> applyList { get; set; } = [];
}
