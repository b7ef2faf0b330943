namespace Engine.Audio;

/// <summary>Turns packed sounds into something audible; the mixer decides what plays and how loudly.</summary>
public interface IAudioOutput
{
    /// <summary>
    /// Prepares one variation of a clip; it starts with the first call of <see cref="IAudioChannel.TryPlay"/> that succeeds.
    /// </summary>
    IAudioChannel Open(SoundClip clip, int variation, bool loop, float speed);
}
