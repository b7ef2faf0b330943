namespace Game.Meta;

/// <summary>Sells the starter package.</summary>
public sealed class UIFirstPurchaseGiftpackageView : UIBaseView<UIFirstPurchaseGiftpackageComponents>
{
    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        return null;
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Card.Init(-1, ShopSystem.FirstPurchaseGift_GoodsID, (_, success) =>
        {
            if (success)
            {
                CloseSelf();
            }
        });
        Ui.Spotlight.ShowDrop(Ui.Card.Package.goodsID);
    }
}
