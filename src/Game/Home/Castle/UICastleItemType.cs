namespace Game.Home;

/// <summary>The floors of the castle, by their row of table "castle".</summary>
public enum UICastleItemType
{
    Alchemy = 1,
    SocketGem = 2,
    Stronghold = 3,
    Research = 4,
    Mining = 5,
    Manor = 6,
    Union = 7,
}
