namespace Bot;

/// <summary>Takes the player once in a visit to each place that has yet to pay, to do there what there is to do.</summary>
public sealed class Tour(Atlas atlas)
{
    private const int FarthestHolder = 4;
    private const int MostTaps = 40;

    private static readonly TimeSpan LongestStay = TimeSpan.FromMinutes(4);
    private static readonly TimeSpan Arrival = TimeSpan.FromSeconds(8);

    private readonly HashSet<Place> _tried = [];
    private readonly Dictionary<string, int> _taps = [];
    private DateTimeOffset _begun;
    private DateTimeOffset? _arrived;
    private Place? _wish;

    /// <summary>Where the player wants to be; null while nothing draws them away.</summary>
    public Place? Goal { get; private set; }

    public bool IsThere => _arrived != null;

    /// <summary>Whether the place has paid, or the player has had enough of it.</summary>
    public bool IsOver => _wish is { } wish && (!wish.IsWanted || Now - _begun > LongestStay);

    /// <summary>The way in, if it is somewhere on the open screen; it may lie further along a list.</summary>
    public Widget? WayIn => Goal is { } goal && !IsThere && !IsOver ? CanvasRoot.Main.FindShown($"{goal.Screen}/{goal.Name}") : null;

    private static DateTimeOffset Now => Time.Clock.GetUtcNow();

    /// <summary>Sets out from the street, and ends there.</summary>
    public void Look(bool seesStreet)
    {
        if (!seesStreet)
        {
            return;
        }

        if (Goal == null || IsOver)
        {
            _wish = atlas.Places.FirstOrDefault(place => place.IsWanted && _tried.Add(place));
            Goal = _wish is { Visits: > 0 } && Custom.Of(_wish.Name).PaysAt is { } other ? atlas.Find(other) : _wish;
            _taps.Clear();
            (_begun, _arrived) = (Now, null);
        }
        else if (Now - _arrived > Arrival)
        {
            _arrived = null;
        }
    }

    /// <summary>What to tap next; null if there is nothing to be tapped for the goal now.</summary>
    public Target? Choose(List<Target> targets)
    {
        if (IsThere || IsOver)
        {
            var here = targets.FindAll(target => (target.Place is null || target.Place == Goal)
                && (IsOver || target.Widget.Name != Taste.GivingUp));
            return Least(here, IsOver ? Taste.WaysHome : Custom.Of(Goal!.Name).Steps);
        }

        if (targets.FindIndex(target => target.Place == Goal) is >= 0 and var wayIn)
        {
            _arrived = Now;
            return targets[wayIn];
        }

        var before = targets.FindIndex(target => target.Place is { } place && place.Name == Goal!.Before);
        return before >= 0 ? targets[before] : Least(targets, [Eyes.Fold]);
    }

    // Cards, floors and stars are taken in turn. What has been tapped in vain for long is left alone, but a map never tires.
    private Target? Least(List<Target> targets, IReadOnlyList<string> steps)
    {
        var (best, fewest) = ("", MostTaps);
        foreach (var step in steps)
        {
            if (_taps.GetValueOrDefault(step) is var taps && taps <= fewest && targets.Exists(target => IsIn(target, step)))
            {
                (best, fewest) = (step, taps);
            }
        }

        if (best.Length == 0)
        {
            return null;
        }

        var options = targets.FindAll(target => IsIn(target, best));
        var choice = options[fewest % options.Count];
        _taps[best] = fewest + (Eyes.IsMap(choice.Widget) ? 0 : 1);
        return choice;
    }

    private static bool IsIn(Target target, string name)
    {
        Node? node = target.Screen == nameof(UITopBarView) ? null : target.Widget;
        for (var step = 0; step < FarthestHolder && node != null; step++, node = node.Parent)
        {
            if (node.Name.StartsWith(name, StringComparison.Ordinal) && node.Name.Skip(name.Length).All(char.IsAsciiDigit))
            {
                return true;
            }
        }

        return false;
    }
}
