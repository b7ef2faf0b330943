/*
 * Builds a fishing summary by two routes: out of the modules in a person's save, or by calculation
 * from a robot's progress and taste. Both routes lean on the fish and tackle tables, which are
 * read once into static fields, and both count kinds through KindsOf, so the leaderboard and the
 * shown profile agree.
 */
using Server.Robots;
using Server.Saves;
using Server.Tables;

namespace Server.Fishing;

/// <summary>Reads how far a person has come in fishing, and makes it up for a robot.</summary>
public static class Anglers
{
    // A robot starts at this main level and then finds a new kind every few levels.
    private const int GroundLevel = 66;
    private const int LevelsPerKind = 4;
    private const int KindsShown = 5;
    private const int LevelsPerTier = 10;

    private static readonly List<Dictionary<string, string>> Items = GameTables.Read("fish_item");

    /// <summary>
    /// One array of ids for each gear type, in the order in which the types first appear in the
    /// table. That position matters: index 0 belongs to the save keys "fish_tackle_1" and
    /// "fish_tackle_level_1".
    /// </summary>
    private static readonly int[][] Tiers =
        [.. GameTables.Read("fish_tackle").GroupBy(row => row["FishingGearType"], row => int.Parse(row["ID"]))
            .Select(ids => ids.ToArray())];

    public static int KindsOf(SaveBundle save) =>
        Math.Min(Items.Count, SavedModule.Of(save, "r_t_s_fishing_illustration")["Data"].Entries.Count());

    /// <summary>
    /// Whole-number division: 106 strides give (106 - 66) / 4 = 10 kinds, and so do 109. The clamp
    /// gives 0 to a robot below the ground level and stops at the number of fish in the table.
    /// </summary>
    public static int KindsOf(Robot robot, double worldDays) =>
        Math.Clamp((robot.Strides(worldDays) - GroundLevel) / LevelsPerKind, 0, Items.Count);

    public static FisherInfoModel Of(SaveBundle save)
    {
        // A gear type without an entry here falls back to the first id of its tier list and to
        // level 1.
        var gear = SavedModule.Of(save, "r_t_s_fishery")["Dict"]["IntDict"].Entries
            .ToDictionary(entry => entry.Key, entry => entry.Value.Int);
        return new FisherInfoModel
        {
            Count = KindsOf(save),
            Fishery = [.. Tiers.Select((ids, index) => new FisherTackleItem(
                gear.GetValueOrDefault($"fish_tackle_{index + 1}", ids[0]), gear.GetValueOrDefault($"fish_tackle_level_{index + 1}", 1)))],
            FishBowl = [.. SavedModule.Of(save, "r_t_s_fishbowl_data")["FishbowlData"].Entries
                .Select(fish => new FishBowlData(fish.Value["Id"].Int, fish.Value["Length"].Number, fish.Value["Tag"].Int))],
        };
    }

    public static FisherInfoModel Of(Robot robot, double worldDays)
    {
        // Seeding with the taste gives a robot the same draws on each call. Tackle levels are
        // drawn before fish lengths, so they stay put while the number of kinds grows; swapping
        // the two would change them. With 25 kinds the tier index is 25 / 10 = 2, or the last tier
        // if there are fewer.
        var (kinds, luck) = (KindsOf(robot, worldDays), new Random(robot.Taste));
        return new FisherInfoModel
        {
            Count = kinds,
            Fishery = [.. Tiers.Select(ids =>
                new FisherTackleItem(ids[Math.Min(kinds / LevelsPerTier, ids.Length - 1)], luck.Next(LevelsPerTier) + 1))],
            FishBowl = [.. Items.Take(kinds).Where(row => int.Parse(row["LengthMin"]) > 0).TakeLast(KindsShown).Select(row =>
                new FishBowlData(int.Parse(row["ID"]), luck.Next(int.Parse(row["LengthMin"]), int.Parse(row["LengthMax"])) / 100.0, 0))],
        };
    }
}
