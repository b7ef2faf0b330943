namespace Game.Growth;

/// <summary>One altar: its gems, its fee, the chance that it opens the next one, and the diamonds that open it at once.</summary>
[Table("worship")]
public sealed record ActionConfig(
    int id,
    int dropId,
    [Field("AdvancedChance")] float chance,
    [Field("UnlockPrice")] int unlockCost,
    [Field("ServiceFeeType")] int coinType,
    [Field("Num")] int coinCount,
    string Keeper);
