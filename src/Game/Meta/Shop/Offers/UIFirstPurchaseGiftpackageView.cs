/*
 * Sells the starter package through a shop card, and closes itself when the card reports success.
 */
namespace Game.Meta;

/// <summary>Sells the starter package.</summary>
public sealed class UIFirstPurchaseGiftpackageView : UIBaseView<UIFirstPurchaseGiftpackageComponents>
{
    private const int ValuePerPrice = 20;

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
        // The card's Package is read only after Init has been given the package id.
        Ui.Spotlight.ShowDrop(Ui.Card.Package.goodsID);
        // A price of 5 is shown as a value of 100 dollars.
        Ui.Value.Text = FormattableString.Invariant($"${Ui.Card.Package.price * ValuePerPrice}");
    }
}
