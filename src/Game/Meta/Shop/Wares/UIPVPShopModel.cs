namespace Game.Meta;

/// <summary>Which feature's shop to show first.</summary>
public sealed class UIPVPShopModel(PVPActivityShopType sourceType) : UIModel
{
    public PVPActivityShopType sourceType { get; } = sourceType;
}
