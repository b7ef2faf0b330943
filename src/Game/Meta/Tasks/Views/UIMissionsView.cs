/*
 * Shows one of two pages under a row of tabs, where one index stands for the same page in
 * SubPanels, _pages and the tabs. Opening picks the best unlocked page and closes the screen if
 * there is none. ShowPage opens a page the first time it is chosen and afterwards only toggles its
 * visibility, while a timer keeps the tabs and their dots up to date.
 */
using static Game.UI.RedpointNode;

namespace Game.Meta;

/// <summary>Hosts the daily tasks and the illustration book, one tab for each that is unlocked.</summary>
public sealed class UIMissionsView : UIBaseView<UIMissionsComponents, UIMissionsModel>
{
    private const string DailyPage = nameof(UIDailyTaskView);
    private const string BookPage = nameof(UIIllustrationView);
    private const float DotSeconds = 0.25f;

    /// <summary>
    /// The order must match that of _pages in OnLoadedFunction, or a tab would open the wrong page.
    /// </summary>
    private static readonly SubPanelInfo[] SubPanels =
    [
        new(SystemIds.DailyTasks, DailyPage, "每日任务标题文字101", () => TaskSystem.GetInstance().HasDailyTaskEntryRedpoint()),
        new(SystemIds.Illustrations, BookPage, "图鉴系统标题文字", () => UIIllustrationEntranceView.BookPoint),
    ];

    private UIBaseView[] _pages = [];
    private float _sinceDots;

    protected override UIMissionsModel DefaultModel => new();

    public override UIModel? CreateSample()
    {
        Array.ForEach(SubPanels, panel => SystemManagement.GetInstance().ActiveOpenSystem(panel.SystemID));
        return DefaultModel;
    }

    [Jump(SystemIds.DailyTasks)]
    internal static void JumpToDailyTasks(object? args) => OpenOn(DailyPage);

    [Jump(SystemIds.Illustrations)]
    internal static void JumpToBook(object? args) => OpenOn(BookPage);

    protected override void OnLoadedFunction()
    {
        _pages = [BuildPage<UIDailyTaskView>(Ui.Page), BuildPage<UIIllustrationView>(Ui.Page)];
        Ui.Tabs.Show(SubPanels, (tab, panel) => (tab.Root.Name, tab.Title.Key) = ($"{panel.Name}Tab", panel.NameKey));
        Ui.TabGroup.Collect();
        Ui.TabGroup.Changed.Add(ShowPage);
    }

    protected override void OnOpenFunction()
    {
        // The page that the model names wins, then one with a red dot, then the lowest index. With
        // no name given and a red dot on the book alone, (false, true) beats (false, false) and
        // index 1 opens. The result is -1 when nothing is unlocked.
        var first = Enumerable.Range(0, SubPanels.Length).Where(IsUnlocked)
            .OrderByDescending(index => (SubPanels[index].Name == Model.DefaultPanelName, SubPanels[index].Point() == ePointType.Redpoint))
            .FirstOrDefault(-1);
        if (first < 0)
        {
            CloseSelf();
            return;
        }

        IllustrationSystem.SendOpenEvent();
        Ui.TabGroup.Select(first);
        // Called directly, so that the page opens whether or not Select raises Changed. A second
        // call changes nothing, since an open page is not opened again.
        ShowPage(first);
        ShowTabs();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        _sinceDots += deltaTime;
        // The dots are computed on demand, so they are polled four times a second; a page unlocked
        // meanwhile gets its tab in the same pass.
        if (_sinceDots >= DotSeconds)
        {
            _sinceDots = 0;
            ShowTabs();
        }
    }

    private static void OpenOn(string page) => UIManagerExtension.GoTo<UIMissionsView>(new UIMissionsModel(page));

    private bool IsUnlocked(int index) => SystemManagement.IsSystemOpen(SubPanels[index].SystemID);

    private void ShowTabs()
    {
        for (var i = 0; i < SubPanels.Length; i++)
        {
            Ui.Tabs[i].Root.Active = IsUnlocked(i);
            // The point of a locked page is not even asked for.
            Ui.Tabs[i].Dot.Show(IsUnlocked(i) ? SubPanels[i].Point() : null);
        }
    }

    // A page that another one covers stays open: what it has to say at its end waits for the end of the whole screen.
    private void ShowPage(int chosen)
    {
        foreach (var (index, page) in _pages.Index())
        {
            // A page that has not been chosen yet is merely hidden, so its opening code does not
            // run until its tab is picked.
            if (index == chosen && !page.IsOpen)
            {
                page.ShowPanel();
            }

            page.Root!.Active = index == chosen;
        }
    }

    private sealed record SubPanelInfo(string SystemID, string Name, string NameKey, Func<ePointType?> Point);
}
