namespace Extend.Sound;

/// <summary>Plays one sound at a time by name, and reports when an effect has had its time.</summary>
public sealed class SoundAgent(Action<SoundAgent>? onPlayFinished = null)
{
    private readonly AudioSource _source = new();
    private double _endTime = double.PositiveInfinity;

    public IdStruct Id { get; set; } = new(0, "");

    public string name { get; private set; } = "";

    /// <summary>True while too many newer copies of the same loop keep this one muted.</summary>
    public bool block { get; set; }

    public float SecondsIntoBar => _source.SecondsIntoBar;

    public bool loop
    {
        get => _source.Loop;
        set => _source.Loop = value;
    }

    public float volume
    {
        get => _source.Volume;
        set => _source.Volume = value;
    }

    public bool mute
    {
        get => _source.Mute;
        set => _source.Mute = value;
    }

    public bool isOnField
    {
        get => _source.IsOnField;
        set => _source.IsOnField = value;
    }

    /// <summary><paramref name="pan"/> is the sound's place from -1 (left edge of the screen) to 1 (right edge).</summary>
    public void Play(string soundName, float pan = 0)
    {
        name = soundName;
        if (ResourceManager.GetInstance().LoadAssetsByResouces<SoundClip>(soundName) is not { } clip)
        {
            if (GameConstants.OUTPUT_PRODEBUG)
            {
                Log.ErrorOnce("找不到声音: " + soundName);
            }

            if (!loop)
            {
                onPlayFinished?.Invoke(this);
            }

            return;
        }

        _source.Clip = clip;
        _source.Pan = pan;
        _source.Play();
        _endTime = loop ? double.PositiveInfinity : Time.Now + _source.Length;
    }

    /// <summary>Plays a sound once beside the agent's own, panned by where the point of the field lies on the screen.</summary>
    public void PlayAtPoint(string soundName, Vector2 point)
    {
        var pan = Camera.Main is { } camera ? Math.Clamp(2 * camera.WorldToViewport(point).X - 1, -1, 1) : 0;
        var clip = ResourceManager.GetInstance().LoadAssets<SoundClip>(soundName);
        new AudioSource { Clip = clip, Pan = pan, Volume = volume, Mute = mute }.Play();
    }

    public void Stop() => _source.Stop();

    /// <summary>Reports the end of an effect, once.</summary>
    public void RunTimeCounting()
    {
        if (Time.Now >= _endTime)
        {
            _endTime = double.PositiveInfinity;
            onPlayFinished?.Invoke(this);
        }
    }
}
