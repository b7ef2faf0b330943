/*
 * Runs the main screen of a theme. The dock holds the selected tab, and its Changed event closes
 * the page of the last tab and opens that of the new one, so code switches pages by selecting a
 * tab or posting the toggle message, not by opening them directly. A refresh each second, and on
 * every state message, brings the locks, red dots, side entries and rank up to date. Handlers on
 * the widgets are added once at loading, whereas listeners and timers live in OpenScope and are
 * set up at each opening.
 */
namespace Game.Events.Fair;

/// <summary>The screen over a theme's street: growth rows, task bar, side entries and the four tabs.</summary>
public sealed class UIActivityThemeMainView : UIBaseView<UIActivityThemeMainComponents>
{
    private const long ArrowMilliseconds = 5000;

    private static readonly ThemeTab[] Tabs = [ThemeTab.PassOrSpirits, ThemeTab.Role, ThemeTab.Learn, ThemeTab.TalentTree];

    private readonly UIDoubleSpeedEntryView _doubleSpeed = new();
    private readonly Scope _arrow = new();
    private UIActivityThemeMain_TaskView _taskBar = null!;
    /// <summary>
    /// Carries the hero to jump to from the toggle message to OnTabChanged, which the dock calls
    /// with nothing but an index.
    /// </summary>
    private string? _roleJumpID;
    /// <summary>
    /// The run that _ranking belongs to. While it stays the same, the last rank seen survives
    /// closing and reopening the view.
    /// </summary>
    private RTSActivityThemeItemData? _rankedRun;
    private int _ranking;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    private static UIManager Views => UIManager.GetInstance();

    private static List<HolyMagicelfItem> SpiritsForSale => ActivityHolySystem.Current?.GetValidGiftPackage() ?? [];

    /// <summary>
    /// None is posted as -1 with isOn false, which switches off whatever tab is selected.
    /// </summary>
    public static void Switch(ThemeTab tab) => MSG_ACTIVITY_THEME_MAIN_VIEW_SWITCH_TOGGLE.Post((int)tab, tab != ThemeTab.None, null);

    /// <summary>Opens the spirits, if the theme has any.</summary>
    public static void OpenActivityMystic()
    {
        if (ActivityHolySystem.SystemOpen)
        {
            Switch(ThemeTab.PassOrSpirits);
        }
    }

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void OnLoadedFunction()
    {
        _taskBar = Attach<UIActivityThemeMain_TaskView>(Ui.TaskBar.Root);
        _doubleSpeed.Attach(Ui.Speed);
        Ui.Leave.Clicked.Add(MSG_GAMESTATE_TRANS_2_LEVEL.Post);
        Ui.Slots.Show(Tabs, (slot, tab) =>
        {
            slot.Root.Name = $"Tab{tab}";
            slot.Root.Refused.Add(() => UICommonTools.ShowTips("周期活动结束飘字1"));
        });
        // The slots are created just above, so the dock has to collect them after that.
        Ui.Dock.Collect();
        Ui.Dock.Changed.Add(OnTabChanged);
        Ui.Rank.Face.Clicked.Add(() => Views.Open<UIActivityThemeRankView>());
        Ui.Pass.Face.Clicked.Add(() => Views.Open<UIActivityThemePassView>());
        Ui.StarGifts.Face.Clicked.Add(() => UIRoleRisingStarPackageView.Show(Run.SpecialRoleID));
        Ui.SpiritOffers.Face.Clicked.Add(() => ActivityHolyRuntime.Offer(SpiritsForSale));
    }

