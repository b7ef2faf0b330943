namespace Game.Modes.Towers;

/// <summary>A level of one constellation's tower, with the drops of winning and of sweeping it.</summary>
/// <param name="Title">A note for those who edit the table.</param>
/// <param name="NextLevelID">-1 on the last level.</param>
[Table("collection_challenge")]
public sealed record ConstellationTowerLevelTable(
    int ID, int Type, [Field("Remarks")] string Title, int NextLevelID, int LevelID, int Reward1, int Reward2,
    [Field("OpenTime")] int[] Days);
