using System.Globalization;

namespace Game.Meta;

/// <summary>A day on which a sale begins or ends: of one year, as 2026-12-01, or of every year, as 12-01.</summary>
public readonly record struct SaleDate(DateTime Day, bool IsYearly)
{
    private const string AnyYear = "2000-";

    /// <summary>Null for a cell that names no day.</summary>
    public static SaleDate? Read(string cell)
    {
        if (cell is "-1" or "")
        {
            return null;
        }

        var isYearly = DateTime.TryParseExact(
            AnyYear + cell, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day);
        return new(isYearly ? day : DateTime.Parse(cell, CultureInfo.InvariantCulture), isYearly);
    }

    /// <summary>The second at which a yearly day has last begun; that of a single day, be it still to come.</summary>
    public long LastUntil(long now) => !IsYearly || Near(now) <= now ? Near(now) : Near(now, yearsOn: -1);

    /// <summary>The second at which a yearly day begins next; that of a single day, be it over.</summary>
    public long NextAfter(long start) => !IsYearly || Near(start) > start ? Near(start) : Near(start, yearsOn: 1);

    private long Near(long moment, int yearsOn = 0) => TimeHelper.ConvertDT2Long(
        IsYearly ? Day.AddYears(TimeHelper.ConvertLong2DT(moment).Year - Day.Year + yearsOn) : Day);
}
