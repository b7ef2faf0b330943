/*
 * Hands an already fetched page of applications to the view that opens on it.
 */
namespace Game.Union;

public sealed class UIUnionApplyModel(UnionApplyForListInfo page) : UIModel
{
    /// <summary>The first page.</summary>
    public UnionApplyForListInfo Data { get; } = page;
}
