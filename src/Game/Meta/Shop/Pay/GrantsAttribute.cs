namespace Game.Meta;

/// <summary>Marks a feature's <c>static void Grant(PaymentProductInfo product)</c>, which delivers a purchase nobody waits for.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class GrantsAttribute(Acquisition method) : Attribute
{
    public Acquisition Method => method;
}
