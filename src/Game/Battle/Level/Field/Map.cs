namespace Game.Battle;

/// <summary>The running field as the service locator hands it to units.</summary>
public sealed class Map(Field field) : IMap
{
    private readonly Field _field = field;

    public int levelId => _field.levelId;

    public int areaCount => _field.areaCount;

    public Color FigureTint => _field.Land.FigureTint;

    public Building? GetBuilding(int tableId) => _field.GetBuilding(tableId);
}
