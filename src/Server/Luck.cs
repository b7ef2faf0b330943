namespace Server;

/// <summary>The server's chance: unpredictable, unless the options give it a seed with which a run repeats.</summary>
[Service]
public sealed class Luck(ServerOptions options)
{
    private readonly Random _source = options.LuckSeed is { } seed ? new Random(seed) : new Random();

    /// <summary>A source for one deed, so that deeds on several threads do not share one.</summary>
    public Random Draw() => new(Seed());

    public int Seed()
    {
        lock (_source)
        {
            return _source.Next();
        }
    }

    public T[] Shuffle<T>(IEnumerable<T> items)
    {
        var shuffled = items.ToArray();
        Draw().Shuffle(shuffled);
        return shuffled;
    }
}
