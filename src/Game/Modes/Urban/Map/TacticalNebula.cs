/*
 * Keeps its own set of the covered cells, unpacked from their saved keys, and posts a message for
 * each cell it uncovers.
 */
namespace Game.Modes.Urban;

/// <summary>The cloud over the cells that nobody has seen yet.</summary>
public sealed class TacticalNebula(IEnumerable<int> keys)
{
    private readonly HashSet<HexCell> _covered = [.. keys.Select(CityWarUtils.ConvertIntToVector2Int)];

    public bool IsNebulaCovered(HexCell cell) => _covered.Contains(cell);

    public void ExpoloreRegion(HexCell center, int sightScope)
    {
        foreach (var cell in HexGridUtility.EnumAllCoordsWithinDistance(center, sightScope))
        {
            DisperseUnit(cell);
        }

        // The rings leave out the centre. With a scope of 0 it comes twice, but the second removal
        // finds nothing and posts nothing.
        DisperseUnit(center);
    }

    private void DisperseUnit(HexCell cell)
    {
        if (_covered.Remove(cell))
        {
            MSG_CITYWAR_NEBELA_UPDATE.Post(cell, GameConstants.CITYWAR_NEBULA_UPDATE_DISPERSE);
        }
    }
}
