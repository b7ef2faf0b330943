namespace Game.Union;

public sealed class UIUnionAddModel(UnionListInfo unions) : UIModel
{
    /// <summary>The unions on offer; the join tab shows them whenever it is chosen.</summary>
    public UnionListInfo UnionData { get; } = unions;
}
