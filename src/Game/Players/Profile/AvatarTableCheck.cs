using static Game.Players.HeadProxy.AvatarTableData;

namespace Game.Players;

/// <summary>Every avatar can be owned: from the start, with a hero, or from a reward.</summary>
public sealed class AvatarTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        var earned = DataCenter.DropConfigData.Options
            .Where(reward => reward.Option.ItemType == DropContentItemType.Avatar)
            .Select(reward => reward.Option.ItemID)
            .ToHashSet();
        return
            from avatar in Rows<HeadProxy.AvatarTableData>.All
            where avatar.getType is not (OwnedByEveryone or ComesWithRole) && !earned.Contains(avatar.id)
            select $"avatar, row {avatar.id}: no reward gives it";
    }
}
