namespace Packer.Sounds;

/// <summary>
/// Music has no treble to speak of, so it is stored at a lower rate. What playing it between two samples takes from the treble is
/// added here beforehand.
/// </summary>
internal static class MusicRate
{
    public const int Rate = 32000;

    private const int Reach = 24;
    private const int Steps = 256;
    private const double Top = 15000;
    private const double Edge = 900;

    // How much a sample counts by its distance: the right half of a filter that ends at the top.
    private static readonly float[] Weights = [.. Enumerable.Range(0, Reach * Steps + 2).Select(step => WeightAt((double)step / Steps))];

    /// <summary>The samples of a loop at the lower rate; its seam stays as smooth as it was.</summary>
    public static float[] Lower(float[] loop)
    {
        var frames = loop.Length / 2;
        var lowered = new float[(int)Math.Round((double)frames * Rate / Stereo.Rate) * 2];
        var stride = 2.0 * frames / lowered.Length;
        for (var target = 0; target < lowered.Length; target += 2)
        {
            var at = target / 2 * stride;
            var (left, right) = (0f, 0f);
            for (int source = (int)at - Reach + 1, last = source + 2 * Reach; source < last; source++)
            {
                var distance = (float)Math.Abs(at - source) * Steps;
                var step = (int)distance;
                var weight = Weights[step] + (distance - step) * (Weights[step + 1] - Weights[step]);
                var frame = (source + frames) % frames * 2;
                left += weight * loop[frame];
                right += weight * loop[frame + 1];
            }

            (lowered[target], lowered[target + 1]) = (left, right);
        }

        return lowered;
    }

    private static double GainAt(double hertz)
    {
        var angle = Math.PI * hertz / Rate;
        var takenByPlaying = Math.Pow(Math.Sin(angle) / angle, 2);
        return Math.Clamp((Top + Edge - hertz) / (2 * Edge), 0, 1) / takenByPlaying;
    }

    private static float WeightAt(double distance)
    {
        const double Band = 80;
        var sum = 0.0;
        for (var hertz = Band / 2; hertz < Top + Edge; hertz += Band)
        {
            sum += GainAt(hertz) * Math.Cos(2 * Math.PI * hertz / Stereo.Rate * distance);
        }

        var window = Math.Cos(Math.PI / 2 * Math.Min(1, distance / Reach));
        return (float)(sum * window * window * 2 * Band / Stereo.Rate);
    }
}
