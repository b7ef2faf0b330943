/*
 * Walks through the whole home at several stages of progress and checks that its parts lead
 * somewhere, leave each other uncovered and rarely allocate. Visit carries the tour: it notes the
 * open views, taps, expects a new view or a toast, and presses escape until the main screen is
 * back. VisitFrom first switches to a tab and scrolls to the floor or banner. Each visit has to
 * end on the main screen, because the next one starts there.
 */
using Game.Events.Sprint;

namespace Game.Tests;

/// <summary>The whole home as a seasoned player meets it.</summary>
public sealed class HomeTourTests : HomeTest
{
    private const int AllUnlocked = 150;
    /// <summary>
    /// Sixty seconds at 30 frames each.
    /// </summary>
    private const int FramesInAMinute = 1800;
    /// <summary>
    /// Two frames in each of the 60 seconds, for the clocks.
    /// </summary>
    private const int FramesOfClocks = 120;
    /// <summary>
    /// Leeway for other work now and then, which puts the limit at 160 of 1800 frames.
    /// </summary>
    private const int RareFrames = 40;

    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(AllUnlocked)]
    public void EveryTabEntryFloorAndBannerLeadsSomewhereAndEscapeLeadsBack(int level)
    {
        PassLevels(level);
        // The filter is lazy, so a tab is judged when its turn comes, after the visits before it.
        foreach (var tab in Main.Dock.Tabs.Where(tab => tab is { Active: true, IsUnlocked: true }))
        {
            Visit($"{tab.Tab}", () => Game.Host.Tap(tab.Button));
        }

        foreach (var entry in Bar.Entries.Where(entry => entry is { IsShown: true } and not UIDoubleSpeedEntryView))
        {
            Visit(entry.Row.ID, () => Tap(entry));
        }

        foreach (var floor in HomeFeatures.GetInstance().Floors.Where(floor => floor.IsUnlocked))
        {
            VisitFrom(MainTab.Castle, $"Floor{floor.ID}");
        }

        // A banner's row is found by the name of its class, and its system then decides whether
        // the visit takes place.
        var banners = UIBigMapView.EntryClasses(AccountSDKProxy.GetInstance().Config).Select(type => Rows<BigMapRow>.Get(type.Name));
        foreach (var banner in banners.Where(banner => SystemManagement.IsSystemOpen(banner.SystemID)))
        {
            VisitFrom(MainTab.BigMap, banner.ID);
        }
    }

    [Fact]
    public void UnfoldedSidesCoverNothing()
    {
        PassLevels(AllUnlocked);
        Tap("LeftSide/Fold");
        Tap("RightSide/Fold");
        var others = new[] { "UITaskView/Bar", "UIMainView/Panel", "MenuButton", "LeftSide/Fold", "RightSide/Fold" }
            .Select(Game.Host.Require<Widget>);
        List<Widget> widgets = [.. Bar.Entries.Select(entry => entry.Button).Where(button => button.ActiveInTree), .. others];

        // Both orders of a pair are compared, so one overlap is reported twice, once from each
        // side.
        Assert.Empty(
            from first in widgets
            from second in widgets
            where first != second && first.WorldRect.Overlaps(second.WorldRect)
            select $"{first.Name} covers {second.Name}");
    }

    // The sprints work their calendar out at every look, and the guests' clocks tell the seconds: that is two frames in a second.
    [Fact]
    public void TheMainScreenWithEverythingUnlockedRarelyAllocates()
    {
        PassLevels(AllUnlocked);
        Game.Play(15);

        Assert.Empty(Bar.Entries.Where(entry => entry is not UISprintEntryView && Allocates(entry.Refresh)).Select(entry => entry.Row.ID));
        Assert.DoesNotContain(Enum.GetValues<MainTab>(), tab => Allocates(() => MainTabRedpoints.GetInstance().PointOf(tab)));
        // The predicate itself steps the game, so counting plays the whole minute and yields the
        // frames that allocated.
        var frames = Enumerable.Range(0, FramesInAMinute).Count(_ => BytesOf(() => Game.Host.Step()) > 0);
        Assert.InRange(frames, 0, FramesOfClocks + RareFrames);
    }

    /// <summary>
    /// Runs the action twice and takes the smaller figure, so memory spent once, on filling a cache
    /// for instance, does not count. The action must bear being repeated.
    /// </summary>
    private static bool Allocates(Action action) => Math.Min(BytesOf(action), BytesOf(action)) > 0;

    private static long BytesOf(Action action)
    {
        // The counter covers the current thread only, so work that an action hands to another
        // thread goes unmeasured.
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private void VisitFrom(MainTab tab, string name)
    {
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)tab, null);
        Game.Play(1);
        ScrollTo(name);
        Visit(name, () => Game.Tap($"{name}/Enter"));
    }

    private void Visit(string what, Action tap)
    {
        // The names are copied before the tap, since a lazy query would read the views only
        // afterwards and find nothing new.
        var before = Views.ActiveViews.Select(view => view.UIName).ToList();
        Toasts.Clear();
        tap();
        Game.Play(4);
        Assert.True(Views.ActiveViews.Any(view => !before.Contains(view.UIName)) || Toasts.Count > 0, $"{what} led nowhere.");

        // Takes no press if the tap brought only a toast, and gives up after six so that a stuck
        // view fails the assert below instead of looping forever.
        for (var presses = 0; presses < 6 && !(Game.StateId == GameConstants.GAME_STATE_LEVEL && Views.IsAtMainViewScene()); presses++)
        {
            PressEscape();
            Game.Play(2);
            TestGame.PauseFight();
        }

        Assert.True(Views.IsAtMainViewScene(), $"After {what}, escape does not leave {Views.ActiveViews[^1].UIName}.");
    }
}
