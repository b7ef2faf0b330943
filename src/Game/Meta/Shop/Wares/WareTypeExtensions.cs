namespace Game.Meta;

/// <summary>Turns the wares of the currency shops and the activity shops into rewards.</summary>
public static class WareTypeExtensions
{
    public static DropResultItem Goods(this WareType wareType, int wareId, int wareNum) => new(wareType switch
    {
        WareType.COIN => DropContentItemType.Currency,
        WareType.ITEM => DropContentItemType.Item,
        WareType.ROLE => DropContentItemType.Role,
        WareType.ROLEPiece or WareType.ROLEPiece_NOCHECK => DropContentItemType.RolePiece,
        WareType.SPECIAL_PRODUCT => DropContentItemType.SpecialProducts,
        _ => DropContentItemType.None,
    }, wareId, wareNum);

    /// <summary>False for a hero that the player has already.</summary>
    public static bool CanBuy(this WareType wareType, int wareId) =>
        wareType != WareType.ROLE || (TableDatas.HasId("lead", wareId) && !RoleProxy.GetInstance().IsOwnThisRole(wareId));
}
