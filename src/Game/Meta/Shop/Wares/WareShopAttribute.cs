namespace Game.Meta;

/// <summary>
/// Marks a feature's <c>static PVPShop Open()</c>, whose currency shop is a tab of <see cref="UIPVPShopView"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class WareShopAttribute(PVPActivityShopType kind) : Attribute
{
    public PVPActivityShopType Kind => kind;
}
