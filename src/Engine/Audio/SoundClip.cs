namespace Engine.Audio;

/// <summary>A packed sound or piece of music with the rules for playing it.</summary>
public sealed record SoundClip
{
    private const double LoudestChatter = -26;

    public required string Name { get; init; }

    /// <summary>The length of each variation.</summary>
    public required float[] Seconds { get; init; }

    /// <summary>Other names under which the sound is found.</summary>
    public string[] Aliases { get; init; } = [];

    public bool IsMusic { get; init; }

    /// <summary>A blow or a collapse, which is still heard when a full-screen window hides the field that it comes from.</summary>
    public bool IsBlow { get; init; }

    /// <summary>Music that goes on where another piece interrupted it.</summary>
    public bool Resumes { get; init; }

    /// <summary>How many copies may sound at once.</summary>
    public int Limit { get; init; } = 1;

    /// <summary>The shortest time between two starts.</summary>
    public float Gap { get; init; }

    /// <summary>The loudest tenth of a second, in dB.</summary>
    public float Loudness { get; init; }

    /// <summary>By how many dB the music gives way while this sounds.</summary>
    public float LowersMusic { get; init; }

    /// <summary>Above zero, the variations are steps played in order, which start again after so many seconds of silence.</summary>
    public float StepPause { get; init; }

    /// <summary>The share by which a play may be faster or slower.</summary>
    public float SpeedSpread { get; init; }

    /// <summary>The length of a bar of music.</summary>
    public float BarSeconds { get; init; }

    internal bool IsChatter => Loudness <= LoudestChatter;

    /// <summary>The file of a variation, relative to the packed content.</summary>
    public static string FileOf(string name, int variation) => $"{SoundLibrary.Folder}/{name}-{variation + 1}.sound";
}
