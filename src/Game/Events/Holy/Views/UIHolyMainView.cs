/*
 * Frames four pages, each of which is a view of its own that is opened and closed by name. _shown
 * records the page that is open; OpenTable closes it before opening another, and closing the frame
 * closes it too. Jumps from elsewhere go through OpenOn, which passes the wanted tab as a
 * PageChoice that OnOpenFunction reads.
 */
using static Game.UI.RedpointNode;

namespace Game.Events.Holy;

/// <summary>The frame of the sanctuary: its sky, its four tabs and the page of one of them.</summary>
public sealed class UIHolyMainView : UIBaseView<UIHolyMainComponents>
{
    /// <summary>
    /// The order matters: position + 1 names the button and is the number reported on entering, so
    /// the summon tab is 2, and the first entry is the default page.
    /// </summary>
    private static readonly Tab[] Tabs =
    [
        new(nameof(UIHolyView), SystemIds.HolyLevel, "icon-ft-sanctuary", "holy_tab_tree", holy => PointFor(holy.ShowHolyReddot())),
        new(nameof(UIHolySummonView), SystemIds.HolySummon, "icon-cur-spiritegg", "holy_tab_summon", holy => holy.ShowHolySummonReddot()),
        new(nameof(UIHolyMysticView), SystemIds.HolySpirits, "spirit-fox", "holy_tab_spirits",
            holy => PointFor(holy.ShowHolyMysticReddot())),
        new(nameof(UIHolyIllustrationView), SystemIds.HolyIllustrations, "icon-ft-album", "holy_tab_pairs",
            holy => PointFor(holy.ShowHolyIllustrationReddot())),
    ];

    /// <summary>
    /// Null while no page is open, which is also the case when the default tab is still locked.
    /// </summary>
    private Tab? _shown;

    [Jump(SystemIds.HolySummon)]
    internal static void JumpToSummon(object? args) => OpenOn(nameof(UIHolySummonView));

    [Jump(SystemIds.HolySpirits)]
    internal static void JumpToSpirits(object? args) => OpenOn(nameof(UIHolyMysticView));

    protected override void OnOpenFunction()
    {
        // A system may open while the frame is up, and its tab then has to lose its lock.
        MSG_SYSTEM_OPEN.Listen(OpenScope, (_, _) => RefreshLocalizationFunction());
        // Clears any page still recorded, because OpenTable ignores a tab that equals _shown.
        CloseTable();
        // A requested tab that is locked falls through to the first one; if that is locked too, no
        // page opens.
        if ((Args as PageChoice)?.Tab is { IsOpen: true } chosen)
        {
            OpenTable(chosen);
        }
        else if (Tabs[0].IsOpen)
        {
            OpenTable(Tabs[0]);
        }
    }

    protected override void RefreshLocalizationFunction() => Ui.Tabs.Show(Tabs, (button, tab) =>
    {
        button.Root.Name = $"Tab{Array.IndexOf(Tabs, tab) + 1}";
        button.Root.Sprite = Art.Get(tab == _shown ? "ui-btn-primary" : "ui-btn-secondary");
        button.Root.Interactable = tab.IsOpen;
        button.Root.Clicked.Set(() => OpenTable(tab));
        button.Root.Refused.Set(() => UICommonTools.ShowUnlockTips(tab.SystemId));
        button.Icon.Show(tab.IsOpen ? tab.Icon : "icon-lock");
        button.Title.Key = tab.TitleKey;
        // A locked tab yields no point, whatever the runtime would report for it.
        button.Dot.Watch(() => tab.IsOpen ? tab.Point(HolyRuntime.Current) : null);
    });

    protected override void OnCloseFunction() => CloseTable();

    /// <summary>
    /// First throws when no tab has that view name, so a jump target must be listed in Tabs.
    /// </summary>
    private static void OpenOn(string view) =>
        UIManager.GetInstance().Open<UIHolyMainView>(new PageChoice(Tabs.First(tab => tab.View == view)));

    private void OpenTable(Tab tab)
    {
        if (tab == _shown)
        {
            return;
        }

        BIEventHelper.SendEnterHoly(Array.IndexOf(Tabs, tab) + 1);
        CloseTable();
        // Set before the refresh, which compares each tab with _shown to choose the highlighted
        // sprite.
        _shown = tab;
        UIManager.GetInstance().Open(tab.View);
        RefreshLocalizationFunction();
    }

    private void CloseTable()
    {
        if (_shown != null)
        {
            UIManager.GetInstance().Close(_shown.View);
            _shown = null;
        }
    }

    private sealed record Tab(string View, string SystemId, string Icon, string TitleKey, Func<HolyRuntime, ePointType?> Point)
    {
        public bool IsOpen => SystemManagement.IsSystemOpen(SystemId);
    }

    /// <summary>
    /// Arguments of another type make the cast in OnOpenFunction null and lead to the default page.
    /// </summary>
    private sealed class PageChoice(Tab tab) : UIModel
    {
        public Tab Tab { get; } = tab;
    }
}
