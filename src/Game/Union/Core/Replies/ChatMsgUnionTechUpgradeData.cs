/*
 * Carries help requests; a reply that names none leaves the list empty.
 */
namespace Game.Union;

public sealed class ChatMsgUnionTechUpgradeData : UnionCommon
{
    public List<UnionHelpItem> Help { get; set; } = [];
}
