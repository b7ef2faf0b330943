namespace Game.Modes.Towers;

/// <summary>A layer of the endless tower.</summary>
[Table("tower_level")]
public sealed record TowerTableData(
    [Field("ID")] int towerID,
    int levelID,
    [Field("BOSSSpine")] string bossSpineAsset,
    int dropID,
    [Field("DailyRewardDropID")] int dropID_dailyBox,
    [Field("Monster_id")] int monterID);
