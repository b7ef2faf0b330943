namespace Game.Battle;

/// <summary>What units may know of the running level's field.</summary>
public interface IMap
{
    int levelId { get; }

    int areaCount { get; }

    /// <summary>The light of the land, multiplied onto every figure.</summary>
    Color FigureTint { get; }

    Building? GetBuilding(int tableId);
}
