namespace Game.Meta;

/// <summary>Every store product must reach its goods, also when the game was closed in the middle of the purchase.</summary>
public sealed class ShopTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        foreach (var product in Rows<PaymentProductInfo>.All.Where(row => !PayProxy.HasGranter((Acquisition)row.AcquisitionMethod)))
        {
            yield return $"application_payment, row {product.Key}, AcquisitionMethod: no method is marked with [Grants] for it";
        }

        foreach (var shelf in ShopSystem.PopupShelves.Where(id => Rows<ShopShelf>.Find(id) == null))
        {
            yield return $"shop_shelves, row {shelf}: a pop-up shelf is missing";
        }

        var forSale = Rows<ShopPackage>.All.Where(row => row.IsSoldAtStore);
        foreach (var package in forSale.Where(row => Rows<PaymentProductInfo>.Find(row.paymentID) == null))
        {
            yield return $"shop_package, row {package.id}, PriceID: no such product";
        }
    }
}
