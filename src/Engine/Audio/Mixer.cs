/*
 * Decides which sounds play and how loudly. A source's Play calls Start, which gets a voice from
 * StartMusic or StartEffect and appends it to the list of playing voices, so that list runs from
 * the oldest start to the newest. The Run routine then steps the voices once a frame with their
 * current gain and retires those that are over, either to the interrupted pieces, which can go on
 * later, or to the spare voices for reuse. One mixer exists at a time, made on first use and
 * dropped when the stage resets.
 */
using System.Collections;

namespace Engine.Audio;

/// <summary>Keeps a busy street pleasant: limits and varies effects, lets music give way to jingles and fades between pieces.</summary>
public sealed class Mixer
{
    /// <summary>
    /// Counts one-shot effects only; music, loops and ending voices take no place.
    /// </summary>
    public const int MostEffects = 12;

    private const float DuckSeconds = 0.08f;
    private const float RecoverSeconds = 0.6f;
    /// <summary>
    /// Sets the slope, not a limit: the music sinks by 5 dB in 0.08 seconds and recovers 5 dB in
    /// 0.6.
    /// </summary>
    private const float DeepestDuck = 5;
    private const float MuffleDecibels = 12;

    // The street and the quiet piece that takes turns with it.
    private const int MostInterrupted = 2;

    private static Mixer? _current;

    private readonly List<Voice> _voices = [];
    private readonly Stack<Voice> _spare = [];
    private readonly List<Voice> _interrupted = [];
    /// <summary>
    /// Holds accepted starts only, so refused ones do not prolong the gap.
    /// </summary>
    private readonly Dictionary<(string Name, bool IsOnField), (double Time, int Variation)> _lastStart = [];
    /// <summary>
    /// The decibels now taken off the music, as a positive number.
    /// </summary>
    private float _duck;
    private double _lastStep = Time.RealTime;

    static Mixer() => Stage.Resetting += Close;

    private Mixer()
    {
        Output = Device.Current.Speakers;
        Routine.Start(Run());
    }

    public static Mixer Current => _current ??= new Mixer();

    public IAudioOutput Output { get; set; }

    /// <summary>Set while a full-screen window hides the field: only its blows go on, and sink into the background.</summary>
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

    /// <summary>Raised for every sound that gets a place in the mix.</summary>
    public Signal<SoundClip> Started { get; } = new();

    /// <summary>The names of the clips that are playing, oldest first.</summary>
    public IEnumerable<string> Playing => _voices.Where(voice => !voice.IsEnding).Select(voice => voice.Clip.Name);

    internal Voice? Start(AudioSource source, SoundClip clip)
    {
        // Music and loops still get a voice during a pause, at gain 0, since they should be there
        // when it ends.
        if (Paused && !clip.IsMusic && !source.Loop)
        {
            return null;
        }

        var voice = clip.IsMusic ? StartMusic(source, clip) : StartEffect(source, clip);
        if (voice != null)
        {
            // A resumed piece may still be in the list while it fades; without this it would be
            // stepped twice a frame.
            _voices.Remove(voice);
            _voices.Add(voice);
            voice.Step(0, Paused ? 0 : GainOf(voice));
            Started.Raise(clip);
        }

        return voice;
    }

    private static void Close()
    {
        _current?._voices.ForEach(voice => voice.End());
        _current?._interrupted.ForEach(voice => voice.End());
        _current = null;
    }

    /// <summary>
    /// Turns decibels into a factor: 0 gives 1, and -12 gives about 0.25.
    /// </summary>
    private static float Gain(float decibels) => MathF.Pow(10, decibels / 20);

    /// <summary>
    /// Compares by reference because == on a record compares its members. Copies on the field and
    /// off it count separately.
    /// </summary>
    private static bool IsCopy(Voice voice, AudioSource source) =>
        ReferenceEquals(voice.Clip, source.Clip) && voice.IsOnField == source.IsOnField;

    private static bool IsOneShot(Voice voice) => !voice.IsEnding && !voice.Loops && !voice.Clip.IsMusic;

    private Voice StartMusic(AudioSource source, SoundClip clip)
    {
        // Asking for the piece that is playing starts it again.
        var before = _voices.FindLast(voice => voice.Clip.IsMusic && voice.BelongsTo(source));
        // Goes on with an earlier voice only if this source's latest music was another piece.
        var earlier = clip.Resumes && before != null && before.Clip != clip ? Interrupted(source, clip) : null;
        var music = earlier ?? NewVoice(source, clip, 0, 1);
        // A voice that plays again must leave the kept ones, or Retire could later discard it
        // while it sounds.
        _interrupted.Remove(music);
        if (before != null)
        {
            music.FadeIn();
        }

        return music;
    }