    protected override void OnOpenFunction()
    {
        // Another run starts from its own stored rank, so that the arrow does not compare the
        // ranks of two themes.
        if (_rankedRun != Run)
        {
            (_rankedRun, _ranking) = (Run, Run.RankingForDisplay);
        }

        // Comparing the rank with itself hides the arrow and makes the caption white; the refresh
        // brings it back if the rank has changed.
        ShowTrend(_ranking);
        Ui.Growth.Show(SystemsManager_ActivityTheme.GetInstance());
        _taskBar.ShowPanel();
        _doubleSpeed.Open(OpenScope);
        // Ties the arrow's timer to the opening, so that it does not fire after the view has
        // closed.
        OpenScope.Add(_arrow);
        Ui.TimeLeft.CountDown(
            () => ActivityThemeSystem.Current.GetActivityStateRemainingTime(), TimeHelper.GeneralTimeFormat_3Parts, "周期活动结束");
        OpenScope.EverySecond(Refresh);
        Views.OnViewClose.Add(OpenScope, OnViewClosed);
        MSG_ACTIVITY_THEME_MAIN_VIEW_SWITCH_TOGGLE.Listen(OpenScope, OnSwitchToggle);
        MSG_ACTIVITY_THEME_STATE_REFRESH.Listen(OpenScope, Refresh);
        if (Run.FirstEnterActivityThemeScene)
        {
            OpenScope.After(TimeHelper.MillisecondsPerSecond, Welcome);
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.PowerPlate.ShowAtOnce();
        Refresh();
    }

    protected override Tween CreateOpenMotion() => Ui.Panel.SlideIn();

    protected override void UpdateFunction(float deltaTime) => _doubleSpeed.Update(deltaTime);

    protected override void OnCloseFunction()
    {
        // Deselecting also closes the open page, through OnTabChanged.
        Ui.Dock.Select((int)ThemeTab.None);
        _roleJumpID = null;
        _taskBar.HidePanel();
    }

    private static void Welcome()
    {
        // Cleared before the guide opens, so the next opening of this view does not schedule it
        // again.
        Run.FirstEnterActivityThemeScene = false;
        Views.Open<UIActivityThemeGuideView>();
    }

    /// <summary>
    /// The first tab has two possible pages: the spirits when their system is open, otherwise the
    /// pass. Opening, closing and matching a page all go through here, so they agree as long as
    /// SystemOpen does not change in between.
    /// </summary>
    private static (string View, string Icon, string TitleKey) PageOf(ThemeTab tab) => tab switch
    {
        ThemeTab.PassOrSpirits when ActivityHolySystem.SystemOpen =>
            (nameof(UIActivityThemeMysticView), "icon-cur-spiritegg", "fair_spirits"),
        ThemeTab.PassOrSpirits => (nameof(UIActivityThemePassView), "icon-pass", "周期排行榜页签1"),
        ThemeTab.Role => (nameof(UIActivityThemeRoleMainView), "icon-cur-theme-sweet", "fair_heroes"),
        ThemeTab.Learn => (nameof(UIActivityThemeLearnView), "icon-cur-theme-draw", "天赋抽取标题"),
        _ => (nameof(UIActivityThemeNurturingView), "icon-ft-album", "天赋树标题"),
    };

    /// <summary>
    /// Without a current spirit system the first tab takes the red dot of the pass, in line with
    /// PageOf.
    /// </summary>
    private static bool HasRedpoint(ThemeTab tab) => tab switch
    {
        ThemeTab.PassOrSpirits => ActivityHolySystem.Current?.RedPoint ?? ActivityThemePassSystem.GetPassRedpoint(),
        ThemeTab.Role => UIActivityThemeRoleMainView.HasRedpoint,
        ThemeTab.Learn => ActivityThemeSummonSystem.HasRedpoint_All(),
        _ => false,
    };

    private static void ShowTab(UIActivityThemeMainComponents.Slot slot, ThemeTab tab)
    {
        slot.Icon.Show(PageOf(tab).Icon);
        slot.Title.Key = PageOf(tab).TitleKey;
        // The first tab stays usable when the theme is not playable; the other three are locked,
        // show the padlock and lose their red dot.
        slot.Root.Interactable = tab == ThemeTab.PassOrSpirits || ActivityThemeSystem.IsPlayable;
        slot.Padlock.Active = !slot.Root.Interactable;
        slot.Root.Color = slot.Icon.Color = slot.Title.Color = slot.Root.Interactable ? Color.White : Theme.ColorOf("tab-locked");
        slot.Dot.ActiveValue = slot.Root.Interactable && HasRedpoint(tab);
    }

    private static void ShowEntry(EntranceButton entry, bool isShown, string icon, string nameKey, bool hasRedpoint)
    {
        entry.Active = isShown;
        entry.ShowIcon(icon, wiggles: false);
        entry.ShowName(nameKey);
        entry.Redpoint.ActiveValue = hasRedpoint;
    }

    private void OnSwitchToggle(int index, bool isOn, string? jumpID)
    {
        // Stored before the dock is told to select, because selecting leads to OnTabChanged, which
        // reads it.
        if (index == (int)ThemeTab.Role)
        {
            _roleJumpID = jumpID;
        }

        // Switching off counts only for the selected tab or for None. With Role (1) selected, a
        // message to switch off Learn (2) is ignored, so it cannot close the wrong page.
        if (isOn || index == Ui.Dock.Selected || index == (int)ThemeTab.None)
        {
            Ui.Dock.Select(isOn ? index : (int)ThemeTab.None);
        }
    }

    private void OnTabChanged(int index)
    {
        // The old page is closed before the new one opens; -1 means that there was none.
        if (Ui.Dock.LastSelected >= 0)
        {
            Views.Close(PageOf((ThemeTab)Ui.Dock.LastSelected).View);
        }

        if (index >= 0)
        {
            var page = PageOf((ThemeTab)index).View;
            Views.GetPanelView(page)!.ClosesOnEscape = true;
            Views.Open(page, index == (int)ThemeTab.Role ? UIActivityThemeRoleMainModel.For(_roleJumpID) : null);
        }
    }

    // A page may close by itself, and then its tab goes off.
    private void OnViewClosed(string name)
    {
        // Closing any other view leaves the selection alone.
        if (Ui.Dock.Selected >= 0 && PageOf((ThemeTab)Ui.Dock.Selected).View == name)
        {
            Ui.Dock.Select((int)ThemeTab.None);
        }
    }

    private void Refresh()
    {
        Ui.Clock.Active = ActivityThemeSystem.Current.GetActivityStateRemainingTime() > 0;
        Ui.PowerPlate.CountToPresent();
        Ui.Slots.Show(Tabs, ShowTab);
        Ui.Speed.Active = _doubleSpeed.IsShown;

        var hasStarGift = SystemsManager.GetInstance().roleSystem.GetRedpointNode_RisingStar(Run.SpecialRoleID);
        var offersStarGifts = ActivityThemeSystem.IsOffered(Run.StarGiftOpen);
        ShowEntry(Ui.StarGifts, offersStarGifts, Run.SpecialRolePackageIcon, "shop_star_gifts", hasStarGift);
        // The pass gets a side entry only while the spirits occupy the first tab, which would
        // otherwise show it.
        ShowEntry(Ui.Pass, ActivityHolySystem.SystemOpen, "icon-pass", "周期排行榜页签1", ActivityThemePassSystem.GetPassRedpoint());
        ShowEntry(Ui.SpiritOffers, SpiritsForSale.Count > 0, "icon-cur-spiritegg", "fair_spirit_for_sale", true);
        ShowRank();
    }

    private void ShowRank()
    {
        var (rank, _) = ActivityThemeRankSystem.GetPlayerRankByTheme(Run);
        Ui.Rank.ShowIcon("icon-ft-ranks", wiggles: false);
        Ui.Rank.Caption.Format("周期活动排名", rank);
        Ui.Rank.Redpoint.ActiveValue = ActivityThemeRankSystem.HasRedpoint_All(Run);
        // Going from 12 to 8, ShowTrend still compares with 12 and shows a rise; only then does 8
        // become the new base. Five seconds later 8 is compared with 8 and the arrow goes. The
        // refreshes in between find no change and leave it alone, and a further change restarts
        // the five seconds.
        if (rank != _ranking)
        {
            ShowTrend(rank);
            _ranking = rank;
            _arrow.Dispose();
            _arrow.After(ArrowMilliseconds, () => ShowTrend(_ranking));
        }
    }

    private void ShowTrend(int rank)
    {
        Ui.Trend.Show(_ranking, rank);
        Ui.Rank.Caption.Color = Ui.Trend.Active ? Ui.Trend.Color : Color.White;
    }
}
