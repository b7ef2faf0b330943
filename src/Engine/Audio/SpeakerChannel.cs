using Microsoft.Xna.Framework.Audio;

namespace Engine.Audio;

internal sealed class SpeakerChannel(Task<SoundEffect> sound, bool loop, float speed, bool ownsSound) : IAudioChannel
{
    private SoundEffectInstance? _instance;
    private bool _running;

    public bool TryPlay(float volume, float pan)
    {
        if (sound.Exception is { } failure)
        {
            Log.ErrorOnce($"A sound cannot be played: {failure.GetBaseException().Message}");
            return true;
        }

        if (!sound.IsCompleted)
        {
            return false;
        }

        _instance ??= CreateInstance();
        _instance.Volume = Math.Clamp(volume, 0, 1);
        _instance.Pan = pan;
        if (!_running)
        {
            _running = true;
            Guard.Run(static instance => instance.Play(), _instance, nameof(SpeakerChannel));
        }

        return true;
    }

    public void Pause()
    {
        _instance?.Pause();
        _running = false;
    }

    public void Dispose()
    {
        _instance?.Dispose();
        if (ownsSound)
        {
            Background.Track(sound.ContinueWith(static loaded => loaded.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion));
        }
    }

    private SoundEffectInstance CreateInstance()
    {
        var instance = sound.Result.CreateInstance();
        instance.IsLooped = loop;
        instance.Pitch = MathF.Log2(speed);
        return instance;
    }
}
