/*
 * Builds one entry for each entrance class, places it on the left side, the right side or in the
 * menu, and passes on what happens at home. Loading creates and places the entries once; each
 * opening then opens them, slides the sides in and listens until the close. Frame updates drive
 * the entries' refreshes, while messages about unlocked systems, flying coins and the level type
 * reach the entry or side concerned.
 */
namespace Game.Home;

/// <summary>The feature buttons on both sides of the street and the menu. It knows no feature: see <see cref="EntranceEntry"/>.</summary>
public sealed class UISystemEntrancesView : UIBaseView<UISystemEntrancesComponents>
{
    private readonly List<EntranceEntry> _entries = [];

    public IReadOnlyList<EntranceEntry> Entries => _entries;

    public override bool CanBeDismissed => Ui.Menu.ActiveInTree;

    /// <summary>
    /// A menu that is fading out is still active but lets taps through, and counts as closed.
    /// </summary>
    private bool IsMenuOpen => Ui.Menu is { Active: true, PassThrough: false };

    public override void Dismiss() => CloseMenu();

    protected override void OnLoadedFunction()
    {
        // Sorting comes before placing, because sides and menu take their buttons in the order of
        // this list.
        _entries.AddRange(HomeFeatures.Of<EntranceEntry>().Select(Create).OrderBy(entry => entry.Row.Order));
        _entries.ForEach(Place);
        Ui.MenuButton.Clicked.Add(OnClickMenuButton);
        Ui.MenuBackdrop.Clicked.Add(CloseMenu);
        MSG_SYSTEM_ENTRY_CHANGE.Listen(ViewScope, ChangeEntrances);
    }

    protected override void OnOpenFunction()
    {
        // Entries open first: this settles which of them are shown, and the sides slide in only
        // the buttons that are active.
        _entries.ForEach(entry => entry.Open(OpenScope));
        Ui.LeftSide.Enter();
        Ui.RightSide.Enter();
        Ui.Menu.Active = false;
        Ui.MenuLock.Active = true;
        SystemManagement.WhenOpen(SystemIds.Settings, OpenScope, () => Ui.MenuLock.Active = false);
        MSG_SYSTEM_OPEN.Listen(OpenScope, OnSystemOpen);
        MSG_FLYING_COIN.Listen(OpenScope, OnReceiveFlyingCoinMsg);
        MSG_LOCALIZATION_LANGUAGE.Listen(OpenScope, () => _entries.ForEach(entry => entry.Refresh()));
    }

    protected override void UpdateFunction(float deltaTime)
    {
        foreach (var entry in _entries)
        {
            entry.Update(deltaTime);
        }

        // The open menu would lie over whatever comes.
        if (IsMenuOpen && (UIManager.GetInstance().InTutorial || !UIManager.GetInstance().IsAtMainViewScene()))
        {
            CloseMenu();
        }
    }

    private static EntranceEntry Create(Type type) => (EntranceEntry)Activator.CreateInstance(type)!;

    private EntranceSide? SideOf(EntranceEntry entry) => entry.Row.Column switch
    {
        EntranceColumn.Left => Ui.LeftSide,
        EntranceColumn.Right => Ui.RightSide,
        _ => null,
    };

    private void Place(EntranceEntry entry)
    {
        if (SideOf(entry) is { } side)
        {
            side.Add(entry);
            return;
        }

        var button = EntranceButtonComponents.Create(Ui.MenuItems).Root;
        button.Active = false;
        // The menu closes at a tap on any of its buttons, locked ones included.
        button.Face.Clicked.Add(CloseMenu);
        entry.Attach(button);
        entry.ShownChanged.Add(() => button.Active = entry.IsShown);
    }

    private void OnSystemOpen(string systemId, long timestamp)
    {
        foreach (var entry in _entries)
        {
            // The call comes first because it also refreshes the entry, on which IsShown depends.
            // Menu entries have no side and are not announced.
            if (entry.OnSystemOpen(systemId) && entry.IsShown && SideOf(entry) is { } side)
            {
                side.Reveal(entry);
                entry.Button.Announce();
            }
        }
    }

    private void OnReceiveFlyingCoinMsg(int currency, int count, Vector2 start, bool flyingInUI)
    {
        // The first shown entry in row order that lists the currency catches it; if that one sits
        // in the menu, nothing flies.
        if (Ui.Content.Active && _entries.Find(entry => entry.IsShown && entry.Row.Currencies.Contains(currency)) is { } entry)
        {
            SideOf(entry)?.CatcherOf(entry).StartFly(currency, start, count, flyingInUI);
        }
    }

    private void ChangeEntrances(int levelType)
    {
        Ui.Content.Active = levelType == GameConstants.LEVEL_TYPE_MAIN;
        // Leaving the main level hides the menu too, but coming back does not reopen it.
        Ui.Menu.Active &= Ui.Content.Active;
    }

    private void OnClickMenuButton()
    {
        if (!SystemManagement.IsSystemOpen(SystemIds.Settings))
        {
            UICommonTools.ShowUnlockTips(SystemIds.Settings);
            return;
        }

        // A closing fade may still be running, and its end would hide the menu again.
        Ui.Menu.KillTweens();
        Ui.Menu.Active = true;
        Ui.Menu.Alpha = 1;
        Ui.Menu.PassThrough = false;
        Ui.MenuPanel.PopIn(from: 0.6f);
    }

    private void CloseMenu()
    {
        Ui.Menu.KillTweens();
        // Set at once rather than after the fade, so that IsMenuOpen turns false and the frame
        // update does not restart the fade every frame.
        Ui.Menu.PassThrough = true;
        Ui.Menu.TweenAlpha(0, Theme.NumberOf("close-seconds")).Unscaled().OnComplete(() => Ui.Menu.Active = false);
    }
}
