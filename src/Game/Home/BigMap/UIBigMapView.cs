
namespace Game.Home;

/// <summary>The list of contests, with a banner for each <see cref="BigMapEntry"/>. It only passes its life cycle on to them.</summary>
public sealed class UIBigMapView : UIBaseView<UIBigMapComponents>
{
    private const int ManorSwitchRow = 448;

    private readonly List<BigMapEntry> _entries = [];
    private BigMapEntry? _firstShown;

    public interface IEntryView
    {
        void OnOpen();

        void OnRefreshLocalization();

        void OnUpdate(float deltaTime);

        void OnClose();
    }

    public IReadOnlyList<BigMapEntry> Entries => _entries;

    private static string Letter => AccountSDKProxy.GetInstance().Config;

    public static bool IsManorEnable() => !TableDatas.HasID_BaseConfig(ManorSwitchRow) || BaseConfig.Int(ManorSwitchRow) != 0;

    /// <summary>The entries that a player of a configuration letter gets, from the top down.</summary>
    public static IEnumerable<Type> EntryClasses(string config) =>
        HomeFeatures.Of<BigMapEntry>().Where(type => OrderOf(type, config) > 0).OrderBy(type => OrderOf(type, config));

    protected override void OnLoadedFunction() =>
        _entries.AddRange(EntryClasses(Letter).Select(type => (BigMapEntry)Activator.CreateInstance(type, Ui.Banners.Add().Root)!));

    protected override void OnOpenFunction()
    {
        // For the opponents of the modes listed here.
        Player.GetInstance().GetNowPVPFightingCapacity();
        SettingProxy.GetInstance().StoreEnterSystemView(SystemIds.Contests);
        ShowLocks();
        MSG_SYSTEM_OPEN.Listen(OpenScope, (_, _) =>
        {
            ShowLocks();
            RefreshLocalizationFunction();
        });
        _entries.ForEach(entry => Guard.Run(entry.OnOpen, entry));
        ShowFirstUnlocked();
        Ui.Banners.Parent.Cascade();
    }

    protected override void RefreshLocalizationFunction() => _entries.ForEach(entry => Guard.Run(entry.OnRefreshLocalization, entry));

    protected override void UpdateFunction(float deltaTime)
    {
        foreach (var entry in _entries)
        {
            Guard.Run(static it => it.Entry.OnUpdate(it.Seconds), (Entry: entry, Seconds: deltaTime), entry);
        }
    }

    protected override void OnCloseFunction() => _entries.ForEach(entry => Guard.Run(entry.OnClose, entry));

    private static int OrderOf(Type entry, string config)
    {
        var row = Rows<BigMapRow>.Get(entry.Name);
        if (row.SystemID == SystemIds.Manor && !IsManorEnable())
        {
            return 0;
        }

        return config.ToLowerInvariant() is [>= 'h' and <= 'z'] ? row.LateOrder : row.Order;
    }

    // The contests that unlock first stand far down the list. Once they have been shown, it stays where the player leaves it.
    private void ShowFirstUnlocked()
    {
        Ui.List.StopMoving();
        if (_entries.Find(entry => entry.IsUnlocked) is { } first && first != _firstShown)
        {
            _firstShown = first;
            Ui.List.Offset = Ui.List.OffsetCentering(first.Banner);
        }
    }

    private void ShowLocks() => _entries.ForEach(entry => entry.Banner.ShowLock());
}
