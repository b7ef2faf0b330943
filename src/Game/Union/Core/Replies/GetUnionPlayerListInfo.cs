/*
 * Carries a union's members; a reply that names none leaves the list empty.
 */
namespace Game.Union;

public sealed class GetUnionPlayerListInfo : UnionCommon
{
    /// <summary>The leader first.</summary>
    public List<UnionRank> playerList { get; set; } = [];
}
