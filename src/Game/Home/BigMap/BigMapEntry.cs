namespace Game.Home;

/// <summary>
/// A mode's banner on the big map. A subclass is all it takes: the row of its name in table "big_map" gives the order, the unlock id and
/// the look. The tab's red point is added apart, with <see cref="MainTabRedpoints"/>, as the banners exist only once the map was opened.
/// </summary>
public abstract class BigMapEntry : UIBigMapView.IEntryView
{
    private float _secondsToTick;

    protected BigMapEntry(UIBigMapBanner banner)
    {
        Banner = banner;
        Row = Rows<BigMapRow>.Get(GetType().Name);
        banner.Init(Row, OnEnter);
        banner.Redpoint.Watch(() => IsUnlocked ? Point : null);
    }

    public UIBigMapBanner Banner { get; }

    public BigMapRow Row { get; }

    public bool IsUnlocked => SystemManagement.IsSystemOpen(Row.SystemID);

    /// <summary>Asked once a second while the banner is unlocked and on screen.</summary>
    protected virtual bool HasRedpoint => false;

    /// <summary>For a banner that may have no more than a video to offer.</summary>
    protected virtual RedpointNode.ePointType? Point => RedpointNode.PointFor(HasRedpoint);

    public virtual void OnOpen()
    {
    }

    public virtual void OnRefreshLocalization()
    {
    }

    public virtual void OnUpdate(float deltaTime)
    {
        if ((_secondsToTick -= deltaTime) <= 0)
        {
            _secondsToTick = 1;
            OnSecond();
        }
    }

    public virtual void OnClose()
    {
    }

    /// <summary>Runs once a second while the map is open.</summary>
    protected virtual void OnSecond()
    {
    }

    /// <summary>Runs when the unlocked banner or its button is tapped.</summary>
    protected abstract void OnEnter();
}
