namespace Game.Meta;

/// <summary>A drawn ware and the shelf it stands on.</summary>
public sealed record PvpWareShopItem(string id, PVPShelvesInfo PVPShelvesInfo)
{
    public bool isOpen() => PVPShelvesInfo.IsOpen;
}
