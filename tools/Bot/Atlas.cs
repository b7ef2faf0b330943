using Game.Events.Activities;
using Game.Modes.Dungeons;

namespace Bot;

/// <summary>Every place of the game, taken from its own lists, and the way that the player has gone since the street.</summary>
public sealed class Atlas
{
    private const int FarthestParent = 5;

    // The floors of the program's house: a mode, an event or the union lies in one of these.
    private static readonly string[] PayingFloors = ["Game.Modes", "Game.Events", "Game.Union"];

    private static readonly TimeSpan Outing = TimeSpan.FromMinutes(3);
    private static readonly TimeSpan Departure = TimeSpan.FromSeconds(8);

    private readonly List<Place> _way = [];
    private DateTimeOffset? _left;
    private Dictionary<string, Place>? _places;

    /// <summary>The feature that the main task asks for; null when it is done on the street.</summary>
    public string? Errand { get; private set; }

    /// <summary>Whether the last feature has opened.</summary>
    public static bool IsAllOpen => TableDatas.GetRows(SystemCsv.TableName).All(row => SystemManagement.IsSystemOpen(row.ID));

    public IEnumerable<Place> Places => _places?.Values ?? Enumerable.Empty<Place>();

    /// <summary>Opens and closes places as the game does; the lists are there once a player has logged in.</summary>
    public void Look(DateTimeOffset now)
    {
        _places ??= Draw().ToDictionary(place => place.Name);
        foreach (var place in _places.Values)
        {
            place.Look(now);
        }

        var task = TaskSystem.GetInstance().GetCurrentTaskTableData();
        Errand = task != null && TaskJumps.SystemOf(task) is { Length: > 0 } system ? system : null;
    }

    public Place? Find(string place) => _places?.GetValueOrDefault(place);

    /// <summary>The place that a tap on a widget leads to.</summary>
    public Place? Behind(Widget widget, string screen)
    {
        Node? node = widget;
        for (var step = 0; step < FarthestParent && node != null; step++, node = node.Parent)
        {
            if (Find(node.Name) is { } place && place.Screen == screen)
            {
                return place;
            }
        }

        return null;
    }

    /// <summary>Whether the main task asks for a place, or for one behind it.</summary>
    public bool IsAsked(Place place) => (place.IsOpen && place.System == Errand)
        || Places.Any(other => other.Before == place.Name && IsAsked(other));

    /// <summary>Whether a way in that the task asks for must be further along one of the lists in view.</summary>
    public bool Misses(List<Target> targets, string? screen = null) => Places.Any(place => IsAsked(place)
        && (screen == null || place.Screen == screen)
        && targets.Exists(target => target.Screen == place.Screen)
        && !targets.Exists(target => target.Place == place));

    public void Enter(Place place)
    {
        place.Enter();

        // A tab is on the way to what it lists. Whatever else the player was at is left by going elsewhere.
        _way.RemoveAll(passed => passed.Name != place.Before);
        LeaveStreet();
        _way.Add(place);
    }

    /// <summary>Notes when the player has left the street, by whatever way: a window may lead to the fair.</summary>
    public void LeaveStreet() => _left ??= Time.Clock.GetUtcNow();

    /// <summary>Whether the player has been away for long enough, and wants to go home.</summary>
    public bool IsHomesick => Time.Clock.GetUtcNow() - _left > Outing;

    /// <summary>Whether a street in view is the one that the player has come back to, and not still the one that they left.</summary>
    public bool IsBack => Time.Clock.GetUtcNow() - _left > Departure;

    public void ReturnToStreet(IEnumerable<string> taps)
    {
        _way.ForEach(place => place.Leave(taps));
        _way.Clear();
        _left = null;
    }

    public void Earn(CurrencyObtainPass source) => Earn($"{source}", custom => custom.Pays.Contains(source));

    public void See(string window) => Earn(window, custom => custom.Prizes == window);

    private static IEnumerable<Place> Draw() =>
    [
        .. Enum.GetNames<MainTab>().Select(tab => new Place($"Tab{tab}", nameof(UIMainView), null, "", mustPay: false, () => true)),
        .. HomeFeatures.Of<EntranceEntry>().Select(type =>
            new Place(type.Name, nameof(UISystemEntrancesView), null, Rows<EntranceRow>.Get(type.Name).SystemID,
                Pays(type) && type != typeof(UIActivityEntryView),
                () => IsOpenEntry(type))),
        .. HomeFeatures.GetInstance().Floors.Select(floor =>
            new Place($"Floor{floor.ID}", nameof(UICastleView), $"Tab{MainTab.Castle}", floor.Row.SystemID, Pays(floor.GetType()),
                () => floor.IsUnlocked)),
        .. UIBigMapView.EntryClasses(AccountSDKProxy.GetInstance().Config).Select(type =>
            new Place(type.Name, nameof(UIBigMapView), $"Tab{MainTab.BigMap}", Rows<BigMapRow>.Get(type.Name).SystemID, Pays(type),
                () => IsOpenContest(type))),
        .. DungeonType.Listed.Select(gate =>
            new Place($"Gate{gate.ID}", nameof(UIDungeonView), $"Tab{MainTab.Dungeon}", gate.Unlock, mustPay: true, () => gate.IsOpen)),
        .. Rows<ActivityInfo>.All.Select(activity => new Place(
            $"Activity{activity.Id}", nameof(UIActivityGateView), nameof(UIActivityEntryView), "", mustPay: true,
            () => IsRunning(activity))),
        new Place(nameof(RoleFeatures.Holy), nameof(UIRoleInfoView), $"Tab{MainTab.Role}", SystemIds.HolyRealm, mustPay: true,
            () => RoleFeatures.GetInstance().Holy.IsOpen),
    ];

    private static bool Pays(Type type) => Array.Exists(PayingFloors, floor => type.Namespace!.StartsWith(floor, StringComparison.Ordinal));

    // What comes in counts for the place that it belongs to, by whatever door the player has come. Gates share an income.
    private void Earn(string what, Func<Custom, bool> isFrom)
    {
        var sources = Places.Where(place => place.IsOpen && isFrom(Custom.Of(place.Name))).ToList();
        if ((_way.Find(sources.Contains) ?? (sources.Count == 1 ? sources[0] : null)) is { } here)
        {
            foreach (var place in Places.Where(place => ReferenceEquals(Custom.Of(place.Name), Custom.Of(here.Name))))
            {
                place.Earn(what);
            }
        }
    }

    private static bool IsOpenEntry(Type type) => UIManager.GetInstance().GetPanelView<UISystemEntrancesView>().Entries
        .Any(entry => entry.GetType() == type && entry is { IsShown: true, IsUnlocked: true });

    private static bool IsRunning(ActivityInfo activity) =>
        ActivityScreens.Listed().Exists(bundle => bundle.IsOpen && bundle.activityInfo.Id == activity.Id);

    private static bool IsOpenContest(Type type)
    {
        var entry = UIManager.GetInstance().GetPanelView<UIBigMapView>().Entries.FirstOrDefault(entry => entry.GetType() == type);
        return SystemManagement.IsSystemOpen(Rows<BigMapRow>.Get(type.Name).SystemID) && entry is not { Banner.Active: false };
    }
}
