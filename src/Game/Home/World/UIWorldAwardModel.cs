namespace Game.Home;

/// <summary>The land whose prize is previewed.</summary>
public sealed class UIWorldAwardModel(WorldMapTableData land) : UIModel
{
    public WorldMapTableData worldMapTableData { get; } = land;
}
