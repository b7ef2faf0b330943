namespace Game.Events.Holy;

/// <summary>What the levels of one star cost a spirit of one quality, in pieces.</summary>
[Table("holyrealm_magicelflevelup")]
public sealed record MysticLevelRow(
    int ID, int InherentQuality, int Star, int MaxLevel, int StarPrice, float Price_Initial, float Price_Increase);
