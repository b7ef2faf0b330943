namespace Game.Save;

/// <summary>Marks a feature's <c>static int Limit()</c> as the maximum of a currency that grows with the player.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CurrencyLimitAttribute(int currency) : Attribute
{
    public int Currency => currency;
}
