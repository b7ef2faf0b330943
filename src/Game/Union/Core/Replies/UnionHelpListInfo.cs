/*
 * Carries the union's help requests, empty when the reply names none.
 */
namespace Game.Union;

public sealed class UnionHelpListInfo : UnionCommon
{
    public List<UnionHelpItem> Help { get; set; } = [];
}
