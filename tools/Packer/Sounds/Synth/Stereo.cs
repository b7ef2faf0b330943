/*
 * Mixes notes into two channel arrays that share one used length. Add places a note, scales it for
 * each side, and either grows the buffer through Need or wraps the note around the ring. The
 * arrays may be longer than Length, which alone marks where the content ends.
 */
namespace Packer.Sounds;

/// <summary>A stereo buffer. It grows with its content, or, as a ring, takes what hangs over its end back to its start.</summary>
internal sealed class Stereo(int length = 0, bool ring = false)
{
    public const int Rate = SoundCodec.Rate;

    public float[] L = new float[length];
    public float[] R = new float[length];

    public int Length { get; private set; } = length;

    /// <summary>
    /// Allocates a quarter more than asked, so that a run of slightly later notes does not copy the
    /// arrays each time.
    /// </summary>
    public void Need(int length)
    {
        if (length > L.Length)
        {
            Array.Resize(ref L, length * 5 / 4);
        }

        if (length > R.Length)
        {
            Array.Resize(ref R, length * 5 / 4);
        }

        Length = Math.Max(Length, length);
    }

    public void Add(Stereo note, int at, double gain, double pan, float[]? duck = null)
    {
        if (ring)
        {
            // The second modulo brings negative starts into range: -10 in a ring of 100 becomes
            // 90.
            at = (at % Length + Length) % Length;
        }
        else
        {
            Need((at = Math.Max(0, at)) + note.Length);
        }

        // Each pass copies up to the end of the buffer and then goes on at 0, so a note longer
        // than the ring laps over itself.
        for (var from = 0; from < note.Length; at = 0)
        {
            var count = Math.Min(note.Length - from, Length - at);
            // Pan only lowers the far side: 0.5 gives left 0.5 and right 1, and the centre keeps
            // both at full gain.
            Add(note.L.AsSpan(from, count), L.AsSpan(at, count), (float)(gain * Math.Min(1, 1 - pan)), duck, at);
            Add(note.R.AsSpan(from, count), R.AsSpan(at, count), (float)(gain * Math.Min(1, 1 + pan)), duck, at);
            from += count;
        }
    }

    private static void Add(Span<float> from, Span<float> to, float gain, float[]? duck, int at)
    {
        if (duck == null)
        {
            for (var i = 0; i < from.Length; i++)
            {
                to[i] += from[i] * gain;
            }
        }
        else
        {
            for (var i = 0; i < from.Length; i++)
            {
                // The shift comes after the sum, so one duck value covers 64 samples of the
                // buffer: position 128 reads entry 2.
                to[i] += from[i] * gain * duck[at + i >> 6];
            }
        }
    }
}
