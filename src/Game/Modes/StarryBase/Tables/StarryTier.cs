namespace Game.Modes.StarryBase;

/// <summary>A division: what its stars yield in an hour, and how many of a room go up, stay or go down at the end of a season.</summary>
[Table("starryrankchange")]
public sealed record StarryTier(
    int ID,
    string Icon,
    [Field("Localization")] string NameKey,
    int BaseStar,
    int SpecialStar,
    [Field("StarryRankUp")] int Up,
    [Field("StarryRankKeep")] int Keep,
    [Field("StarryRankDown")] int Down)
{
    /// <summary>Beyond either end of the ladder it is that end.</summary>
    public static StarryTier Of(int tier) => Rows<StarryTier>.Get(Math.Clamp(tier, 1, Rows<StarryTier>.All.Count));
}
