/*
 * Holds the state of the tackle screen: the piece, looked up by type on each read, and the chosen
 * tab.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishTackleModel(TackleType type, int currentTabIndex = UIFishTackleModel.StrengthenTab) : UIModel
{
    public const int StrengthenTab = 0;
    public const int ReforgeTab = 1;
    public const int BreakthroughTab = 2;

    public TackleEntity Entity => TackleEntity.Of(type);

    public int CurrentTabIndex { get; set; } = currentTabIndex;
}
