namespace Bot;

/// <summary>What the player is tired of. Interest comes back with time, so that everything is looked at again and again.</summary>
public sealed class Habits(Random mood)
{
    private const double HalfLifeSeconds = 300;
    private const double Bored = 0.5;

    // What has just paid off is worth doing again.
    private const double TiringWhenWorthwhile = 0.05;

    // A screen on which nothing comes of the taps is left sooner.
    private const double TiringOfScreen = 0.15;

    private const double ErrandSeconds = 25;
    private const double VisitSeconds = 90;

    private readonly Dictionary<(string, string, int), (double Taps, DateTimeOffset At)> _tired = [];
    private DateTimeOffset _errand, _errandEnd;

    /// <summary>The most interesting target; null when all are boring.</summary>
    public Target? Choose(List<Target> targets, double least = Bored)
    {
        Target? best = null;
        var most = least;
        foreach (var target in targets)
        {
            var tired = TirednessOf(target);
            var ofScreen = Time.Clock.GetUtcNow() < _errandEnd ? 0 : Remaining((target.Screen, "", 0));
            var interest = target.Appeal / (1 + 3 * tired * tired) / (1 + ofScreen) * (0.75 + 0.5 * mood.NextDouble());
            if (interest > most)
            {
                (best, most) = (target, interest);
            }
        }

        return best;
    }

    public void Note(Target target, bool isWorthwhile)
    {
        var screen = (target.Screen, "", 0);
        _tired[target.Kind] = (TirednessOf(target) + (isWorthwhile ? TiringWhenWorthwhile : 1), Time.Clock.GetUtcNow());
        _tired[screen] = (Remaining(screen) + (isWorthwhile ? 0 : TiringOfScreen), Time.Clock.GetUtcNow());
    }

    /// <summary>For a while whatever can be tapped is as interesting as on the first day, because a task has led here.</summary>
    public void BeginErrand() => FindAllNew(ErrandSeconds);

    /// <summary>The same for a place that still has to show what it is good for.</summary>
    public void BeginVisit() => FindAllNew(VisitSeconds);

    /// <summary>Lists lie anywhere in the lower half of a screen.</summary>
    public bool WantsToScroll(out float height, out bool isDown)
    {
        (height, isDown) = (0.5f + 0.35f * mood.NextSingle(), mood.NextDouble() < 0.35);
        return mood.NextDouble() < 0.6;
    }

    private double TirednessOf(Target target) => IsNew(target) ? 0 : Remaining(target.Kind);

    private bool IsNew(Target target) => Time.Clock.GetUtcNow() < _errandEnd
        && target is { Place: null, Widget: not GuideHand, Screen: not nameof(UITaskView) }
        && !(_tired.TryGetValue(target.Kind, out var known) && known.At >= _errand);

    private double Remaining((string, string, int) kind) => _tired.TryGetValue(kind, out var known)
        ? known.Taps * Math.Pow(0.5, (Time.Clock.GetUtcNow() - known.At).TotalSeconds / HalfLifeSeconds)
        : 0;

    private void FindAllNew(double seconds)
    {
        _errand = Time.Clock.GetUtcNow();
        _errandEnd = _errand.AddSeconds(seconds);
    }
}
