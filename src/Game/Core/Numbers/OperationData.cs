using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Game.Core;

/// <summary>The eight-byte number for every amount that can grow without bound: a float mantissa times a power of ten.</summary>
/// <remarks>
/// Arithmetic runs in double on the decimal that the mantissa stands for, so whole amounts below a million stay exact.
/// Ordering and subtraction treat amounts within one part in a million as equal; <c>==</c> compares the fields exactly.
/// </remarks>
[JsonObject(MemberSerialization.OptIn)]
public readonly partial struct OperationData : IEquatable<OperationData>, IComparable<OperationData>
{
    /// <summary>Powers of ten per unit letter.</summary>
    public const int STEP = 3;

    private const double RelativeTolerance = 1e-6;
    private const double WholeTolerance = 0.01;
    private const float RoundLimit = 100000;
    private const int LargestExactPower = 22;

    // An array, because an unoptimised build allocates at every use of a constant span.
    private static readonly double[] PowersOfTen =
        [1, 1e1, 1e2, 1e3, 1e4, 1e5, 1e6, 1e7, 1e8, 1e9, 1e10, 1e11, 1e12, 1e13, 1e14, 1e15, 1e16, 1e17, 1e18, 1e19, 1e20, 1e21, 1e22];

    /// <summary>The mantissa: in [1, 10) for amounts of at least 1, in (0.1, 1] below.</summary>
    [JsonProperty("number")]
    public readonly float number;

    [JsonProperty("power")]
    public readonly int exponent;

    /// <summary>Stores the fields as given; use <see cref="Create"/> for the normal form.</summary>
    [JsonConstructor]
    public OperationData(float number, int power = 0)
    {
        this.number = number;
        exponent = power;
    }

    public OperationData((float Number, int Power) pair)
        : this(pair.Number, pair.Power)
    {
    }

    public OperationData(OperationData other) => this = other;

    public static OperationData Zero => default;

    public static OperationData One => new(1);

    /// <summary>The exponent cut to a whole number of unit letters.</summary>
    public int Exponent => exponent / STEP * STEP;

    /// <summary>The mantissa that goes with <see cref="Exponent"/>.</summary>
    public float Number => (float)Shift(Mantissa, exponent % STEP);

    /// <summary>The order of magnitude, carrying the amount's sign.</summary>
    public float Log => IsZero ? 0 : (float)(Math.Log10(Math.Abs(number)) + exponent) * Math.Sign(number);

    public bool IsZero => number == 0;

    public bool GreaterThanZero => number > 0;

    // 9.9999f is really 9.99989986...; taking the short decimal keeps 100000 - 99999 from coming out as 1.0014.
    private double Mantissa
    {
        get
        {
            var shortDecimal = Math.Round(number * 1e6) / 1e6;
            return (float)shortDecimal == number ? shortDecimal : number;
        }
    }

    private double Value => IsZero ? 0 : Shift(Mantissa, exponent);

    public static implicit operator OperationData(float value) => Normalize(value, 0);

    public static implicit operator OperationData(double value) => Normalize(value, 0);

    public static implicit operator OperationData(long value) => Normalize(value, 0);

    public static implicit operator float(OperationData value) => value.ToFloat();

    /// <summary>Truncates toward zero, forgiving rounding noise; amounts beyond the range give the nearest limit.</summary>
    public static explicit operator int(OperationData value) => (int)value.Whole();

    /// <summary>Truncates toward zero, forgiving rounding noise; amounts beyond the range give the nearest limit.</summary>
    public static explicit operator long(OperationData value) => (long)value.Whole();

    public static OperationData operator +(OperationData a, OperationData b)
    {
        var (left, right, power) = CommonExponent(a, b);
        return AreClose(left, -right) ? Zero : Normalize(left + right, power);
    }

    public static OperationData operator -(OperationData value) => value.IsZero ? Zero : new OperationData(-value.number, value.exponent);

    public static OperationData operator -(OperationData a, OperationData b) => a + -b;

    public static OperationData operator *(OperationData a, OperationData b) => Normalize(a.Mantissa * b.Mantissa, a.exponent + b.exponent);

    public static OperationData operator /(OperationData a, OperationData b) => Normalize(a.Mantissa / b.Mantissa, a.exponent - b.exponent);

    public static bool operator ==(OperationData a, OperationData b) => a.Equals(b);

    public static bool operator !=(OperationData a, OperationData b) => !a.Equals(b);

    public static bool operator <(OperationData a, OperationData b) => a.CompareTo(b) < 0;

    public static bool operator >(OperationData a, OperationData b) => a.CompareTo(b) > 0;

    public static bool operator <=(OperationData a, OperationData b) => a.CompareTo(b) <= 0;

    public static bool operator >=(OperationData a, OperationData b) => a.CompareTo(b) >= 0;

    public static OperationData Create(float num, int exp) => Normalize(num, exp);

    public static OperationData ToOperationData(float num) => Normalize(num, 0);

    /// <summary><paramref name="m"/> to the power <paramref name="n"/>, for a positive base.</summary>
    public static OperationData CreateByPow(float m, int n) => new OperationData(m).Pow(n);

    public static OperationData Pow(OperationData value, float pow) => value.Pow(pow);

    public static OperationData Sqrt(OperationData value) => value.Sqrt();

    public static OperationData Abs(OperationData value) => value.Abs();

    public static OperationData Min(OperationData a, OperationData b) => b < a ? b : a;

    public static OperationData Max(OperationData a, OperationData b) => b > a ? b : a;

    public OperationData Pow(float pow)
    {
        var mantissa = Math.Pow(Mantissa, pow);
        var power = (double)exponent * pow;
        if (number > 0 && !double.IsNormal(mantissa))
        {
            return NormalizeFractional(1, power + (Math.Log10(Mantissa) * pow));
        }

        return NormalizeFractional(mantissa, power);
    }

    public OperationData Sqrt() => NormalizeFractional(Math.Sqrt(Mantissa), exponent * 0.5);

    public OperationData Abs() => Normalize(Math.Abs(number), exponent);

    /// <summary>Drops the fraction of amounts below 100,000; larger ones are shown without one anyway.</summary>
    public OperationData Round() => Math.Abs(Value) < RoundLimit ? Normalize(Whole(), 0) : this;

    public float ToFloat() => (float)Value;

    public double ToDouble() => ToFloat();

    public float ToClip() => Math.Clamp(ToFloat(), 0, 1);

    public int CompareTo(OperationData other)
    {
        var (left, right, _) = CommonExponent(this, other);
        return AreClose(left, right) ? 0 : left.CompareTo(right);
    }

    public bool Equals(OperationData other) => number == other.number && exponent == other.exponent;

    public override bool Equals(object? obj) => obj is OperationData other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(number, exponent);

    private static OperationData NormalizeFractional(double value, double power)
    {
        var whole = Math.Floor(power);
        return Normalize(value * Math.Pow(10, power - whole), (int)whole);
    }

    private static OperationData Normalize(double value, int power)
    {
        if (value == 0)
        {
            return Zero;
        }

        if (!double.IsFinite(value))
        {
            ReportNotFinite(value);
            return One;
        }

        var size = Math.Abs(value);
        var digits = size is >= 1 and < 10 ? 0 : (int)Math.Floor(Math.Log10(size));
        var mantissa = Shift(size, -digits);
        power += digits;
        if ((float)mantissa >= 10)
        {
            mantissa = 1;
            power++;
        }

        // Below 1 the exponent is cut toward zero: 0.005 is (0.5, -2).
        if (power < 0 && (float)mantissa > 1)
        {
            mantissa /= 10;
            power++;
        }

        return new OperationData((float)Math.CopySign(mantissa, value), power);
    }

    private static (double Left, double Right, int Power) CommonExponent(OperationData a, OperationData b)
    {
        // Zero has exponent 0, which must not swamp a tiny partner.
        if (a.IsZero || b.IsZero)
        {
            return (a.number, b.number, a.IsZero ? b.exponent : a.exponent);
        }

        var power = Math.Max(a.exponent, b.exponent);
        return (Shift(a.Mantissa, a.exponent - power), Shift(b.Mantissa, b.exponent - power), power);
    }

    private static bool AreClose(double a, double b) => Math.Abs(a - b) < RelativeTolerance * Math.Max(Math.Abs(a), Math.Abs(b));

    private static double Shift(double value, int places) => places switch
    {
        >= 0 and <= LargestExactPower => value * PowersOfTen[places],
        < 0 and >= -LargestExactPower => value / PowersOfTen[-places],
        _ => value * Math.Pow(10, places),
    };

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void ReportNotFinite(double value) => Engine.Log.Error($" Single is not Normal {value} \n {Environment.StackTrace}");

    private double Whole()
    {
        var value = Value;
        var nearest = Math.Round(value);
        return Math.Abs(value - nearest) < WholeTolerance ? nearest : Math.Truncate(value);
    }
}
