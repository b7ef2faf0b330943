/*
 * Tells the reward view whether to open on weekly or daily rewards.
 */
namespace Game.Modes.Arena;

public sealed class UIArenaRankDescModel(bool isWeekly) : UIModel
{
    public bool IsWeekly { get; set; } = isWeekly;
}
