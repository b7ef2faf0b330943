/*
 * Checks the sound mixer and codec without any device, by rendering frames and measuring them.
 * Play opens a library sound on the shared SpeakerOutput, and Peak renders a stretch of time and
 * returns the loudest sample. Playback moves on with each rendering, so the order of the calls is
 * part of each test.
 */
namespace Engine.Tests;

public sealed class SpeakerTests
{
    private readonly SpeakerOutput _speakers = new();

    [Fact]
    public void APackedSoundComesBackClean_AndALoopRepeatsExactly()
    {
        const int frames = 10_007;
        static Vector2 Chord(int i) => new(0.4f * MathF.Sin(i * 0.06f) + 0.1f * MathF.Sin(i * 0.31f), 0.2f * MathF.Sin(i * 0.013f));
        var original = Enumerable.Range(0, frames).Select(Chord).ToArray();
        var reader = new SoundReader();
        reader.Start(SoundCodec.Pack([.. original.SelectMany(frame => new[] { frame.X, frame.Y })]), loop: true);

        var heard = Enumerable.Range(0, 2 * frames).Select(_ => reader.Read()).ToArray();

        // The energy of the error divided by that of the sound. At -45 dB it is about 1/30000; the
        // lower bound rejects a perfect copy, whose logarithm would be minus infinity.
        var noise = original.Zip(heard, Vector2.DistanceSquared).Sum() / original.Sum(frame => frame.LengthSquared());
        Assert.InRange(10 * Math.Log10(noise), -120, -45);
        // The second round must equal the first bit for bit, so nothing may carry over at the
        // seam.
        Assert.Equal(heard[..frames], heard[frames..]);
    }

    [Theory]
    [InlineData(SoundCodec.Rate)]
    [InlineData(32000)]
    public void ASoundKeepsItsPitchAtWhateverRateItIsStored(int rate)
    {
        const int hertz = 300;
        // One second of stereo: i / 2 is a whole-number division, so each left and right pair gets
        // the same value.
        var wave = Enumerable.Range(0, rate * 2).Select(i => 0.5f * MathF.Sin(2 * MathF.PI * hertz * (i / 2) / rate)).ToArray();
        var channel = new SpeakerChannel(new Lock());
        channel.Open(Task.FromResult<byte[]?>(SoundCodec.Pack(wave, rate)), loop: false, speed: 1);
        channel.TryPlay(volume: 1, pan: 0);

        var heard = new Vector2[SoundCodec.Rate];
        channel.AddTo(heard);

        // Counts the upward crossings of zero in one second, which is the pitch in hertz. The
        // margin allows for crossings lost at the edges.
        Assert.InRange(heard.Zip(heard.Skip(1)).Count(pair => pair.First.X < 0 && pair.Second.X >= 0), hertz - 2, hertz + 1);
    }

    [Fact]
    public void ManyBlowsAtOnceStayUnderTheCeiling_AndOneQuietSoundIsLeftAlone()
    {
        Play("coin", 1);
        var full = Peak();
        Play("coin", 0.5f);
        // Half the volume gives half the peak, so the limiter leaves a single sound untouched.
        Assert.Equal(full / 2, Peak(), 4);

        for (var i = 0; i < 12; i++)
        {
            Play("stomp", 1);
        }

        // Twelve equal sounds would add up far beyond the ceiling; the lower bound makes sure they
        // are not simply silenced.
        Assert.InRange(Peak(), 0.8f, Limiter.Ceiling + 1e-5f);
    }

    [Fact]
    public void APausedSoundGoesOnWhereItStopped_AndAClosedChannelIsUsedAgain()
    {
        var channel = Play("stomp", 1);
        Peak(seconds: 0.02);
        channel.Pause();
        // Sound may still fade out in this stretch, so its peak is ignored; what follows must be
        // silent.
        Peak(seconds: 0.02);
        Assert.Equal(0, Peak());

        channel.TryPlay(1, 0);
        Assert.NotEqual(0, Peak(seconds: 0.1));

        channel.Dispose();
        Peak(seconds: 0.02);
        // A closed channel is handed out again once a little more has been rendered.
        Assert.Same(channel, Play("coin", 1));
    }

    private IAudioChannel Play(string name, float volume)
    {
        var channel = _speakers.Open(SoundLibrary.Find(name)!, variation: 0, loop: false, speed: 1);
        channel.TryPlay(volume, pan: 0);
        return channel;
    }

    /// <summary>
    /// Uses up the time it measures: a second call hears what comes after the first.
    /// </summary>
    private float Peak(double seconds = 3)
    {
        var frames = new Vector2[(int)(seconds * SoundCodec.Rate)];
        _speakers.Render(frames);
        return frames.Max(frame => Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y)));
    }
}
