namespace Game.Meta;

/// <summary>A currency shop to show under a title, with the currency that it takes.</summary>
public sealed class UIPVPShopModel(PVPShop shop, string titleKey, int currency) : UIModel
{
    public PVPShop shop { get; } = shop;

    public string TitleKey { get; } = titleKey;

    public int Currency { get; } = currency;
}
