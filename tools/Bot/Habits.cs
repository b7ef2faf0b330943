namespace Bot;

/// <summary>What the player is tired of. Interest comes back with time, so that everything is looked at again and again.</summary>
public sealed class Habits(int seed)
{
    private const double HalfLifeSeconds = 300;
    private const double Bored = 0.5;

    // What has just paid off is worth doing again.
    private const double TiringWhenWorthwhile = 0.1;

    private const double ErrandSeconds = 25;

    private readonly Random _mood = new(seed);
    private readonly Dictionary<(string, string, int), (double Taps, DateTimeOffset At)> _tired = [];
    private DateTimeOffset _errand;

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

    /// <summary>For a while whatever can be tapped is as interesting as on the first day, because a task has led here.</summary>
    public void BeginErrand() => _errand = Time.Clock.GetUtcNow();

    /// <summary>Lists lie anywhere in the lower half of a screen.</summary>
    public bool WantsToScroll(out float height, out bool isDown)
    {
        (height, isDown) = (0.5f + 0.35f * _mood.NextSingle(), _mood.NextDouble() < 0.35);
        return _mood.NextDouble() < 0.6;
    }

    private double TirednessOf(Target target)
    {
        var now = Time.Clock.GetUtcNow();
        var isOnErrand = (now - _errand).TotalSeconds < ErrandSeconds;
        return _tired.TryGetValue(target.Kind, out var known) && !(isOnErrand && known.At < _errand)
            ? known.Taps * Math.Pow(0.5, (now - known.At).TotalSeconds / HalfLifeSeconds)
            : 0;
    }
}