    private Voice? StartEffect(AudioSource source, SoundClip clip)
    {
        // What is heard of a hidden fight must not swallow the sounds of the window in front of it.
        var key = (clip.Name, source.IsOnField);
        // A first start counts as endless silence after variation -1, so it passes any gap and
        // steps begin at 0.
        var last = _lastStart.GetValueOrDefault(key, (Time: double.NegativeInfinity, Variation: -1));
        var silence = Time.RealTime - last.Time;
        // The gap is tested first because MakeRoom may release a voice, which a refused start must
        // not do.
        if (!source.Loop && (silence < clip.Gap || !MakeRoom(source, clip)))
        {
            return null;
        }

        var variation = NextVariation(clip, last.Variation, silence);
        _lastStart[key] = (Time.RealTime, variation);
        return NewVoice(source, clip, variation, 1 + Rng.Cosmetic.Range(-clip.SpeedSpread, clip.SpeedSpread));
    }

    /// <summary>
    /// Kept voices come after the playing ones, so the search from the end prefers the piece kept
    /// last.
    /// </summary>
    private Voice? Interrupted(AudioSource source, SoundClip clip) =>
        _voices.Concat(_interrupted).LastOrDefault(voice => voice.Clip == clip && voice.IsEnding && voice.BelongsTo(source));

    private Voice NewVoice(AudioSource source, SoundClip clip, int variation, float speed)
    {
        var voice = _spare.TryPop(out var spare) ? spare : new Voice();
        voice.Begin(Output, source, clip, variation, speed);
        return voice;
    }

    private static int NextVariation(SoundClip clip, int previous, double silence)
    {
        var count = clip.Seconds.Length;
        if (clip.StepPause > 0)
        {
            // Three steps run 0, 1, 2, 0 until the silence is longer than the pause.
            return silence > clip.StepPause ? 0 : (previous + 1) % count;
        }

        // With 4 variations and 1 played last, draws of 0, 1 and 2 give 2, 3 and 0, so 1 does not
        // repeat.
        return (previous + 1 + Rng.Cosmetic.Next(count - 1)) % count;
    }

    private bool MakeRoom(AudioSource source, SoundClip clip)
    {
        if (FieldMuffled && source.IsOnField && !clip.IsBlow)
        {
            return false;
        }

        var copies = CountOneShots(source, IsCopy);
        // Replacing the oldest copy adds nothing to the total, so the overall limit need not be
        // checked.
        if (copies.Count >= clip.Limit)
        {
            copies.Oldest?.Release();
            return true;
        }

        var effects = CountOneShots(source, static (_, _) => true);
        if (effects.Count < MostEffects)
        {
            return true;
        }

        // At the limit, new chatter gives way; another effect displaces the oldest chatter or,
        // without any, the oldest effect.
        if (clip.IsChatter)
        {
            return false;
        }

        (CountOneShots(source, static (voice, _) => voice.Clip.IsChatter).Oldest ?? effects.Oldest)?.Release();
        return true;
    }

    private (int Count, Voice? Oldest) CountOneShots(AudioSource source, Func<Voice, AudioSource, bool> counts)
    {
        (int Count, Voice? Oldest) found = default;
        foreach (var voice in _voices)
        {
            if (IsOneShot(voice) && counts(voice, source))
            {
                // The list is in starting order, so the first match is the oldest and is kept.
                found = (found.Count + 1, found.Oldest ?? voice);
            }
        }

        return found;
    }

    private IEnumerator Run()
    {
        while (true)
        {
            yield return null;

            // Sounds play on through a stalled frame, so they follow real time rather than the capped frame time.
            var seconds = (float)(Time.RealTime - _lastStep);
            // Set before the pause check, so that paused time is not made up in one big step
            // afterwards.
            _lastStep = Time.RealTime;
            if (Paused)
            {
                continue;
            }

            // Comes before the voices because GainOf reads the result.
            StepDuck(seconds);
            // Runs backwards so that removing a voice does not shift those still to be stepped.
            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                _voices[i].Step(seconds, GainOf(_voices[i]));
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
            // The strongest request counts, not the sum; hidden field sounds make none.
            wanted = voice.IsAudible && !IsHidden(voice) ? Math.Max(wanted, voice.Clip.LowersMusic) : wanted;
        }

        // Min and Max stop at the wanted value, so a long frame cannot overshoot it.
        _duck = wanted > _duck
            ? Math.Min(wanted, _duck + DeepestDuck * seconds / DuckSeconds)
            : Math.Max(wanted, _duck - DeepestDuck * seconds / RecoverSeconds);
    }

    private void Retire(Voice voice)
    {
        if (!voice.Clip.Resumes)
        {
            Discard(voice);
            return;
        }

        voice.Pause();
        _interrupted.Add(voice);
        // A third kept piece pushes out the one kept longest, which then starts from its beginning
        // if asked for again.
        if (_interrupted.Count > MostInterrupted)
        {
            Discard(_interrupted[0]);
            _interrupted.RemoveAt(0);
        }
    }

    private void Discard(Voice voice)
    {
        voice.End();
        _spare.Push(voice);
    }

    private bool IsHidden(Voice voice) => FieldMuffled && voice.IsOnField;

    /// <summary>
    /// Only music is ducked, and only effects are muffled.
    /// </summary>
    private float GainOf(Voice voice) => voice.Clip.IsMusic ? Gain(-_duck) : IsHidden(voice) ? Gain(-MuffleDecibels) : 1;
}
