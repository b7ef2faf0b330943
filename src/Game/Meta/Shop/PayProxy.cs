/// <summary>Real-money purchases. So far there is no store, so every purchase fails.</summary>
public sealed class PayProxy : SingletonObject<PayProxy>
{
    public void PayInReal(string paymentID, Action<bool, object?> payCallback, object? userdata) => payCallback(false, userdata);
}
