/*
 * Carries one union, or null where the server names none.
 */
namespace Game.Union;

public sealed class GetUnionInfo : UnionCommon
{
    public UnionBaseInfo? unionInfo { get; set; }
}
