namespace Game.Events.Sheep;

/// <summary>Where the cells of the running level are on screen.</summary>
public interface ISheepMap
{
    Vector2 CellToWorldInterpolated(CardAsset card);
}
