/*
 * Rolls the bonuses of one reforge, drawing first how many there are, then a row and a value for
 * each.
 */
namespace Game.Modes.Fishing;

/// <summary>The bonuses from which the reforges of a tier draw.</summary>
[Table("fish_forgegroup")]
public sealed record FishReforgeGroupTable(int ID, int[] ForgeIDs, int[] ForgeWeight, int NumRangeMin, int NumRangeMax)
{
    /// <summary>
    /// Draws are independent, so a bonus can come twice. ForgeWeight must line up with ForgeIDs, as
    /// the drawn index selects from the latter.
    /// </summary>
    public KwdList<RTSIntFloat> RandomForgeIds()
    {
        var rolled = new KwdList<RTSIntFloat>();
        for (var left = Rng.Range(NumRangeMin, NumRangeMax + 1); left > 0; left--)
        {
            var forge = Rows<FishReforgeTable>.Get(ForgeIDs[WeightedDraw.Index(ForgeWeight)]);
            rolled.Add(new RTSIntFloat { IntValue = forge.ID, FloatValue = Rng.Range(forge.ForgeAttributeMin, forge.ForgeAttributeMax) });
        }

        return rolled;
    }
}
