/*
 * Accepts each request without making a sound; one stateless instance is both the output and the
 * channel for every clip, so disposing it changes nothing.
 */
namespace Engine.Audio;

/// <summary>The output of a host without a listener.</summary>
internal sealed class SilentOutput : IAudioOutput, IAudioChannel
{
    public static SilentOutput Instance { get; } = new();

    public IAudioChannel Open(SoundClip clip, int variation, bool loop, float speed) => this;

    public bool TryPlay(float volume, float pan) => true;

    public void Pause()
    {
    }

    public void Dispose()
    {
    }
}
