/*
 * Carries the bait to show and whether the tips offer the switch button.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishBaitTipsModel(FishBaitTableData bait, bool displaySwitchButton = false) : UIModel
{
    public FishBaitTableData Bait => bait;

    public bool DisplaySwitchButton => displaySwitchButton;
}
