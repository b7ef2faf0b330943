/*
 * Carries the pond at which UIFishPondView starts its pager.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishPondModel(FishingLevelConfig pond) : UIModel
{
    public FishingLevelConfig Pond => pond;
}
