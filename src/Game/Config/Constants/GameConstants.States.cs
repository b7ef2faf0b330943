/*
 * Numbers the states of the game, from start-up and login at 1 to 9 to the playable modes from 19
 * on. The numbers are labels, not a dense sequence, so do not use them as array indexes or step
 * from one to the next by adding one.
 */
namespace Game.Config;

public static partial class GameConstants
{
    public const int GAME_STATE_AWAKE = 1;
    public const int GAME_STATE_INIT_ASSET = 2;
    public const int GAME_STATE_LOAD_COMMON_CONFIG = 3;
    public const int GAME_STATE_INITIALIZE = 4;
    public const int GAME_STATE_LOGIN = 5;
    public const int GAME_STATE_CEREMONY = 6;
    public const int GAME_STATE_STORAGE = 7;
    public const int GAME_STATE_LOGOUT = 8;
    public const int GAME_STATE_CHECKING = 9;
    public const int GAME_STATE_LEVEL = 19;
    public const int GAME_STATE_HUNT = 20;
    public const int GAME_STATE_MINING = 21;
    /// <summary>
    /// Follows 21 directly; 22 has no state here.
    /// </summary>
    public const int GAME_STATE_FISHING = 23;
    public const int GAME_STATE_STORY = 24;
    public const int GAME_STATE_CITYWAR = 25;
    public const int GAME_STATE_MANOR = 26;
    public const int GAME_STATE_SHEEP = 27;
    public const int GAME_STATE_ACTIVITY_THEME = 28;
    public const int GAME_STATE_STARRY_BASE = 29;
    public const int GAME_STATE_PURCHASE_EVENT_MONSTER_STOMP = 30;
}
