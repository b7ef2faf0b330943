/*
 * Carries the product that the confirmation sheet asks about.
 */
namespace Game.Meta;

public sealed class UITillModel(PaymentProductInfo product) : UIModel
{
    public PaymentProductInfo Product { get; } = product;
}
