namespace Game.Modes.Towers;

/// <summary>The endless tower's ladder of layers, and the constellations that its weak spots ask for.</summary>
public static class TowerTableDatas
{
    private const int FreeWeightsConfig = 407;
    private const int NewNameConfig = 440;
    private const int FirstConstellation = 1001;
    private const int Constellations = 4;

    public static int MinTowerNum => Rows<TowerTableData>.All[0].towerID;

    /// <summary>Above this layer the tower has another name and colour.</summary>
    public static int MaxTowerNum1 => BaseConfig.Int(NewNameConfig);

    public static int MaxTowerNum2 => Rows<TowerTableData>.All[^1].towerID;

    /// <summary>Each constellation with its weight in a free roll.</summary>
    public static List<(string ID, int FreeWeight)> constellationAdd =>
        [.. Enumerable.Range(0, Constellations).Select(i => ($"{FirstConstellation + i}", BaseConfig.Int(FreeWeightsConfig, i + 1)))];

    public static TowerTableData? GetTableData(int towerID) => Rows<TowerTableData>.Find(towerID);

    /// <summary>-1 above the top, and for what is no layer.</summary>
    public static int GetNextTowerID(int towerID) => GetNextXTowerIDs(towerID, 1) is [var next] ? next : -1;

    /// <summary>The layers above one, from the nearest; a count of 0 gives all.</summary>
    public static List<int> GetNextXTowerIDs(int towerID, int count)
    {
        var above = Rows<TowerTableData>.All.Select(layer => layer.towerID).SkipWhile(id => id != towerID).Skip(1);
        return [.. count > 0 ? above.Take(count) : above];
    }
}
