using System.Buffers.Binary;

namespace Engine.Audio;

/// <summary>
/// The packed form of stereo sound, a fifth the size of 16-bit samples and cheap enough to unpack while it plays: the number of frames,
/// their rate, then for every 20 frames one slice of 64 bits for each ear. A slice is a step size and 20 corrections of a
/// <see cref="Predictor"/>.
/// </summary>
public static class SoundCodec
{
    /// <summary>At which sound is mixed; one may be stored at a lower rate.</summary>
    public const int Rate = 44100;

    internal const int HeaderBytes = 2 * sizeof(int);
    internal const int SliceFrames = 20;

    private const int StepBits = 4;
    private const int CodeBits = 3;
    private const int Steps = 1 << StepBits;
    private const int Codes = 1 << CodeBits;

    private static readonly float[] StepSizes = [.. Enumerable.Range(0, Steps).Select(step => MathF.Pow(step + 1, 2.75f))];
    private static readonly float[] Levels = [0.75f, -0.75f, 2.5f, -2.5f, 4.5f, -4.5f, 7, -7];
    private static readonly int[] Corrections = [.. StepSizes.SelectMany(size => Levels.Select(level => (int)MathF.Round(size * level)))];

    public static int FramesOf(ReadOnlySpan<byte> packed) => BinaryPrimitives.ReadInt32LittleEndian(packed);

    public static int RateOf(ReadOnlySpan<byte> packed) => BinaryPrimitives.ReadInt32LittleEndian(packed[sizeof(int)..]);

    public static bool IsWhole(byte[] packed) => packed.Length > HeaderBytes && packed.Length == SizeOf(FramesOf(packed));

    /// <summary>Packs interleaved samples between -1 and 1.</summary>
    public static byte[] Pack(ReadOnlySpan<float> samples, int rate = Rate)
    {
        var frames = samples.Length / 2;
        var packed = new byte[SizeOf(frames)];
        BinaryPrimitives.WriteInt32LittleEndian(packed, frames);
        BinaryPrimitives.WriteInt32LittleEndian(packed.AsSpan(sizeof(int)), rate);
        Span<Predictor> ears = [new(), new()];
        Span<int> steps = [0, 0];
        Span<int> slice = stackalloc int[SliceFrames];
        for (int at = HeaderBytes, index = 0; at < packed.Length; at += sizeof(ulong), index++)
        {
            var ear = index % 2;
            for (int i = 0, source = index / 2 * SliceFrames * 2 + ear; i < SliceFrames; i++, source += 2)
            {
                slice[i] = source < samples.Length ? (int)MathF.Round(Math.Clamp(samples[source], -1, 1) * short.MaxValue) : 0;
            }

            BinaryPrimitives.WriteUInt64LittleEndian(packed.AsSpan(at), PackSlice(slice, ref ears[ear], ref steps[ear]));
        }

        return packed;
    }

    internal static void UnpackSlice(ReadOnlySpan<byte> packed, ref Predictor predictor, Span<float> samples)
    {
        var bits = BinaryPrimitives.ReadUInt64LittleEndian(packed);
        var step = (int)(bits % Steps);
        bits >>= StepBits;
        for (var i = 0; i < SliceFrames; i++, bits >>= CodeBits)
        {
            samples[i] = predictor.Advance(predictor.Guess, Corrections[step * Codes + (int)(bits % Codes)]) / (float)short.MaxValue;
        }
    }

    private static long SizeOf(long frames) => HeaderBytes + (frames + SliceFrames - 1) / SliceFrames * 2 * sizeof(ulong);

    // Starting from the last slice's step size finds a good one first, which cuts the trials of the others short.
    private static ulong PackSlice(ReadOnlySpan<int> slice, ref Predictor predictor, ref int lastStep)
    {
        var (bestError, bestBits, best) = (long.MaxValue, 0UL, predictor);
        for (int offset = 0, first = lastStep; offset < Steps; offset++)
        {
            var step = (first + offset) % Steps;
            var (error, bits, trial) = (0L, (ulong)step, predictor);
            for (var i = 0; i < SliceFrames && error < bestError; i++)
            {
                var guess = trial.Guess;
                var code = NearestCode((slice[i] - guess) / StepSizes[step]);
                long miss = slice[i] - trial.Advance(guess, Corrections[step * Codes + code]);
                error += miss * miss;
                bits |= (ulong)code << (StepBits + i * CodeBits);
            }

            if (error < bestError)
            {
                (bestError, bestBits, best, lastStep) = (error, bits, trial, step);
            }
        }

        predictor = best;
        return bestBits;
    }

    private static int NearestCode(float steps) => Math.Min((int)(Math.Abs(steps) / 2 + 0.2f), 3) * 2 + (steps < 0 ? 1 : 0);
}
