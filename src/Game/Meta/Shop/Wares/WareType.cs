namespace Game.Meta;

/// <summary>What a ware grants.</summary>
public enum WareType
{
    COIN = 1,
    ITEM = 2,
    ROLE = 3,

    /// <summary>Pieces of a hero, offered only while the kitchen can make them.</summary>
    ROLEPiece = 4,
    ROLEPiece_NOCHECK = 5,
    SPECIAL_PRODUCT = 6,
}
