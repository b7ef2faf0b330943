/*
 * Makes one random value per sample and, when soft, blends in two running averages that live on
 * between blocks; pitch and time are ignored.
 */
namespace Packer.Sounds;

/// <summary>Noise, or, as dust, single grains that make a filter ring.</summary>
internal sealed class NoiseSource(bool soft, double dust, SeededRandom random) : Source
{
    private float _a, _b;

    public override void Fill(Span<float> to, double hz, double time)
    {
        for (var i = 0; i < to.Length; i++)
        {
            // The higher the dust, the more samples become grains; the others are 0.
            var x = dust > 0 && random.Next() * Stereo.Rate > dust ? 0 : (float)random.Signed() * (dust > 0 ? 4 : 1);
            (_a, _b) = (0.99f * _a + 0.1f * x, 0.85f * _b + 0.3f * x);
            to[i] = soft ? (_a + _b + x * 0.2f) * 0.6f : x;
        }
    }
}
