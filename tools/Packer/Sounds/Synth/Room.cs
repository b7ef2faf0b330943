/*
 * Runs a feedback network of delay lines one stereo sample at a time. Next reads and damps every
 * line, then writes the input and the mixed feedback back, so it must be called once for each
 * sample, in order.
 */
namespace Packer.Sounds;

/// <summary>Damped delay lines that feed each other: eight short ones make a room, two long ones an echo that changes sides.</summary>
internal sealed class Room(double seconds, float dull, params int[] sizes)
{
    private readonly float[][] _lines = [.. sizes.Select(s => new float[s])];
    /// <summary>
    /// The loss of one pass brings a line down 60 dB in the given seconds whatever its size: 4410
    /// samples and 1 second give 10^-0.3, about 0.5.
    /// </summary>
    private readonly float[] _out = new float[sizes.Length],
        _loss = [.. sizes.Select(s => (float)Math.Pow(10, -3.0 * s / Stereo.Rate / seconds))];
    private readonly int[] _at = new int[sizes.Length];

    public (float, float) Next(float left, float right)
    {
        float sum = 0, l = 0, r = 0;
        for (var i = 0; i < sizes.Length; i++)
        {
            sum += _out[i] += (_lines[i][_at[i]] * _loss[i] - _out[i]) * dull;
        }

        for (var i = 0; i < sizes.Length; i++)
        {
            float sign = (i & 2) == 0 ? 1 : -1, x = _out[i];
            (l, r) = (i & 1) == 0 ? (l + x * sign, r) : (l, r + x * sign);
            // Subtracting 2/n of the sum mixes the lines without adding energy; it needs all
            // outputs, hence the two loops.
            _lines[i][_at[i]] = ((i & 1) == 0 ? left : right) * sign + x - sum * 2 / sizes.Length;
            if (++_at[i] == sizes[i])
            {
                _at[i] = 0;
            }
        }

        return (l, r);
    }
}
