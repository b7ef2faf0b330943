/*
 * Searches from the start, always expanding the open cell with the lowest estimated total, until
 * it reaches the destination or runs out of cells. The caller's delegate decides what can be
 * walked on. The collections are fields cleared at each call, so one finder serves one search at a
 * time.
 */
namespace Game.Modes.Urban;

/// <summary>Finds shortest ways over hexagonal cells.</summary>
public sealed class AStarPathFinder(AStarPathFinder.IsCellWalkable isWalkable)
{
    /// <summary>
    /// Limits the expanded cells: the search gives up with an error at the 1001st.
    /// </summary>
    private const int MaxTryCount = 1000;

    private readonly List<HexCell> _open = [];
    private readonly HashSet<HexCell> _closed = [];
    private readonly Dictionary<HexCell, (int Steps, HexCell Parent)> _best = [];

    public delegate bool IsCellWalkable(HexCell cell, HexCell startCell, HexCell destCell);

    /// <summary>Fills the result with the cells to walk through, without the start and with the destination.</summary>
    public bool FindPath(HexCell from, HexCell to, List<HexCell> result)
    {
        result.Clear();
        _open.Clear();
        _closed.Clear();
        _best.Clear();
        if (!isWalkable(from, from, to) || !isWalkable(to, from, to))
        {
            return false;
        }

        _open.Add(from);
        _best[from] = (0, from);
        while (_open.Count > 0)
        {
            // A cell 3 steps away with 4 to go counts 7, and comes before one with 5 steps and 3
            // to go.
            var cell = _open.MinBy(open => _best[open].Steps + HexGridUtility.GetDistance(open, to));
            // If start and destination are the same, this holds at once and the result is empty.
            if (cell == to)
            {
                Retrace(from, to, result);
                return true;
            }

            Expand(cell, from, to);
            if (_closed.Count > MaxTryCount)
            {
                DebugLog.Error("AStarPathFinder FindPath Error: try count > max try count");
                return false;
            }
        }

        return false;
    }

    private void Expand(HexCell cell, HexCell from, HexCell to)
    {
        _open.Remove(cell);
        _closed.Add(cell);
        var steps = _best[cell].Steps + 1;
        foreach (var next in HexGridUtility.GetNeighbors(cell).Where(next => !_closed.Contains(next) && isWalkable(next, from, to)))
        {
            if (_best.TryAdd(next, (steps, cell)))
            {
                _open.Add(next);
            }
            else if (steps < _best[next].Steps)
            {
                // A shorter way replaces the steps and the parent; the cell is already open, so it
                // is not added again.
                _best[next] = (steps, cell);
            }
        }
    }

    private void Retrace(HexCell from, HexCell to, List<HexCell> result)
    {
        // Parents lead from the destination back to the start, which is left out, so the list has
        // to be reversed.
        for (var cell = to; cell != from; cell = _best[cell].Parent)
        {
            result.Add(cell);
        }

        result.Reverse();
    }
}
