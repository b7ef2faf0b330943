/*
 * Numbers the phases by which SkillState picks length and events.
 */
namespace Game.Replay.Pvp;

public enum State
{
    USABLE = 1,
    RELEASE = 2,
    CD = 3,
}
