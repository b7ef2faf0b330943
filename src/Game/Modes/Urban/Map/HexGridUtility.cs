/*
 * Does the arithmetic of the hexagonal grid by turning cells into cube coordinates, where a step
 * in a direction is a plain addition that does not depend on whether the row is odd. Results are
 * turned back into cells before they leave the class, and none are checked against a map.
 */
namespace Game.Modes.Urban;

using Cube = (int X, int Y, int Z);

/// <summary>Neighbours, distances and rings of hexagonal cells.</summary>
public static class HexGridUtility
{
    private const int RingStartDirection = 4;

    private static readonly Cube[] cubeDirections = [(1, -1, 0), (1, 0, -1), (0, 1, -1), (-1, 1, 0), (-1, 0, 1), (0, -1, 1)];

    public static int GetDistance(HexCell from, HexCell to)
    {
        var (a, b) = (oddr_to_cube(from), oddr_to_cube(to));
        // The three differences sum to 0, so one step changes two of them by 1 and the total is
        // twice the distance.
        return (Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y) + Math.Abs(a.Z - b.Z)) / 2;
    }

    /// <summary>All six, whether or not a map has them.</summary>
    public static IEnumerable<HexCell> GetNeighbors(HexCell cell) => cubeDirections.Select(direction => Step(cell, direction));

    /// <summary>Ring by ring, without the centre; a distance of 0 gives the centre alone.</summary>
    public static IEnumerable<HexCell> EnumAllCoordsWithinDistance(HexCell center, int distance)
    {
        if (distance == 0)
        {
            yield return center;
        }

        for (var ring = 1; ring <= distance; ring++)
        {
            var cell = Step(center, cubeDirections[RingStartDirection], ring);
            // Starting at the corner in direction 4, six sides of ring steps each lead round and
            // back to it. Ring 2 thus gives 12 cells.
            foreach (var direction in cubeDirections.SelectMany(side => Enumerable.Repeat(side, ring)))
            {
                yield return cell;
                cell = Step(cell, direction);
            }
        }
    }

    private static HexCell Step(HexCell cell, Cube direction, int times = 1)
    {
        var cube = oddr_to_cube(cell);
        return cube_to_oddr((cube.X + direction.X * times, cube.Y + direction.Y * times, cube.Z + direction.Z * times));
    }

    private static Cube oddr_to_cube(HexCell cell)
    {
        // Cell (2, 3) becomes (1, -4, 3). Taking off the parity first makes the division exact for
        // negative rows too.
        var x = cell.X - (cell.Y - (cell.Y & 1)) / 2;
        return (x, -x - cell.Y, cell.Y);
    }

    private static HexCell cube_to_oddr(Cube cube) => new(cube.X + (cube.Z - (cube.Z & 1)) / 2, cube.Z);
}
