/*
 * Tells how a run ended; analytics receives the number.
 */
namespace Game.Modes.Dungeons;

public enum DungeonSettlementResult
{
    Failed = 1,
    Successed = 2,
    Retreated = 3,
}
