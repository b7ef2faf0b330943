namespace Game.Modes.Towers;

/// <summary>A layer of the endless tower.</summary>
[Table("tower_level")]
public sealed record TowerTableData(
    [Field("ID")] int towerID,
    int levelID,
    [Field("BOSSSpine")] string bossSpineAsset,
    int dropID,
    [Field("DailyRewardDropID")] int dropID_dailyBox,
    [Field("Monster_id")] int monterID)
{
    private const int NewNameConfig = 440;

    /// <summary>Above this layer the tower has another name and colour.</summary>
    public static int MaxTowerNum1 => BaseConfig.Int(NewNameConfig);

    public static int MinTowerNum => Rows<TowerTableData>.All[0].towerID;

    public static int MaxTowerNum2 => Rows<TowerTableData>.All[^1].towerID;

    /// <summary>The layers above one, from the nearest.</summary>
    public static IEnumerable<TowerTableData> Above(int towerID) => Rows<TowerTableData>.All.Where(layer => layer.towerID > towerID);
}
