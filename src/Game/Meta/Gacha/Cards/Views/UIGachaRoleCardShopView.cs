namespace Game.Meta;

/// <summary>The shop in which the points of pulls are spent.</summary>
public sealed class UIGachaRoleCardShopView : UIBaseView<UIGachaRoleCardShopComponents>
{
    protected override void RefreshLocalizationFunction() =>
        Ui.Stall.Show(new PVPShop("1", PVPActivityShopType.GachaRoleCard, GachaRoleCardProxy.GetInstance().Data.PVPShopData));
}
