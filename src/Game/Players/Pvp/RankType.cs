namespace Game.Players;

/// <summary>The leaderboards; the number is sent to the server.</summary>
public enum RankType
{
    Default = 0,
    STAGE = 1,
    TOWER = 2,
    DUNGEON = 3,
    FISH = 4,
    STARRYBASE = 5,
    Manor = 6,
    MonsterStomp = 7,
    Arena = 8,
    Sprint = 9,
    DestroyBuilding = 10,
    Lord = 11,
    Slave = 12,
    PurchaseEventSheep = 13,
    Factionclash = 14,
    Factionclash_Socre = 15,
}
