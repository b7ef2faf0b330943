namespace Game.Home;

/// <summary>
/// The entries along one edge of the street. Hidden ones leave no gap; what does not fit into the column is folded away behind an arrow
/// that carries their red points, and unfolds into a tray towards the middle, which starts lower to stay clear of the task bar
/// and the news. The next tap folds it again.
/// </summary>
public sealed class EntranceSide : Widget
{
    public const int ColumnLength = 5;

    private const float MoveSeconds = 0.2f;
    private const float EntryDistance = 40;
    private const float EntryDelay = 0.04f;
    private const float RevealSeconds = 8;
    private const float TrayPadding = 16;
    private const float TrayTop = 180;

    private static readonly Vector2 Cell = new(132, 136);

    private readonly List<EntranceEntry> _entries = [];
    private bool _isUnfolded;
    private Tween? _refolding;

    public bool OnRight { get; set; }

    private float Inwards => OnRight ? -1 : 1;

    private EntranceSideComponents Parts => field ??= EntranceSideComponents.Bind(this);

    public void Add(EntranceEntry entry)
    {
        _entries.Add(entry);
        entry.Attach(EntranceButtonComponents.Create(Parts.Buttons).Root);
        entry.Button.Active = false;
        entry.ShownChanged.Add(() => Arrange(animated: true));
    }

    /// <summary>Slides the buttons in from the edge, one after the other.</summary>
    public void Enter()
    {
        _isUnfolded = false;
        Arrange(animated: false);
        foreach (var (index, button) in _entries.Select(entry => entry.Button).Where(button => button.Active).Index())
        {
            var place = button.LocalPosition;
            button.Alpha = 0;
            button.LocalPosition = place with { X = place.X - Inwards * EntryDistance };
            Glide(button, place, index * EntryDelay);
        }
    }

    /// <summary>Unfolds the side for a while if the entry is folded away; an idle player gets the street back.</summary>
    public void Reveal(EntranceEntry entry)
    {
        if (_entries.Contains(entry) && entry is { IsShown: true, Button.Active: false })
        {
            SetUnfolded(true);
            _refolding = Tween.Timer(RevealSeconds, () => SetUnfolded(false)).Unscaled().OwnedBy(Scope);
        }
    }

    /// <summary>Where the currencies of a shown entry land: on its button or, while that is folded away, on the arrow.</summary>
    public CoinFlying CatcherOf(EntranceEntry entry) => entry.Button.Active ? entry.Button.Coins : Parts.Arrow.GetOrAdd<CoinFlying>();

    protected override void OnBuilt()
    {
        Parts.Fold.Clicked.Add(() => SetUnfolded(!_isUnfolded));
        CanvasRoot.Main.Pointer.Released.Add(Scope, FoldAfterTap);
        Parts.FoldedRedpoint.Watch(() => RedpointNode.PointFor(_entries.Exists(IsRedButFolded), _entries.Exists(IsLitButFolded)));
    }

    private static bool IsLitButFolded(EntranceEntry entry) =>
        entry is { IsShown: true, Button: { Active: false, Redpoint.ActiveValue: true } };

    private static bool IsRedButFolded(EntranceEntry entry) =>
        IsLitButFolded(entry) && entry.Button.Redpoint.PointType == RedpointNode.ePointType.Redpoint;

    private static void Glide(Widget button, Vector2 place, float delay) =>
        new Sequence().With(button.TweenLocalPosition(place, MoveSeconds).WithEase(Ease.OutCubic)).With(button.TweenAlpha(1, MoveSeconds))
            .WithDelay(delay).WithTarget(button).Unscaled();

    // A guide may be pointing at an unfolded entry.
    private void FoldAfterTap(PointerEvent pointer)
    {
        if (_isUnfolded && pointer.Hit != Parts.Tray && pointer.Hit?.IsBelow(Parts.Fold) != true && !UIManager.GetInstance().InTutorial)
        {
            SetUnfolded(false);
        }
    }

    private void SetUnfolded(bool isUnfolded)
    {
        _refolding?.Kill();
        _isUnfolded = isUnfolded;
        Arrange(animated: true);
    }

    private void Arrange(bool animated)
    {
        var folded = Math.Max(0, _entries.Count(entry => entry.IsShown) - ColumnLength);
        var columns = Math.Max(1, (folded + ColumnLength - 1) / ColumnLength);
        var rows = (folded + columns - 1) / columns;
        var shown = 0;
        foreach (var entry in _entries)
        {
            var fits = entry.IsShown && (_isUnfolded || shown < ColumnLength);
            Move(entry.Button, fits, PlaceOf(shown, columns), animated);
            shown += entry.IsShown ? 1 : 0;
        }

        Parts.Fold.Active = folded > 0;
        Parts.Fold.Means(_isUnfolded);
        Parts.Fold.Sound = _isUnfolded ? "toggle-off" : "toggle";
        Parts.Arrow.LocalRotation = Inwards * (_isUnfolded ? -90 : 90);
        Parts.Tray.Active = folded > 0 && _isUnfolded;
        Parts.Tray.Width = columns * Cell.X;
        Parts.Tray.Height = rows * Cell.Y + TrayPadding;
        Parts.Tray.LocalPosition = new Vector2(Inwards * (columns + 1) * Cell.X / 2, TrayTop);
        Parts.FoldedRedpoint.ActiveValue &= !_isUnfolded;
    }

    private Vector2 PlaceOf(int index, int trayColumns)
    {
        var (row, column) = Math.DivRem(index - ColumnLength, trayColumns);
        return index < ColumnLength
            ? new Vector2(0, index * Cell.Y)
            : new Vector2(Inwards * (column + 1) * Cell.X, TrayTop + TrayPadding + row * Cell.Y);
    }

    private static void Move(Widget button, bool isVisible, Vector2 place, bool animated)
    {
        button.KillTweens();
        if (!button.Active || !animated)
        {
            button.LocalPosition = place;
            button.Alpha = animated ? 0 : 1;
        }

        button.Active = isVisible;
        if (isVisible && animated)
        {
            Glide(button, place, delay: 0);
        }
    }
}
