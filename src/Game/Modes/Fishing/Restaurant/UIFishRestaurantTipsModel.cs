/*
 * Hands the warning the action to run once serving is confirmed.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishRestaurantTipsModel(Action feed) : UIModel
{
    public Action Feed => feed;
}
