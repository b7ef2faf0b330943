/*
 * Carries the chapter whose pages are shown.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishingIllustrationDetailModel(FishingIllustrationGroupConfig group) : UIModel
{
    public FishingIllustrationGroupConfig Group => group;
}
