/*
 * Renders a blow as a sum of fading sines, each kept as a point that is turned and shrunk a little
 * for every sample. The constructor sets the points to their starting strengths, and Fill moves
 * them on from block to block. One instance therefore plays one blow, and its blocks must be
 * filled in order.
 */
namespace Packer.Sounds;

/// <summary>Mallets, bells, blocks and drums: a few partials that ring after a blow.</summary>
internal sealed class StruckSource : Source
{
    /// <summary>Ratio, loudness and ringing time of each partial.</summary>
    private static readonly Dictionary<string, double[]> Bodies = new()
    {
        ["wood"] = [1, 1, 1, 3.98, 0.35, 0.35, 9.6, 0.12, 0.15],
        ["block"] = [1, 1, 1, 1.52, 0.6, 0.7, 2.64, 0.4, 0.5, 4.3, 0.2, 0.3],
        ["steel"] = [1, 1, 1, 2.76, 0.4, 0.6, 5.4, 0.16, 0.3],
        ["tine"] = [1, 1, 1, 2.01, 0.12, 0.6, 6.27, 0.16, 0.18],
        ["bell"] = [1, 1, 1, 2, 0.35, 0.8, 3.01, 0.45, 0.55, 4.17, 0.2, 0.35, 5.43, 0.12, 0.2],
        ["glass"] = [1, 1, 1, 2.32, 0.5, 0.6, 4.25, 0.25, 0.35],
        ["tin"] = [1, 0.8, 1, 1.47, 1, 0.8, 2.09, 0.8, 0.9, 2.56, 0.6, 0.6, 3.43, 0.5, 0.5, 4.82, 0.3, 0.4],
        ["skin"] = [1, 1, 1, 1.594, 0.6, 0.6, 2.136, 0.4, 0.5, 2.296, 0.25, 0.4, 2.917, 0.2, 0.3]
    };
    private readonly double[] _body;
    /// <summary>
    /// The point of each partial, and the cosine and sine of its turn per sample, already
    /// multiplied by the decay.
    /// </summary>
    private readonly float[] _x, _y, _turn, _side;
    private readonly double _ring;
    private double _hz;

    public StruckSource(string body, double ring, double hard)
    {
        (_body, _ring) = (Bodies[body], ring);
        // Hardness scales every partial but the first. Dividing by the sum then keeps the total at
        // 1: steel at 0.5 starts as 1, 0.2, 0.08 and ends near 0.78, 0.16, 0.06.
        _x = [.. Enumerable.Range(0, _body.Length / 3).Select(m => (float)(_body[m * 3 + 1] * (m == 0 ? 1 : hard)))];
        (_y, _turn, _side) = (new float[_x.Length], new float[_x.Length], new float[_x.Length]);
        var sum = _x.Sum();
        for (var m = 0; m < _x.Length; m++)
        {
            _x[m] /= sum;
        }
    }

    public override void Fill(Span<float> to, double hz, double time)
    {
        to.Clear();
        for (var m = 0; m < _x.Length; m++)
        {
            double own = hz * _body[m * 3], angle = 2 * Math.PI * own / Stereo.Rate;
            // Partials this high are left out and their points stand still until the pitch falls.
            if (own > 15000)
            {
                continue;
            }

            if (hz != _hz)
            {
                // The level falls 60 dB in the ring time multiplied by the partial's own share of
                // it.
                var keep = Math.Pow(10, -3 / (_ring * _body[m * 3 + 2] * Stereo.Rate));
                (_turn[m], _side[m]) = ((float)(Math.Cos(angle) * keep), (float)(Math.Sin(angle) * keep));
            }

            float x = _x[m], y = _y[m], c = _turn[m], s = _side[m];
            for (var i = 0; i < to.Length; i++)
            {
                // The output is y, which starts at 0, so the blow begins without a click.
                to[i] += y;
                (x, y) = (c * x - s * y, s * x + c * y);
            }

            (_x[m], _y[m]) = (x, y);
        }

        // Stored only after the loop, because every partial must still see that the pitch has
        // changed.
        _hz = hz;
    }
}
