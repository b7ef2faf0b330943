namespace Engine.Audio;

/// <summary>Plays one clip at a time through the <see cref="Mixer"/>; its volume, mute and pan also change what is playing.</summary>
public sealed class AudioSource
{
    public SoundClip? Clip { get; set; }

    public bool Loop { get; set; }

    public float Volume { get; set; } = 1;

    public bool Mute { get; set; }

    /// <summary>The place from -1 (left edge) to 1 (right edge).</summary>
    public float Pan { get; set; }

    /// <summary>Whether the next <see cref="Play"/> comes from the field, and so sinks while a window hides that.</summary>
    public bool IsOnField { get; set; }

    /// <summary>The length of the variation that the last <see cref="Play"/> chose; zero if the mixer had no room for it.</summary>
    public float Length { get; private set; }

    /// <summary>How far the playing music is into its present bar.</summary>
    public float SecondsIntoBar => Voice is { Clip.BarSeconds: > 0 } voice ? voice.Position % voice.Clip.BarSeconds : 0;

    internal Voice? Voice { get; set; }

    public void Play()
    {
        Stop();
        Voice = Clip == null ? null : Mixer.Current.Start(this, Clip);
        Length = Voice?.Length ?? 0;
    }

    public void Stop()
    {
        Voice?.Release();
        Voice = null;
    }
}
