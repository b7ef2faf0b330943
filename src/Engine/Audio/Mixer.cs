using System.Collections;

namespace Engine.Audio;

/// <summary>Keeps a busy street pleasant: limits and varies effects, lets music give way to jingles and fades between pieces.</summary>
public sealed class Mixer
{
    public const int MostEffects = 12;

    private const float DuckSeconds = 0.08f;
    private const float RecoverSeconds = 0.6f;
    private const float DeepestDuck = 5;
    private const float MuffleDecibels = 12;

    private static Mixer? _current;

    private readonly List<Voice> _voices = [];
    private readonly Dictionary<string, (double Time, int Variation)> _lastStart = [];
    private Voice? _interrupted;
    private float _duck;
    private double _lastStep = Time.RealTime;

    static Mixer() => Stage.Resetting += Close;

    private Mixer()
    {
        Output = Device.Current.IsInteractive ? SpeakerOutput.OpenOrSilent() : SilentOutput.Instance;
        Routine.Start(Run());
    }

    public static Mixer Current => _current ??= new Mixer();

    public IAudioOutput Output { get; set; }

    /// <summary>Set while a full-screen window hides the field: its chatter stops and its blows sink into the background.</summary>
    public bool FieldMuffled { get; set; }

    /// <summary>Holds every sound where it is; one-shot effects asked for meanwhile are dropped.</summary>
    public bool Paused
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                _voices.ForEach(static voice => voice.Pause());
            }
        }
    }

    /// <summary>The names of the clips that are playing, oldest first.</summary>
    public IEnumerable<string> Playing => _voices.Where(voice => !voice.IsEnding).Select(voice => voice.Clip.Name);

    internal Voice? Start(AudioSource source, SoundClip clip)
    {
        if (Paused && !clip.IsMusic && !source.Loop)
        {
            return null;
        }

        var voice = clip.IsMusic ? StartMusic(source, clip) : StartEffect(source, clip);
        if (voice != null)
        {
            _voices.Remove(voice);
            _voices.Add(voice);
            voice.Step(0, Paused ? 0 : GainOf(clip));
        }

        return voice;
    }

    private static void Close()
    {
        _current?._voices.ForEach(voice => voice.Close());
        _current?._interrupted?.Close();
        _current = null;
    }

    private static float Gain(float decibels) => MathF.Pow(10, decibels / 20);

    private static bool IsOneShot(Voice voice) => !voice.IsEnding && !voice.Loops && !voice.Clip.IsMusic;

    private Voice StartMusic(AudioSource source, SoundClip clip)
    {
        // A street goes on where another piece interrupted it; asking for the piece that is playing starts it again.
        var before = _voices.FindLast(voice => voice.Clip.IsMusic && voice.BelongsTo(source));
        var street = _voices.FindLast(voice => voice.PlaysTakes && voice.Clip == clip) ?? _interrupted;
        bool resumes = street?.Clip == clip && street.IsEnding && street.BelongsTo(source) && before != null && before.Clip != clip;
        var music = resumes ? street! : new Voice(Output, source, clip, 0, 1);
        if (music == _interrupted)
        {
            _interrupted = null;
        }

        if (before != null)
        {
            music.FadeIn();
        }

        return music;
    }

    private Voice? StartEffect(AudioSource source, SoundClip clip)
    {
        var last = _lastStart.GetValueOrDefault(clip.Name, (Time: double.NegativeInfinity, Variation: -1));
        double silence = Time.RealTime - last.Time;
        if (!source.Loop && (silence < clip.Gap || !MakeRoom(clip)))
        {
            return null;
        }

        int variation = NextVariation(clip, last.Variation, silence);
        _lastStart[clip.Name] = (Time.RealTime, variation);
        return new Voice(Output, source, clip, variation, 1 + Rng.Cosmetic.Range(-clip.SpeedSpread, clip.SpeedSpread));
    }

    private static int NextVariation(SoundClip clip, int previous, double silence)
    {
        int count = clip.Seconds.Length;
        if (clip.StepPause > 0)
        {
            return silence > clip.StepPause ? 0 : (previous + 1) % count;
        }

        return (previous + 1 + Rng.Cosmetic.Next(count - 1)) % count;
    }

    private bool MakeRoom(SoundClip clip)
    {
        if (FieldMuffled && clip.IsField && clip.IsChatter)
        {
            return false;
        }

        var effects = _voices.FindAll(IsOneShot);
        var copies = effects.FindAll(voice => voice.Clip == clip);
        if (copies.Count >= clip.Limit)
        {
            copies[0].Release();
            return true;
        }

        if (effects.Count < MostEffects)
        {
            return true;
        }

        if (clip.IsChatter)
        {
            return false;
        }

        (effects.Find(voice => voice.Clip.IsChatter) ?? effects[0]).Release();
        return true;
    }

    private IEnumerator Run()
    {
        while (true)
        {
            yield return null;

            // Sounds play on through a stalled frame, so they follow real time rather than the capped frame time.
            float seconds = (float)(Time.RealTime - _lastStep);
            _lastStep = Time.RealTime;
            if (Paused)
            {
                continue;
            }

            StepDuck(seconds);
            for (int i = _voices.Count - 1; i >= 0; i--)
            {
                _voices[i].Step(seconds, GainOf(_voices[i].Clip));
                if (_voices[i].IsOver)
                {
                    Retire(_voices[i]);
                    _voices.RemoveAt(i);
                }
            }
        }
    }

    private void StepDuck(float seconds)
    {
        float wanted = 0;
        foreach (var voice in _voices)
        {
            wanted = voice.IsAudible ? Math.Max(wanted, voice.Clip.LowersMusic) : wanted;
        }

        _duck = wanted > _duck
            ? Math.Min(wanted, _duck + DeepestDuck * seconds / DuckSeconds)
            : Math.Max(wanted, _duck - DeepestDuck * seconds / RecoverSeconds);
    }

    private void Retire(Voice voice)
    {
        if (!voice.PlaysTakes)
        {
            voice.Close();
            return;
        }

        _interrupted?.Close();
        _interrupted = voice;
        voice.Pause();
    }

    private float GainOf(SoundClip clip) => clip.IsMusic ? Gain(-_duck) : FieldMuffled && clip.IsField ? Gain(-MuffleDecibels) : 1;
}
