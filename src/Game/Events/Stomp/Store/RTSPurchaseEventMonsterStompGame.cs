/*
 * Saves how far a game has come: its level, progress and misses, and the raiders with their places
 * and lost life.
 */
namespace Game.Events.Stomp;

/// <summary>A stomp game under way.</summary>
public sealed partial class RTSPurchaseEventMonsterStompGame : ArchivesModelBase
{
    public partial int GameID { get; set; }
    public partial int LevelID { get; set; }
    public partial float GameProcess { get; set; }
    public partial int MissCount { get; set; }
    public partial KwdList<RTSPurchaseEventMonsterStompEnemy> EnemyList { get; set; }
}
