/*
 * Holds one row of the buff table, draws the offer of an altar from those rows, and turns a row
 * into bonuses for battle and texts for the screen.
 */
namespace Game.Modes.Urban;

/// <summary>A buff of an altar: up to two bonuses that its texts name, and one that they do not.</summary>
[Table("war_buff")]
public sealed record UrbanBuffTableItem(
    int ID,
    int Weights,
    string AttributeParameters1,
    float Value1,
    int ValueType1,
    string AttributeParameters2,
    float Value2,
    int ValueType2,
    string HideParameters,
    float HideValue,
    string NameKey,
    string Key1,
    string Key2,
    [Field("level")] int Quality,
    string Icon)
{
    public const int OfferSize = 3;

    private const int Percentage = 2;

    /// <summary>
    /// Names and values are paired by position, and a slot without a name is dropped: a row with
    /// only its first and hidden names set gives two bonuses.
    /// </summary>
    public IEnumerable<(AttributeParametersMark Mark, float Value)> Bonuses =>
        new[] { AttributeParameters1, AttributeParameters2, HideParameters }.Zip([Value1, Value2, HideValue])
            .Where(bonus => bonus.First != "")
            .Select(bonus => (AttributeParametersMark.First(bonus.First), bonus.Second));

    /// <summary>Draws different buffs by weight.</summary>
    public static List<int> GetRandomBuff()
    {
        var pool = Rows<UrbanBuffTableItem>.All.Where(buff => buff.Weights > 0).ToList();
        List<int> offer = [];
        while (offer.Count < OfferSize && pool.Count > 0)
        {
            var picked = WeightedDraw.Pick(pool, buff => buff.Weights);
            // A picked row leaves the pool, so no row is drawn twice; with only two weighted rows
            // the offer holds two.
            pool.Remove(picked);
            offer.Add(picked.ID);
        }

        return offer;
    }

    public string GetBuffDesc() => Describe(Key1);

    public string GetBuffDetailDesc() => Describe(Key2);

    /// <summary>
    /// A value of 0.125 is shown as 12.5 for the percentage type, and as 0.125 for other types.
    /// </summary>
    private static float Shown(float value, int type) => type == Percentage ? MathF.Round(value * 100, 2) : value;

    private string Describe(string key) => Localization.Format(key, Shown(Value1, ValueType1), Shown(Value2, ValueType2));
}
