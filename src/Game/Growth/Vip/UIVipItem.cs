/*
 * Fills one line with a product's icon and its name and description keys; a later Refresh replaces
 * all three.
 */
namespace Game.Growth;

/// <summary>One privilege of a VIP card.</summary>
public sealed class UIVipItem : Image
{
    private UIVipItemComponents Parts => field ??= UIVipItemComponents.Bind(this);

    public void Refresh(SpecialProductsTableData product)
    {
        Parts.Icon.Show(product.iconName);
        Parts.Title.Key = product.nameKey;
        Parts.Description.Key = product.descKey;
    }
}
