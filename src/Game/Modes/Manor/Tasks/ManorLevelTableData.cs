namespace Game.Modes.Manor;

/// <summary>A level of the manor itself: the experience that leads on from it, and its award. Nothing earns that experience yet.</summary>
[Table("manor_level")]
public sealed record ManorLevelTableData([Field("ID")] int level, [Field("UpgradeEXP")] int upgradeExp, [Field("DropID")] int awardDropID);
