namespace Bot;

/// <summary>Somewhere that a button of the home screens leads to, and what has come of going there.</summary>
/// <param name="name">The name of the widget that holds its way in.</param>
/// <param name="screen">The view in which that widget stands.</param>
/// <param name="before">The name of the place that leads to that view; null for the street.</param>
/// <param name="system">The feature that it belongs to, by its row of table "system_open".</param>
/// <param name="mustPay">Whether it is a mode or an event, which every player has to get something from.</param>
/// <param name="isOpen">Whether a player could go there now.</param>
public sealed class Place(string name, string screen, string? before, string system, bool mustPay, Func<bool> isOpen)
{
    private DateTimeOffset? _openSince;
    private TimeSpan _openBefore;

    public string Name { get; } = name;

    public string Screen { get; } = screen;

    public string? Before { get; } = before;

    public string System { get; } = system;

    public int Visits { get; private set; }

    /// <summary>How it paid for the first time.</summary>
    public string? Pay { get; private set; }

    /// <summary>What the player did there at last.</summary>
    public string LastTaps { get; private set; } = "no tap";

    public bool IsOpen { get; private set; }

    /// <summary>Whether the player is still curious about it.</summary>
    public bool IsWanted => IsOpen && IsUntried;

    private bool IsUntried => mustPay && (Pay == null || Visits == 0);

    public void Look(DateTimeOffset now)
    {
        IsOpen = isOpen();
        if (!IsOpen)
        {
            _openBefore = LongestOpen(now);
        }

        _openSince = IsOpen ? _openSince ?? now : null;
    }

    public void Enter() => Visits++;

    public void Leave(IEnumerable<string> taps) => LastTaps = string.Join(" > ", taps);

    public void Earn(string source) => Pay ??= source;

    /// <summary>Whether it has been open for so long, now or before, without ever paying.</summary>
    public bool IsNeglected(DateTimeOffset now, TimeSpan patience) => IsUntried && LongestOpen(now) >= patience;

    public override string ToString() => $"{Name} ({(Visits == 0 ? "never entered" : $"entered {Visits} times")}, {Pay ?? "no pay"})";

    private TimeSpan LongestOpen(DateTimeOffset now) => now - _openSince is { } open && open > _openBefore ? open : _openBefore;
}
