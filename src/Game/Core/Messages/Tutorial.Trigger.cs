/*
 * Gives each guide trigger an explicit number, so reordering the names changes no value; a field
 * left unset reads as NONE.
 */
namespace Game.Guides;

public sealed partial class Tutorial
{
    /// <summary>What can start a guide.</summary>
    public enum Trigger
    {
        NONE = 0,
        LEVEL_START = 1,
        MISSION_COMPLETE = 2,
        MISSION_START = 3,
        LEVEL_FAILD = 4,
        LEVEL_SUCCEED = 5,
        SYSTEM_OPEN = 6,
        MISSION_COMPLETE_SOFT = 7,
        CURRENCY_COUNT = 8,
        ROLE_LEVEL = 9,
        OpenUI = 10,
    }
}
