namespace Game.Meta;

/// <summary>Why a store did not sell; the names go to analytics.</summary>
public enum PurchaseFailureReason
{
    UserCancelled,
    PaymentDeclined,
    ProductUnavailable,
}
