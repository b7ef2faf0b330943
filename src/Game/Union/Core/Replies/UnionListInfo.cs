/*
 * Carries unions to choose from, empty when the reply names none.
 */
namespace Game.Union;

public sealed class UnionListInfo : UnionCommon
{
    public List<UnionBaseInfo> unionList { get; set; } = [];
}
