using Microsoft.Xna.Framework.Audio;

namespace Engine.Audio;

/// <summary>
/// Plays through the machine's sound device. Effects stay in memory; music is loaded in the background and dropped after use.
/// </summary>
internal sealed class SpeakerOutput : IAudioOutput
{
    private readonly Dictionary<(string Name, int Variation), Task<SoundEffect>> _effects = [];

    public static IAudioOutput OpenOrSilent()
    {
        try
        {
            SoundEffect.Initialize();
        }
        catch (Exception e) when (e is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            Log.WarningOnce("No sound device was found; the game stays silent.");
            return SilentOutput.Instance;
        }

        return new SpeakerOutput();
    }

    public IAudioChannel Open(SoundClip clip, int variation, bool loop, float speed)
    {
        if (clip.IsMusic)
        {
            return new SpeakerChannel(Background.Run(() => Load(clip, variation)), loop, speed, ownsSound: true);
        }

        if (!_effects.TryGetValue((clip.Name, variation), out var sound))
        {
            // An effect is a few hundred kilobytes at most, and a click must not sound a frame late.
            _effects[(clip.Name, variation)] = sound = new Task<SoundEffect>(() => Load(clip, variation));
            sound.RunSynchronously();
        }

        return new SpeakerChannel(sound, loop, speed, ownsSound: false);
    }

    private static SoundEffect Load(SoundClip clip, int variation) =>
        SoundEffect.FromFile(GameContent.PathOf(SoundClip.FileOf(clip.Name, variation)));
}
