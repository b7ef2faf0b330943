using System.Collections.Concurrent;

namespace Packer.Sounds;

/// <summary>One cycle of a wave, built from harmonics. A table for each octave keeps all of them below 16 kHz.</summary>
internal sealed class Wave
{
    public const int Size = 2048;
    public static readonly float[] Sine = [.. Enumerable.Range(0, Size + 1).Select(i => (float)Math.Sin(2 * Math.PI * i / Size))];
    private static readonly ConcurrentDictionary<string, Wave> Known = new();
    private readonly float[][] _tables = new float[10][];

    public static Wave Get(string shape) => Known.GetOrAdd(shape, s => new Wave(s));

    private Wave(string shape)
    {
        double[] own = shape.Contains(',') ? [.. shape.Split(',').Select(Options.Number)] : [];
        double Harmonic(int n) => shape switch
        {
            _ when own.Length > 0 => n <= own.Length ? own[n - 1] : 0,
            "sine" => n == 1 ? 1 : 0,
            "tri" => n % 2 == 0 ? 0 : (n % 4 == 1 ? 1.0 : -1.0) / (n * n),
            "saw" => 1.0 / n,
            "square" => n % 2 / (double)n,
            "pulse" => Math.Sin(Math.PI * n * 0.22) / n,
            "brass" => Math.Sqrt(n) * Math.Exp(-n / 3.2) + 0.03 / n,
            "reed" => (n % 2 == 1 ? 1 : 0.4) / Math.Pow(n, 1.15),
            "hollow" => (n % 2 == 1 ? 1 : 0.05) / Math.Pow(n, 1.5),
            _ => throw new FormatException($"unknown wave {shape}")
        };
        for (var level = 0; level < _tables.Length; level++)
        {
            var table = _tables[level] = new float[Size + 1];
            for (var n = 1; n <= 512 >> level; n++)
            {
                if ((float)Harmonic(n) is not 0 and var amount)
                {
                    for (var i = 0; i < Size; i++)
                    {
                        table[i] += amount * Sine[n * i & Size - 1];
                    }
                }
            }

            table[Size] = table[0];
        }

        var peak = _tables[0].Max(Math.Abs);
        foreach (var table in _tables)
        {
            for (var i = 0; i <= Size; i++)
            {
                table[i] /= peak;
            }
        }
    }

    public float[] For(double hz)
    {
        var level = 0;
        while (level < 9 && (512 >> level) * hz > 16000)
        {
            level++;
        }

        return _tables[level];
    }
}
