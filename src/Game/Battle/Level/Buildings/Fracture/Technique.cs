namespace Game.Battle;

/// <summary>Where a blow of a series may fall, and how often that is chosen.</summary>
/// <param name="Range">Left, bottom, right and top, as shares of the house's walls.</param>
[Table("building_technique")]
public sealed record Technique(int ID, float[] Range, int Proportion);
