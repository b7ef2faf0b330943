namespace Game.Home;

/// <summary>
/// A feature's button on the main screen or in its menu. A subclass is all it takes: the row of its name in table "entrance" gives the
/// place, look, unlock id and view. The properties are asked once a second while the entry is unlocked, and at <see cref="Refresh"/>.
/// </summary>
public abstract class EntranceEntry
{
    private const float RefreshSeconds = 1;

    private float _sinceRefresh;
    private bool _wasUnlocked;

    protected EntranceEntry() => Row = Rows<EntranceRow>.Get(GetType().Name);

    public EntranceRow Row { get; }

    public EntranceButton Button { get; private set; } = null!;

    public bool IsShown { get; private set; }

    /// <summary>Raised when <see cref="IsShown"/> changes.</summary>
    public Signal ShownChanged { get; } = new();

    public bool IsUnlocked => SystemOpenID == "" || SystemManagement.IsSystemOpen(SystemOpenID);

    /// <summary>Owns what listens also while the bar is closed; it ends at logout.</summary>
    protected Scope Scope => Button.Scope;

    /// <summary>Owns what lasts from one opening of the bar to its close.</summary>
    protected Scope OpenScope { get; private set; } = null!;

    protected virtual string SystemOpenID => Row.SystemID;

    /// <summary>Whether the button waits behind a padlock until the feature unlocks, instead of staying away.</summary>
    protected virtual bool WaitsLocked => false;

    /// <summary>The view that a tap opens.</summary>
    protected virtual string View => Row.View;

    /// <summary>Whether the unlocked feature has anything to offer now, such as a running event or an unbought gift.</summary>
    protected virtual bool IsAvailable => true;

    protected virtual bool HasRedpoint => false;

    /// <summary>For an entry that may have no more than a video to offer.</summary>
    protected virtual RedpointNode.ePointType? Point => RedpointNode.PointFor(HasRedpoint);

    /// <summary>While above 0, a count-down stands above the name.</summary>
    protected virtual long SecondsLeft => 0;

    /// <summary>The text around the count-down, which tells whether an event starts or ends then.</summary>
    protected virtual string CountDownKey => "";

    /// <summary>Whether the count-down of some days also tells the minutes.</summary>
    protected virtual bool CountsMinutes => false;

    /// <summary>A translated text in place of the name.</summary>
    protected virtual string? Caption => null;

    protected virtual string Icon => Row.Icon;

    /// <summary>Makes the icon wiggle now and then; keep it for something free that waits.</summary>
    protected virtual bool WantsAttention => false;

    /// <summary>While not null, the entry is a gift that this hands out, such as the rank reward of a finished event.</summary>
    protected virtual Action? Award => null;

    public void Refresh()
    {
        _sinceRefresh = 0;
        var isUnlocked = IsUnlocked;
        var isShown = isUnlocked ? IsAvailable : WaitsLocked;
        Button.IsLocked = !isUnlocked;
        if (isShown && isUnlocked)
        {
            ShowState();
        }
        else if (isShown)
        {
            Button.ShowIcon(Row.Icon, wiggles: false);
            Button.ShowName(Row.Key);
        }

        if (isShown != IsShown)
        {
            IsShown = isShown;
            ShownChanged.Raise();
        }
    }

    internal void Attach(EntranceButton button)
    {
        Button = button;
        button.Name = Row.ID;
        button.Face.Clicked.Add(Tap);
        Guard.Run(OnCreate, this);
    }

    internal void Open(Scope openScope)
    {
        OpenScope = openScope;
        _wasUnlocked = IsUnlocked;
        Guard.Run(OnOpen, this);
        Guard.Run(Refresh, this);
    }

    /// <summary>Answers whether this has unlocked the entry.</summary>
    internal bool OnSystemOpen(string systemId)
    {
        if (_wasUnlocked || systemId != SystemOpenID || !IsUnlocked)
        {
            return false;
        }

        _wasUnlocked = true;
        Guard.Run(OnUnlock, this);
        Guard.Run(Refresh, this);
        return true;
    }

    internal void Update(float deltaTime)
    {
        _sinceRefresh += deltaTime;
        if (_sinceRefresh >= RefreshSeconds)
        {
            Guard.Run(static entry => entry.Refresh(), this, this);
        }
    }

    /// <summary>Runs once: listen with <see cref="Scope"/>, add widgets of your own to the button's face.</summary>
    protected virtual void OnCreate()
    {
    }

    /// <summary>Runs at every opening of the bar, also while locked.</summary>
    protected virtual void OnOpen()
    {
    }

    /// <summary>Runs when the feature unlocks while the bar is open.</summary>
    protected virtual void OnUnlock()
    {
    }

    /// <summary>Runs at every refresh while the entry is shown, for widgets of its own.</summary>
    protected virtual void OnRefresh()
    {
    }

    protected virtual void OnTap() => OpenView();

    /// <summary>Opens the entry's view, unless it is open.</summary>
    protected void OpenView(UIModel? model = null)
    {
        if (!UIManager.GetInstance().PanelIsOpen(View))
        {
            UIManager.GetInstance().Open(View, model);
        }
    }

    private void Tap()
    {
        if (!IsUnlocked)
        {
            Button.RefuseLocked();
            UICommonTools.ShowUnlockTips(SystemOpenID);
            return;
        }

        (Award ?? OnTap)();
        Refresh();
    }

    private void ShowState()
    {
        var hasAward = Award != null;
        Button.ShowIcon(hasAward ? EntranceButton.AwardIcon : Icon, wiggles: hasAward || WantsAttention);
        Button.Redpoint.Show(hasAward ? RedpointNode.ePointType.Redpoint : Point);
        Button.ShowCountDown(hasAward ? 0 : SecondsLeft, CountDownKey, CountsMinutes);
        if (Caption is { } caption)
        {
            Button.Caption.Text = caption;
        }
        else
        {
            Button.ShowName(Row.Key);
        }

        OnRefresh();
    }
}
