namespace Game.Roles;

/// <summary>
/// The list of growth rows. The main screen includes it and calls <see cref="Show"/> at every opening; it refreshes itself.
/// </summary>
public sealed class UIMainGrowthPanel : Widget
{
    private const float RefreshSeconds = 0.1f;

    private readonly List<UIMain_AttributeItemView> _rows = [];
    private AttributeGrowthSystem? _growth;
    private float _sinceRefresh;

    public IReadOnlyList<UIMain_AttributeItemView> Rows => _rows;

    public ScrollView List => Parts.List;

    private UIMainGrowthPanelComponents Parts => field ??= UIMainGrowthPanelComponents.Bind(this);

    /// <summary>Shows the rows of the main game (<see cref="SystemsManager"/>) or of the themed activity.</summary>
    public void Show(IProgressSystems progress)
    {
        if (_growth != progress.AttributeGrowthSystem)
        {
            _growth = progress.AttributeGrowthSystem;
            _rows.ForEach(row => row.DestroyNow());
            _rows.Clear();
            _rows.AddRange(_growth.AttributeIDs.Select(id => UIMain_AttributeItemView.Create(Parts.Rows, this, progress, id)));
        }

        _rows.ForEach(row => row.Refresh(force: true));
        SortRows();
    }

    /// <summary>Folds every scale selector but one, so that at most one is open.</summary>
    public void FoldSelectors(UIMainUpgradeScaleSelect? except = null)
    {
        foreach (var row in _rows)
        {
            row.Selector.Fold |= row.Selector != except;
        }
    }

    /// <summary>Rows at their maximum go to the end.</summary>
    public void SortRows()
    {
        foreach (var row in _rows.OrderBy(row => row.IsAtMax))
        {
            row.MoveToLast();
        }
    }

    protected override void OnBuilt()
    {
        PointerDown.Add(_ => FoldSelectors());
        MSG_LOCALIZATION_LANGUAGE.Listen(Scope, () => _rows.ForEach(row => row.Refresh(force: true)));
    }

    protected override void Tick(float seconds)
    {
        _sinceRefresh += seconds;
        if (_sinceRefresh >= RefreshSeconds)
        {
            _sinceRefresh = 0;
            _rows.ForEach(static row => row.Refresh());
        }
    }
}
