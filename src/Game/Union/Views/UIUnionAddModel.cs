namespace Game.Union;

public sealed class UIUnionAddModel(List<UnionBaseInfo> unions) : UIModel
{
    public List<UnionBaseInfo> UnionData { get; } = unions;
}
