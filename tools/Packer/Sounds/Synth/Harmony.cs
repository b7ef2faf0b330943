namespace Packer.Sounds;

/// <summary>The chords of one section. Each bar is shared out evenly among its own.</summary>
internal sealed class Harmony(string line, int stepsInBar)
{
    private readonly string[][] _bars = [.. line.Split('|').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))];

    /// <summary>In steps, which are sixteenths.</summary>
    public int Length => _bars.Length * stepsInBar;

    /// <summary>After the last bar comes the first again.</summary>
    public string ChordAt(double step)
    {
        var chords = _bars[(int)step % Length / stepsInBar];
        return chords[(int)step % stepsInBar * chords.Length / stepsInBar];
    }
}
