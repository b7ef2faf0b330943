namespace Server.Fights;

/// <summary>Between the game's big numbers and the plain ones that the server reckons with.</summary>
public static class BigNumbers
{
    // Leaves room for sums and factors below the limit of a double.
    private const double Largest = 1e300;

    /// <summary>Never negative and always finite, whatever a client has sent.</summary>
    public static double Plain(this FightData? value) =>
        value is { Number: > 0 } && value.Number * Math.Pow(10, value.Power) is > 0 and var plain ? Math.Min(plain, Largest) : 0;

    public static FightData Big(this double value)
    {
        var power = value < 1 ? 0 : (long)Math.Log10(value);
        return new FightData { Number = value / Math.Pow(10, power), Power = power };
    }
}
