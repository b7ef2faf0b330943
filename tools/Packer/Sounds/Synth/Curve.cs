/*
 * Parses points of value and time once, then interpolates between the two around the time asked
 * for.
 */
namespace Packer.Sounds;

/// <summary>A moving value: "800>200@0.1" starts at 800 and reaches 200 after 0.1 s.</summary>
internal sealed class Curve(string text)
{
    /// <summary>
    /// The appended 0 is the time of a point without '@'.
    /// </summary>
    private readonly double[][] _points = [.. text.Split('>').Select(p => p.Split('@').Select(Options.Number).Append(0).ToArray())];

    public double At(double time, bool ratio = false)
    {
        var i = 1;
        while (i < _points.Length && _points[i][1] < time)
        {
            i++;
        }

        if (i >= _points.Length)
        {
            return _points[^1][0];
        }

        double a = _points[i - 1][0], b = _points[i][0], part = (time - _points[i - 1][1]) / (_points[i][1] - _points[i - 1][1]);
        return ratio ? a * Math.Pow(b / a, part) : a + (b - a) * part;
    }
}
