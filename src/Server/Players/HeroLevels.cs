/*
 * Turns a hero's total experience into a level by paying for one step of the lead_lv table after
 * another, up to the cap for the hero's stars.
 */
using Server.Tables;

namespace Server.Players;

/// <summary>Saves hold a hero's experience; other players are shown the level it amounts to.</summary>
public static class HeroLevels
{
    private static readonly long[] ExperienceToNext = [.. GameTables.Read("lead_lv").Select(row => long.Parse(row["Exp"]))];

    private static readonly Dictionary<int, int> CapByStars =
        GameTables.Read("lead_promotion").ToDictionary(row => int.Parse(row["Star"]), row => int.Parse(row["LevelCap"]));

    public static int Of(long experience, int stars)
    {
        // Stars missing from the table cap the level at 1, and the table's length keeps the index
        // below in range.
        var cap = Math.Min(CapByStars.GetValueOrDefault(stars, 1), ExperienceToNext.Length);
        var level = 1;
        // If the first steps cost 100 and 200, an experience of 250 pays 100, has 150 left, and
        // stops at level 2.
        while (level < cap && experience >= ExperienceToNext[level - 1])
        {
            experience -= ExperienceToNext[level - 1];
            level++;
        }

        return level;
    }
}
