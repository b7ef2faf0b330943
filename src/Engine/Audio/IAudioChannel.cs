namespace Engine.Audio;

/// <summary>One sound on an output; disposing it ends the sound.</summary>
public interface IAudioChannel : IDisposable
{
    /// <summary>Starts, resumes or adjusts the sound; false while it is still loading.</summary>
    bool TryPlay(float volume, float pan);

    void Pause();
}
