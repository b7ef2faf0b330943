namespace Game.Meta;

/// <summary>
/// Marks a feature's <c>static long Run()</c>, which names the season, event or period that its products are for at the moment, or answers
/// <see cref="EventRun.Over"/>. The method may take the <see cref="PaymentProductInfo"/>, if its products are for different ones; then it
/// answers <see cref="EventRun.Always"/> for one that is none of its own.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class SoldDuringAttribute(Acquisition method) : Attribute
{
    public Acquisition Method => method;
}
