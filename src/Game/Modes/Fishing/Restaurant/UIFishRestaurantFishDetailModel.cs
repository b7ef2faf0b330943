/*
 * Carries one larder fish and the optional action that plates it.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishRestaurantFishDetailModel(RTSFishData fish, Action<RTSFishData>? onFeed) : UIModel
{
    public RTSFishData Fish => fish;

    public Action<RTSFishData>? OnFeedCallback => onFeed;
}
