/*
 * Carries the pond at which UIFishPondVipView starts its pager.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishPondVipModel(FishingLevelConfig pond) : UIModel
{
    public FishingLevelConfig Pond => pond;
}
