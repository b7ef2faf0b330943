/*
 * Reads a wave table at a moving position, which a second sine shifts when an index is given. Both
 * phases last from one Fill to the next, so blocks join smoothly.
 */
namespace Packer.Sounds;

/// <summary>A wave, or, with an index, a sine bent by another sine.</summary>
internal sealed class ToneSource(Wave wave, double phase, double ratio, Curve? index, double force) : Source
{
    private double _phase = phase * Wave.Size, _other;

    public override void Fill(Span<float> to, double hz, double time)
    {
        var table = wave.For(hz);
        double step = Math.Min(hz, 20000) * Wave.Size / Stereo.Rate, depth = (index?.At(time) ?? 0) * force * Wave.Size / 6.283;
        for (var i = 0; i < to.Length; i++)
        {
            // The added cycles keep the position positive, since the cast rounds towards zero.
            var at = index == null ? _phase : _phase + depth * Wave.Sine[(int)_other] + Wave.Size * 16;
            int whole = (int)at, k = whole & Wave.Size - 1;
            to[i] = table[k] + (table[k + 1] - table[k]) * (float)(at - whole);
            // One subtraction is enough: at 20000 Hz a step is about 929 of 2048.
            if ((_phase += step) >= Wave.Size)
            {
                _phase -= Wave.Size;
            }

            if (index != null)
            {
                _other = (_other + step * ratio) % Wave.Size;
            }
        }
    }
}
