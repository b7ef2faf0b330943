/// <summary>Real-money purchases. So far there is no store, so every purchase fails.</summary>
public sealed class PayProxy : SingletonObject<PayProxy>
{
    public void PayInReal(string paymentID, Action<bool, object?> payCallback, object? userdata) => payCallback(false, userdata);

    /// <summary>The store's price text; null for a product that is not on sale.</summary>
    public string? DisplayProductPrice(string paymentID) => null;
}
