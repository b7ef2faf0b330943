/*
 * Loading creates one item per floor, in the order of HomeFeatures, and the items are kept for
 * later openings. Opening scrolls to the top, listens for events within OpenScope and plays the
 * drop. Locks and texts are repainted on events through RefreshItems, whereas red points and ready
 * buttons are polled in UpdateFunction.
 */
namespace Game.Home;

/// <summary>The castle: one house with a floor for each <see cref="CastleFloor"/>.</summary>
public sealed class UICastleView : UIBaseView<UICastleComponents>
{
    private const float RefreshSeconds = 0.25f;
    private const float DropHeight = 40;
    private const float DropSeconds = 0.2f;
    private const float DropDelay = 0.04f;

    private static readonly Vector2[] GatekeeperRound = [new(-380, 36), new(0, 0), new(380, 36)];

    private readonly List<UICastleItem> _items = [];
    private float _sinceRefresh;

    public IReadOnlyList<UICastleItem> Items => _items;

    /// <summary>Scrolls the floor of that id into the middle.</summary>
    public override void OnUIDrag(int value)
    {
        // The value is a UICastleItemType number; one without a floor here leaves the list where
        // it is.
        if (_items.Find(item => (int)item.Floor.ID == value) is { } item)
        {
            Ui.List.Offset = Ui.List.OffsetCentering(item);
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Gatekeeper.Init(GatekeeperRound);
        foreach (var floor in HomeFeatures.GetInstance().Floors)
        {
            var item = Ui.Floors.Add().Root;
            item.Init(floor);
            _items.Add(item);
        }
    }

    protected override void OnOpenFunction()
    {
        Ui.List.StopMoving();
        Ui.List.Offset = Vector2.Zero;
        MSG_COIN_CHANGED.Listen(OpenScope, (currency, _, _, _, _) => OnModifyCoin(currency));
        MSG_SYSTEM_OPEN.Listen(OpenScope, (_, _) => RefreshItems());

        // The player comes back from a floor's feature, where its note may have changed.
        UIManager.GetInstance().OnViewClose.Add(OpenScope, _ => RefreshItems());
        StackUp();
    }

    protected override void RefreshLocalizationFunction() => RefreshItems();

    protected override void UpdateFunction(float deltaTime)
    {
        _sinceRefresh += deltaTime;
        if (_sinceRefresh >= RefreshSeconds)
        {
            // Drops the surplus, so the interval is a minimum: frames of 0.1 s refresh every 0.3
            // s.
            _sinceRefresh = 0;
            _items.ForEach(static item => item.RefreshState());
        }
    }

    private void RefreshItems() => _items.ForEach(item => item.Show());

    private void OnModifyCoin(int currency)
    {
        foreach (var item in _items)
        {
            // Goes on after a match, so that floors sharing a currency all show the new count.
            if (item.Floor.Row.CurrencyID == currency)
            {
                item.RefreshCoinNum();
            }
        }
    }

    // The floors drop onto each other, the lowest first and the roof last.
    private void StackUp()
    {
        // Reversing puts the last floor at index 0 and the roof at the end. With seven floors the
        // roof starts after 7 × 0.04 = 0.28 s and lands at 0.48 s.
        foreach (var (index, storey) in _items.Prepend(Ui.Roof).Reverse().Index())
        {
            // Ends a drop still running from an earlier opening, which would otherwise move the
            // same floor against the new one.
            storey.KillTweens();
            storey.LocalPosition = new Vector2(0, -DropHeight);
            storey.TweenLocalY(0, DropSeconds).WithEase(Ease.OutBack).WithDelay(index * DropDelay).Unscaled();
        }
    }
}
