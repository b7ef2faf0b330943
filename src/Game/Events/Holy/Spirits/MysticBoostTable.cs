/*
 * Indexes the spirit cost rows by quality and star. A missing pair throws here, which is why
 * HolyTableCheck looks for such gaps.
 */
namespace Game.Events.Holy;

/// <summary>The levels and prices of spirits, by quality and star.</summary>
public sealed class MysticBoostTable
{
    public const int LevelsPerSkillLevel = 5;

    private readonly Dictionary<(int Quality, int Star), MysticLevelRow> _rows =
        Rows<MysticLevelRow>.All.ToDictionary(row => (row.InherentQuality, row.Star));

    /// <summary>
    /// Integer division: accumulated levels 1 to 4 give skill level 1, and 5 gives 2.
    /// </summary>
    public static int GetSkillLevel(int accLevel) => (accLevel / LevelsPerSkillLevel) + 1;

    public int GetMaxLevel(int quality, int star) => _rows[(quality, star)].MaxLevel;

    public int GetStarUpPrice(int quality, int star) => _rows[(quality, star)].StarPrice;

    public int GetLevelUpPrice(int quality, int star, int accLevel)
    {
        var row = _rows[(quality, star)];
        // The cast drops the fraction: 10 + 1.5 * 3 = 14.5 costs 14 pieces at accumulated level 4.
        return (int)(row.Price_Initial + (row.Price_Increase * (accLevel - 1)));
    }

    public int GetAccumulatedLevel(int quality, int star, int level)
    {
        for (var lower = 0; lower < star; lower++)
        {
            level += GetMaxLevel(quality, lower);
        }

        return level;
    }

    /// <summary>
    /// Equals the accumulated level of a spirit at the last level of its last star.
    /// </summary>
    public int GetTotalLevel(int quality) => _rows.Values.Where(row => row.InherentQuality == quality).Sum(row => row.MaxLevel);
}
