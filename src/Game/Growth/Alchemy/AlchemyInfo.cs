namespace Game.Growth;

/// <summary>The recipe for the pieces of one hero. A pass or theme id other than -1 frees it once that one is over.</summary>
/// <param name="crystals">What owning the hero adds to the daily elixir.</param>
[Table("alchemy_lead")]
public sealed record AlchemyInfo(
    int Id,
    int DefaultDisplay,
    [Field("MakeTime")] int makeSeconds,
    [Field("Price")] int makeCoins,
    int chipNum,
    int crystals,
    int PassID,
    int ActivityID);
