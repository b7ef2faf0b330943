namespace Game.Union;

/// <summary>The shop that takes union coins. Its wares change every day.</summary>
public sealed class UIUnionShopView : UnionView<UIUnionShopComponents>
{
    protected override void RefreshLocalizationFunction() => Ui.Stall.Show(UnionShopProxy.GetInstance().OpenShop());
}
