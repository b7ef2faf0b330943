/*
 * Filters one channel sample by sample with a two-state filter. Set must run before the first
 * Next, and may run again between samples because it leaves the state alone.
 */
namespace Packer.Sounds;

/// <summary>Low ('l'), high ('h') or band ('b') pass, 12 dB per octave.</summary>
internal sealed class Filter(char kind)
{
    private float _k, _a1, _a2, _a3, _s1, _s2;

    public Filter Set(double hz, double q = 0.7)
    {
        // The clamp keeps the tangent below its pole at half the sample rate.
        double g = Math.Tan(Math.PI * Math.Clamp(hz, 20, 18000) / Stereo.Rate), k = 1 / q, a = 1 / (1 + g * (g + k));
        (_k, _a1, _a2, _a3) = ((float)k, (float)a, (float)(g * a), (float)(g * g * a));
        return this;
    }

    public float Next(float x)
    {
        float v = x - _s2, band = _a1 * _s1 + _a2 * v, low = _s2 + _a2 * _s1 + _a3 * v;
        _s1 = 2 * band - _s1;
        _s2 = 2 * low - _s2;
        return kind == 'l' ? low : kind == 'b' ? band * _k : x - _k * band - low;
    }
}
