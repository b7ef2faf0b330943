namespace Game.Growth;

/// <summary>One privilege of a VIP card.</summary>
public sealed class UIVipItem : Image
{
    private UIVipItemComponents Parts => field ??= UIVipItemComponents.Bind(this);

    /// <param name="product">A row of "shop_specialproducts".</param>
    public void Refresh(TableDatas.RowHandle product)
    {
        Parts.Icon.Show(product.Text("SpecialProductIcon"));
        Parts.Title.Key = product.Text("SpecialProductName");
        Parts.Description.Key = product.Text("SpecialProductDescribe");
    }
}
