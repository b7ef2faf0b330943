/*
 * Carries the ID of the item whose book entry is shown.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishingIllustrationDetailInfoModel(int itemID) : UIModel
{
    public int ItemID => itemID;
}
