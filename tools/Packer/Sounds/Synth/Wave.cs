/*
 * Turns the name of a shape or a list of strengths into ready tables of one cycle. Get builds each
 * shape once and shares it, and For picks the table whose harmonics suit a pitch. Callers must not
 * write to the tables, as all players of a shape read the same arrays.
 */
using System.Collections.Concurrent;

namespace Packer.Sounds;

/// <summary>One cycle of a wave, built from harmonics. A table for each octave keeps all of them below 16 kHz.</summary>
internal sealed class Wave
{
    /// <summary>
    /// Must stay a power of two, because positions are wrapped with Size - 1 as a mask.
    /// </summary>
    public const int Size = 2048;

    /// <summary>
    /// One entry more than a cycle, so that interpolation can read the neighbour of the last step.
    /// </summary>
    public static readonly float[] Sine = [.. Enumerable.Range(0, Size + 1).Select(i => (float)Math.Sin(2 * Math.PI * i / Size))];

    private const int Harmonics = 512;
    private const int Octaves = 10;
    private const double HighestHz = 16000;

    private static readonly ConcurrentDictionary<string, Wave> Known = new();

    private readonly float[][] _tables;

    private Wave(string shape)
    {
        var strengths = StrengthsOf(shape);
        // Each table has half the harmonics of the one before: 512, 256, and so on down to 1.
        _tables = [.. Enumerable.Range(0, Octaves).Select(octave => AddUp(strengths.AsSpan(0, Harmonics >> octave)))];
        // All tables are divided by the peak of the fullest one, so the shared harmonics stay
        // equally loud when the octave changes.
        var peak = _tables[0].Max(Math.Abs);
        foreach (var table in _tables)
        {
            for (var i = 0; i < table.Length; i++)
            {
                table[i] /= peak;
            }
        }
    }

    public static Wave Get(string shape) => Known.GetOrAdd(shape, static it => new Wave(it));

    /// <summary>
    /// At 440 Hz, 64 harmonics would reach 28160 Hz but 32 reach 14080, so octave 4 is chosen. The
    /// last table serves everything higher.
    /// </summary>
    public float[] For(double hz)
    {
        var octave = 0;
        while (octave < Octaves - 1 && (Harmonics >> octave) * hz > HighestHz)
        {
            octave++;
        }

        return _tables[octave];
    }

    /// <summary>How loud each harmonic is: by the name of a shape, or as a list such as "1,0.3,0.1".</summary>
    private static float[] StrengthsOf(string shape)
    {
        var strengths = new float[Harmonics];
        if (shape.Contains(','))
        {
            // A short list leaves the remaining harmonics silent; one with more than 512 entries
            // makes CopyTo throw.
            shape.Split(',').Select(text => (float)Options.Number(text)).ToArray().CopyTo(strengths, 0);
            return strengths;
        }

        for (var i = 0; i < Harmonics; i++)
        {
            strengths[i] = (float)StrengthOf(shape, i + 1);
        }

        return strengths;
    }

    /// <summary>
    /// Harmonics count from 1. A negative strength turns the phase around: "tri" gives 1, 0, -1/9,
    /// 0, 1/25.
    /// </summary>
    private static double StrengthOf(string shape, int harmonic) => shape switch
    {
        "sine" => harmonic == 1 ? 1 : 0,
        "tri" => harmonic % 2 == 0 ? 0 : (harmonic % 4 == 1 ? 1.0 : -1.0) / (harmonic * harmonic),
        "saw" => 1.0 / harmonic,
        "square" => harmonic % 2 / (double)harmonic,
        "pulse" => Math.Sin(Math.PI * harmonic * 0.22) / harmonic,
        "brass" => (Math.Sqrt(harmonic) * Math.Exp(-harmonic / 3.2)) + (0.03 / harmonic),
        "reed" => (harmonic % 2 == 1 ? 1 : 0.4) / Math.Pow(harmonic, 1.15),
        "hollow" => (harmonic % 2 == 1 ? 1 : 0.05) / Math.Pow(harmonic, 1.5),
        _ => throw new FormatException($"unknown wave {shape}"),
    };

    private static float[] AddUp(ReadOnlySpan<float> strengths)
    {
        var table = new float[Size + 1];
        for (var harmonic = 1; harmonic <= strengths.Length; harmonic++)
        {
            var strength = strengths[harmonic - 1];
            for (var i = 0; strength != 0 && i < Size; i++)
            {
                // Stepping through the sine harmonic times as fast, wrapped by the mask, gives
                // that harmonic without computing new sines.
                table[i] += strength * Sine[(harmonic * i) & (Size - 1)];
            }
        }

        table[Size] = table[0];
        return table;
    }
}
