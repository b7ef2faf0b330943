namespace Game.Home;

/// <summary>The six tabs at the foot of the main screen. At most one is on, and its page is open exactly while it is.</summary>
public sealed class MainDock : Widget
{
    private readonly List<UIMain_ToggleItemView> _tabs = [];
    private Node? _home;
    private UIBaseView? _page;

    public IReadOnlyList<UIMain_ToggleItemView> Tabs => _tabs;

    /// <summary>The tab that is on, if any.</summary>
    public UIMain_ToggleItemView? Current { get; private set; }

    private static UIManager Manager => UIManager.GetInstance();

    public UIMain_ToggleItemView this[MainTab tab] => _tabs[(int)tab];

    public void OnLoaded(Scope owner)
    {
        _home = Parent;
        var slots = MainDockComponents.Bind(this).Slots;
        foreach (var row in Rows<MainTabRow>.All)
        {
            var tab = slots.Add().Root;
            tab.Init(row);
            tab.Button.Clicked.Add(() => OnTapped(tab));
            _tabs.Add(tab);
        }

        Manager.OnViewClose.Add(owner, OnViewClosed);
        owner.Defer(ReturnHome);
    }

    public void OnOpen(Scope owner) => _tabs.ForEach(tab => tab.CheckSystemIsOpened(owner));

    public void OnClose()
    {
        SwitchAllToggleOff();
        ReturnHome();
    }

    /// <summary>Opens a tab's page, even a locked one's; a page that is open already is opened again with the new argument.</summary>
    public void SwitchToggleOn(int index, object? argument)
    {
        if (index < 0 || index >= _tabs.Count)
        {
            return;
        }

        var tab = _tabs[index];
        var page = PageOf(tab);
        if (Current != tab)
        {
            SwitchAllToggleOff();
            Current = tab;
            tab.SetOn(true);
        }

        page.ClosesOnEscape = true;
        page.TopBarModel.OnClickAddButtonCallBack ??= UIMainView.OnClickAddButton;
        Manager.Open(page.UIName, (page as IMainTabPage)?.ModelFor(argument));
        if (Manager.PanelIsOpen(page.UIName))
        {
            StandBefore(page);
        }
        else
        {
            SwitchAllToggleOff();
        }
    }

    public void SwitchAllToggleOff()
    {
        if (Current is { } tab)
        {
            Current = null;
            tab.SetOn(false);
            Manager.Close(tab.Row.View);
        }
    }

    public void UpdateRedpoints()
    {
        foreach (var tab in _tabs)
        {
            tab.UpdateRedpoint();
        }
    }

    /// <summary>The tab to which a currency flies, if any.</summary>
    public UIMain_ToggleItemView? TabCatching(int currency) => _tabs.Find(tab => tab.Row.Currencies.Contains(currency));

    /// <summary>Takes the dock back to the main screen once the last page has faded out.</summary>
    public void Update()
    {
        if (_page?.Root is { Active: false })
        {
            ReturnHome();
        }
    }

    private static UIBaseView PageOf(UIMain_ToggleItemView tab) => Manager.GetPanelView(tab.Row.View)!;

    private void OnTapped(UIMain_ToggleItemView tab)
    {
        if (tab.IsOn)
        {
            SwitchAllToggleOff();
        }
        else if (tab.IsUnlocked)
        {
            SwitchToggleOn(tab.Row.ID, null);
        }
        else
        {
            tab.RefuseLocked();
        }
    }

    private void OnViewClosed(string name)
    {
        if (name == Current?.Row.View)
        {
            SwitchAllToggleOff();
        }
    }

    // A page lies on a higher layer than the main screen, so the dock joins it there; whatever opens later covers both.
    private void StandBefore(UIBaseView page)
    {
        _page = page;
        SetParent(page.Root!.Parent);
        MoveToLast();
        SiblingIndex = page.Root.SiblingIndex + 1;
    }

    private void ReturnHome()
    {
        _page = null;
        if (Parent != _home && !IsDestroyed)
        {
            SetParent(_home);
        }
    }
}
