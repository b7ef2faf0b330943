/*
 * Carries the id of the wing skin that UIWingTipsView describes.
 */
namespace Game.Growth;

public sealed class UIWingTipsModle(int wingID) : UIModel
{
    public int wingID { get; } = wingID;
}
