namespace Game.Modes.Urban;

/// <summary>A cell of a chapter's map: its pictures, and the item that starts on it unless <paramref name="acticleId"/> is 0.</summary>
public sealed record ChessLevelCellConfig(HexCell coord, bool walkable, string Ground, string Scenery, int acticleId, int configId)
{
    public string[] parameters { get; init; } = [];
}
