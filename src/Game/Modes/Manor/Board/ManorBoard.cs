/*
 * Draws the manor board and turns the signals of ManorMapSystem into motion. Show places
 * everything for one visit and subscribes to hops, payments and doublings until that visit's scope
 * ends. The handlers steer the view only by setting _goal; Tick eases the camera towards it, so a
 * new movement needs no camera code of its own. Input runs the other way: Tap turns a point into a
 * cell and hands the square there to ManorItemLogic, or raises ManorHouseTapped.
 */
namespace Game.Modes.Manor;

using Cell = (int X, int Y);

/// <summary>The board under a camera that follows the piece, and that the player may drag and zoom.</summary>
public sealed class ManorBoard : Widget
{
    private const float StartSize = 9.8f;
    private const float PinchMin = 7.3f;
    private const float PinchMax = 20;
    private const float FlightHeight = 320;
    private const float FollowRate = 4;
    private const long LookBackMilliseconds = 600;

    // The camera stays this much nearer to the middle than the piece, so that it shows the garden and not the sky.
    private static readonly Vector2 Lead = new(0.74f, 0.22f);
    private static readonly Rect Border = Rect.FromCenter(Vector2.Zero, new Vector2(3500, 3600));

    private readonly SceneCamera _camera = new(Border, StartSize) { pinchMin = PinchMin, pinchMax = PinchMax };
    private ManorBoardComponents _ui = null!;
    /// <summary>
    /// Where the camera is heading, in board coordinates. Hops, flights, drags and LookAtPiece
    /// overwrite one another here, and the last one wins.
    /// </summary>
    private Vector2 _goal;

    public Signal ManorHouseTapped { get; } = new();

    private static ManorMapSystem Game => ManorMapSystem.GetInstance();

    public void Show(Scope visit)
    {
        _ui.Face.Show(PlayerLook.Own, withVipBadge: false);
        _ui.Piece.Show(ManorMap.GetCellCenterWorld(ManorProxy.CurrentStorageHelper.GetRolePos()));
        _ui.Flyer.Active = false;
        LookAtPiece();
        // LookAtPiece only sets the goal; this jump spares the player a glide from the previous
        // position when a visit starts.
        _camera.LookAt(_goal);
        Refresh();
        MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Listen(visit, Refresh);
        Game.Hopping.Add(visit, cell => Hop(cell).OwnedBy(visit));
        Game.Paid.Add(visit, pay => ShowPay(pay.Cell, pay.Change));
        Game.Doubling.Add(visit, flight => Fly(flight.From, flight.To, visit));
        MSG_MANOR_GM.Listen(visit, _camera.SetPinch);
    }

    /// <summary>
    /// Squares with a smaller X + Y lie farther back and come first: (1, 0) with 1 goes before (0,
    /// 3) with 3. Tap relies on this order to find the front house.
    /// </summary>
    public void Refresh() => _ui.Squares.Show(
        [.. ManorProxy.CurrentStorageHelper.GetItems().OrderBy(square => square.X + square.Y).ThenBy(square => square.X)],
        (slot, square) => slot.Root.Show(square));

    public void LookAtPiece() => _goal = _ui.Piece.LocalPosition * Lead;

    protected override void OnBuilt()
    {
        _ui = ManorBoardComponents.Bind(this);
        _camera.Follow(_ui.Touch, Scope);
        // The goal is moved to where the drag has taken the camera, or Tick would pull it straight
        // back.
        _ui.Touch.Dragged.Add(_ => _goal = _camera.Position);
        _ui.Touch.onClick.Add(Tap);
        _ui.Face.Clicked.Add(LookAtPiece);
    }

    protected override void Tick(float seconds)
    {
        // The exponential makes the glide independent of the frame rate: a frame of 1/60 second
        // covers about 6% of the remaining way, and a full second about 98%, however it is divided
        // into frames.
        _camera.LookAt(Vector2.Lerp(_camera.Position, _goal, 1 - MathF.Exp(-FollowRate * seconds)));
        _camera.Show(_ui.World);

        // A piece that is out of sight leaves its face at the border.
        var piece = _ui.Piece.Position;
        _ui.Face.Active = !WorldRect.Contains(piece);
        _ui.Face.Position = _ui.Sight.WorldRect.ClosestPoint(piece);
    }

