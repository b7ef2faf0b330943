namespace Bot;

/// <summary>What the player is tired of. Interest comes back with time, so that everything is looked at again and again.</summary>
public sealed class Habits(int seed)
{
    private const double HalfLifeSeconds = 300;
    private const double Bored = 0.15;

    // What has just paid off is worth doing again.
    private const double TiringWhenWorthwhile = 0.1;

    private readonly Random _mood = new(seed);
    private readonly Dictionary<(string, string, int), (double Taps, DateTimeOffset At)> _tired = [];

    /// <summary>The most interesting target; null when all are boring.</summary>
    public Target? Choose(List<Target> targets)
    {
        Target? best = null;
        var most = Bored;
        foreach (var target in targets)
        {
            var tired = TirednessOf(target);
            var interest = target.Appeal / (1 + 3 * tired * tired) * (0.75 + 0.5 * _mood.NextDouble());
            if (interest > most)
            {
                (best, most) = (target, interest);
            }
        }

        return best;
    }

    public void Note(Target target, bool isWorthwhile) =>
        _tired[target.Kind] = (TirednessOf(target) + (isWorthwhile ? TiringWhenWorthwhile : 1), Time.Clock.GetUtcNow());

    public bool WantsToScroll() => _mood.NextDouble() < 0.6;

    public bool ScrollsUp() => _mood.NextDouble() < 0.4;

    private double TirednessOf(Target target) => _tired.TryGetValue(target.Kind, out var known)
        ? known.Taps * Math.Pow(0.5, (Time.Clock.GetUtcNow() - known.At).TotalSeconds / HalfLifeSeconds)
        : 0;
}
