/*
 * The rule table stores these as integers, so their order is fixed.
 */
namespace Game.Config;

public enum SystemConditionType
{
    UNKNOWN,
    LEVEL_COMPLETE,
    TASK_COMPLETE,
    TASK_START,
    TUTORIAL_END,
    MINING_COUNT,
    PVP_WIN,
    DATE_TIME,
    BIRTHDAY,
}