    private ManorItem? ItemAt(Cell cell) => _ui.Squares.FirstOrDefault(slot => slot.Root.Square.Cell() == cell)?.Root;

    private void Tap(Vector2 point)
    {
        if (Game.IsBusy)
        {
            return;
        }

        // A house rises over the cell behind its lot as well.
        var cell = ManorMap.WorldToCell(_ui.World.ToLocal(point) - _ui.World.LocalRect.Center);
        // The square on the cell itself goes first. Otherwise a plot or house answers for its lot
        // and for the cell diagonally behind it, so a lot at (3, 3) also takes a tap on (2, 2).
        // Where two match, the last is the one in front.
        var item = ItemAt(cell) ?? _ui.Squares.Select(slot => slot.Root).LastOrDefault(plot =>
            plot.Square.CollectionID > 0 && (plot.LotCell == cell || plot.LotCell == (cell.X + 1, cell.Y + 1)));
        if (item != null)
        {
            item.PlayPressAnimation();
            ManorItemLogic.OnClick(item.Square);
        }
        else if (ManorGround.IsManorHouse(cell))
        {
            ManorHouseTapped.Raise();
        }
    }

    private Tween Hop(Cell cell)
    {
        var to = ManorMap.GetCellCenterWorld(cell);
        _goal = to * Lead;
        return _ui.Piece.Hop(to).OnComplete(() =>
        {
            ItemAt(cell)?.PlayPressAnimation();
            SoundManager.GetInstance().PlayOneshotSound("notch");
        });
    }

    private void ShowPay(Cell cell, DropResultItem change)
    {
        Refresh();
        // Cell centres are measured from the middle of the board, hence the added centre, which
        // Tap subtracts on the way back.
        var point = _ui.World.ToWorld(_ui.World.LocalRect.Center + ManorMap.GetCellCenterWorld(cell));
        // A loss hurts the piece and shows a tip with the positive figure; a change of zero only
        // refreshes the squares.
        if (change.Count < 0)
        {
            _ui.Piece.PlayHurt();
            UICommonTools.ShowTips("manor_fined", -change.Count, Localization.Format(CurrencyHelper.GetCurrencyNameKey(change.ID)));
        }
        else if (change.Amount.GreaterThanZero)
        {
            DropPerformer.PlayCurrencyPerformance([change], point, hasCountFlutterUp: true);
            SoundManager.GetInstance().PlayOneshotSound("coin");
        }
    }

    private void Fly(RTSManorItem square, RTSManorItem building, Scope visit)
    {
        var seconds = ManorSuperDoublingGPController.FlightSeconds(square, building);
        var (from, to) = (ManorMap.GetCellCenterWorld(square.Cell()), ManorMap.GetCellCenterWorld(building.Cell()));
        Refresh();
        // Has to follow Refresh, which shows the new bonus at once; this hides it again until the
        // flyer lands.
        ItemAt(building.Cell())?.AwaitBonus(seconds);
        (_ui.Flyer.Active, _ui.FlyerText.Text) = (true, $"+{building.SuperDoubling}");
        // Camera and flyer share one path. The sine adds the arc: nothing at either end and the
        // full 320 halfway. The goal is set on each step, so a drag can't hold the camera during
        // the flight.
        Tween.Value(0, 1, seconds, share =>
        {
            _goal = Vector2.Lerp(from, to, share) * Lead;
            _ui.Flyer.LocalPosition = Vector2.Lerp(from, to, share) - new Vector2(0, FlightHeight * MathF.Sin(share * MathF.PI));
        }).WithEase(Ease.InOutQuad).OwnedBy(visit).OnComplete(() =>
        {
            _ui.Flyer.Active = false;
            SoundManager.GetInstance().PlayOneshotSound("upgrade");
            visit.After(LookBackMilliseconds, LookAtPiece);
        });
    }
}
