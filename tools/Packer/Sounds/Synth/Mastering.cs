/*
 * Finishes a rendered mix in a fixed order: AddSpace mixes in room and echo and filters the sum,
 * Drive saturates it, SetLoudness brings it to the set level, and FadeOut trims and fades what
 * does not loop. Loudness has to be measured after the drive, which changes the level. The buffers
 * hold left and right apart, while the finished mix is interleaved, so frame i lies at i * 2 and i
 * * 2 + 1.
 */
namespace Packer.Sounds;

/// <summary>What every sound goes through last: room and echo, tone, drive, its loudness, and an end without a click.</summary>
internal sealed class Mastering(IReadOnlyDictionary<string, double[]> settings, bool isMusic)
{
    private const float Ceiling = 0.6f;
    private const float Silence = 2e-4f;
    private const int ShortestFrames = 400;
    private const int FadeFrames = 300;

    // The end of a loop runs through the effects before its start, so that its tail rings on.
    private const int MostFramesAhead = 4 * Stereo.Rate;

    /// <param name="send">What reaches the room and the echo, as long as the dry sound.</param>
    /// <param name="trim">Decibels more than the sound's usual loudness.</param>
    public float[] Finish(Stereo dry, Stereo send, bool loops, double trim)
    {
        var mix = AddSpace(dry, send, loops);
        Drive(mix);
        SetLoudness(mix, trim);
        return loops ? mix : FadeOut(mix);
    }

    /// <summary>Loudness, near enough to LUFS: of the whole piece, or of the loudest tenth of a second.</summary>
    private static double Loudness(float[] mix, bool whole)
    {
        const int half = Stereo.Rate / 20;
        // The two extra bins take the unfinished last stretch and make sure that even a very short
        // sound has a pair to compare.
        var power = new double[mix.Length / 2 / half + 2];
        for (var channel = 0; channel < 2; channel++)
        {
            // Together these weigh the sound roughly as the ear does: the treble is lifted by a
            // factor of up to 1.585, about 4 dB, and the deepest bass is cut. New filters per
            // channel keep the two sides apart.
            Filter treble = new Filter('h').Set(1500), low = new Filter('h').Set(50);
            for (var i = channel; i < mix.Length; i += 2)
            {
                var x = low.Next(mix[i] + 0.585f * treble.Next(mix[i]));
                power[i / 2 / half] += x * x;
            }
        }

        // Neighbouring bins of a twentieth of a second are added in pairs, so the windows of a
        // tenth overlap by half and a hit on a border still counts in full.
        var loud = whole ? power.Sum() / (mix.Length / 2) : power.Zip(power.Skip(1), (a, b) => a + b).Max() / (2 * half);
        // The tiny addend keeps the logarithm finite; silence comes out near -120.
        return 10 * Math.Log10(loud + 1e-12) - 0.2;
    }

    private static float[] FadeOut(float[] mix)
    {
        var end = mix.Length / 2;
        // Trimming stops at 400 frames, which leaves room for the fade of 300.
        while (end > ShortestFrames && Math.Abs(mix[end * 2 - 1]) + Math.Abs(mix[end * 2 - 2]) < Silence)
        {
            end--;
        }

        for (var i = 0; i < FadeFrames * 2; i++)
        {
            // Halving i as a whole number gives both channels of a frame the same factor, from 0
            // on the last frame upwards.
            mix[end * 2 - 1 - i] *= i / 2 / (float)FadeFrames;
        }

        return mix[..(end * 2)];
    }

    private float[] AddSpace(Stereo dry, Stereo send, bool loops)
    {
        double[] roomSet = settings["room"], echoSet = settings["echo"];
        float roomMix = (float)roomSet[0] * 0.35f, echoMix = (float)echoSet[0];
        var room = roomMix > 0 ? new Room(roomSet[1], 0.6f, 683, 797, 941, 1109, 1279, 1451, 1619, 1861) : null;
        var delay = (int)(echoSet[2] * Stereo.Rate);
        var echo = echoMix > 0 ? new Room(echoSet[1], 0.4f, delay, delay) : null;
        if (!loops)
        {
            // The tail needs space to ring out. Recipe passes one buffer as both dry and send
            // here, so growing dry grows send as well.
            dry.Need(dry.Length + (int)(Stereo.Rate * (roomSet[1] + echoSet[1])));
        }

        var top = settings["top"][0];
        // The two filters of a pair serve left and right; they are not in series.
        Filter[] treble = [new Filter('l').Set(top), new Filter('l').Set(top)], bass = [new Filter('h').Set(35), new Filter('h').Set(35)];
        var length = dry.Length;
        var mix = new float[length * 2];
        // Negative frames stand for the end of the loop: in a loop of 10 s the run-up covers
        // seconds 6 to 10. It fills the effects and filters, and its output is dropped.
        for (var i = loops ? -Math.Min(length, MostFramesAhead) : 0; i < length; i++)
        {
            var k = i < 0 ? i + length : i;
            float left = dry.L[k], right = dry.R[k], sentLeft = send.L[k], sentRight = send.R[k];
            // Without an echo the result is null, which the pattern does not match. Echo and room
            // both take the send, so neither feeds the other.
            if (echo?.Next(sentLeft, sentRight) is var (echoLeft, echoRight))
            {
                (left, right) = (left + echoLeft * echoMix, right + echoRight * echoMix);
            }

            if (room?.Next(sentLeft, sentRight) is var (roomLeft, roomRight))
            {
                (left, right) = (left + roomLeft * roomMix, right + roomRight * roomMix);
            }

            (left, right) = (bass[0].Next(treble[0].Next(left)), bass[1].Next(treble[1].Next(right)));
            if (i >= 0)
            {
                (mix[i * 2], mix[i * 2 + 1]) = (left, right);
            }
        }

        return mix;
    }

    private void Drive(float[] mix)
    {
        var drive = settings["drive"][0];
        if (drive <= 0)
        {
            return;
        }

        // Scaling by the peak makes the amount of saturation independent of the level before:
        // drive=6 puts the peak near 2, which tanh bends to 0.96. The lower bound avoids dividing
        // by zero on silence.
        var push = (float)Options.Gain(drive) / Math.Max(1e-9f, mix.Max(Math.Abs));
        for (var i = 0; i < mix.Length; i++)
        {
            mix[i] = MathF.Tanh(mix[i] * push);
        }
    }

    // Accidents meet a soft ceiling.
    private void SetLoudness(float[] mix, double trim)
    {
        var gain = (float)Options.Gain(settings["loud"][0] + trim - Loudness(mix, isMusic));
        for (var i = 0; i < mix.Length; i++)
        {
            float x = mix[i] * gain, over = Math.Abs(x) - Ceiling;
            // Up to 0.6 samples pass unchanged, and beyond it they bend towards 0.9: 0.9 becomes
            // 0.6 + 0.3 * tanh(1), about 0.83.
            mix[i] = over <= 0 ? x : MathF.CopySign(Ceiling + 0.3f * MathF.Tanh(over / 0.3f), x);
        }
    }
}
