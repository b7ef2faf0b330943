/*
 * Draws the part of the mine around _topRow and maps canvas points to cells and back. Show ties
 * the board to one set of tilemaps, fills the wear cache and subscribes to the map's events for
 * the length of the visit; it has to run before any aiming or striking. Pointer events then go
 * through CellAt to ExplodeHintHelper or ExplodeHelper, and the map answers with events that start
 * effects, shudders, payouts and glides. Tick only advances the clock and the tutorial hand, while
 * Draw reads the map afresh.
 */
namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>Shows the mine's window, glides down with it, and turns presses into aiming and striking.</summary>
public sealed class MiningBoard : Widget
{
    private const float CellSize = 140;
    /// <summary>
    /// Leaves 56 units above the first full row, so the foot of the row above it stays in sight.
    /// </summary>
    private const float Headroom = 0.4f * CellSize;
    private const float GlideSeconds = 0.5f;
    private const float ShudderSeconds = 0.18f;
    private const uint DarkLots = 40;
    private const float Deepest = 0.62f;

    private static readonly Color Passed = new(0.16f, 0.1f, 0.3f, 0.55f);
    private static readonly Color Unworn = new(0.55f, 0.93f, 0.4f);

    // The light from above fades towards the foot of the window, and the seams of the rock differ in colour.
    private static readonly Color BlueSeam = new(0.78f, 0.96f, 1);
    private static readonly Color RedSeam = new(1, 0.84f, 0.9f);

    private static readonly string[] Buried =
    [
        "mine-dark-bone", "mine-dark-shell", "mine-dark-boot", "mine-dark-root",
        "mine-dark-crystal", "mine-dark-gear", "mine-dark-worm", "mine-dark-toy",
    ];

    private static readonly string[] Stones = ["mine-dark", "mine-dark-halves", "mine-dark-pebbles", "mine-dark-wedge"];

    /// <summary>
    /// The share of strength left, strictly between 0 and 1. Cells with whole or unbreakable soil
    /// have no entry, which is how DrawSoil knows to leave out the crack and the bar.
    /// </summary>
    private readonly Dictionary<Cell, float> _wear = [];
    private readonly List<EffectView> _effects = [];
    private readonly Action<Painter, Cell>[] _passes;
    private MiningBoardComponents _ui = null!;
    private MiningTilemaps? _map;
    private Cell? _hand;
    private (Cell Cell, float Until) _shudder;
    private float _clock;
    /// <summary>
    /// Row coordinate at the window's upper edge, below the headroom. It is fractional during a
    /// glide, and rows count upwards while the canvas counts downwards.
    /// </summary>
    private float _topRow;

    /// <summary>
    /// Each pass covers the whole window before the next begins. A treasure is painted from a
    /// single cell across its neighbours, so with all layers drawn cell by cell, later ground would
    /// cover parts of it.
    /// </summary>
    public MiningBoard() => _passes = [DrawGround, DrawTreasure, DrawSoil, DrawHint];

    /// <summary>
    /// While auto mining runs, the board takes neither presses nor drags.
    /// </summary>
    public override bool TakesPress => !MiningProxy.GetInstance().isFastMode;

    public override bool TakesDrag(PointerEvent pointer) => TakesPress;

    public override void OnPointerDown(PointerEvent pointer) => ShowHint(pointer.Position);

    public override void OnDrag(PointerEvent pointer) => ShowHint(pointer.Position);

    public override void OnClick(PointerEvent pointer) => Strike(pointer.Position);

    public override void OnEndDrag(PointerEvent pointer) => Strike(pointer.Position);

    public override void OnPointerUp(PointerEvent pointer) => HideHint();

    /// <summary>
    /// The fields are set first because NoteWear reads _map, and the wear of an earlier map is
    /// cleared before the new cells are noted.
    /// </summary>
    public void Show(MiningTilemaps map, Scope visit)
    {
        (_map, _topRow, _hand) = (map, map.clickBound.Y, TutorialHelper.ShowTutorial(map));
        _wear.Clear();
        foreach (var cell in map.bound.Cells)
        {
            NoteWear(cell);
        }

        map.Flared.Add(visit, flare => PlayEffect(flare.Cell, flare.Effect));
        map.Paid.Add(visit, pay => ShowPay(pay.Cell, pay.Granted));
        map.Damaged.Add(visit, OnDamaged);
        map.Scrolled.Add(visit, Glide);
        MSG_MINING_USE_BOMB.Listen(visit, OnStruck);
    }

    /// <summary>The middle of a cell on the canvas.</summary>
    public Vector2 PointOf(Cell cell) => ToWorld(AreaOf(cell).Center);

    public void ShowHint(Vector2 point)
    {
        // A cell for which IsTreasureComeOut holds gets no blast hint, and neither does a point
        // outside the reachable cells.
        if (CellAt(point) is { } cell && !TreasureHelper.IsTreasureComeOut(_map!, cell, out _, out _))
        {
            ExplodeHintHelper.ShowHint(_map!, cell);
        }
        else
        {
            HideHint();
        }
    }

    public void HideHint() => ExplodeHintHelper.HideHint(_map!);

    public void Strike(Vector2 point)
    {
        HideHint();
        if (CellAt(point) is { } cell)
        {
            ExplodeHelper.Explode(_map!, cell);
        }
    }

    protected override void OnBuilt() => _ui = MiningBoardComponents.Bind(this);

    protected override void Tick(float seconds)
    {
        _clock += seconds;
        _ui.Hand.Active = _hand != null;
        if (_hand is { } cell)
        {
            // The offset swings between 0.75 and 1.25 times (44, 56), so the hand seems to tap at
            // the cell.
            _ui.Hand.Position = PointOf(cell) + new Vector2(44, 56) * (1 + 0.25f * MathF.Sin(_clock * 6));
        }
    }

    protected override void Draw(Painter painter)
    {
        if (_map == null)
        {
            return;
        }

        painter.PushClip(LocalRect);
        // With _topRow at 10 and a height of 980 this gives 10 - 7 - 1 = 2. The extra row matters
        // below zero, where the cast rounds up: -10.5 - 7 becomes -17, yet part of row -18 is in
        // view.
        var bottom = (int)(_topRow - Size.Y / CellSize) - 1;
        foreach (var draw in _passes)
        {
            for (var y = (int)MathF.Ceiling(_topRow); y >= bottom; y--)
            {
                for (var x = 0; x < MiningTilemaps.Width; x++)
                {
                    draw(painter, (x, y));
                }
            }
        }

        painter.PopClip();
    }

    private void DrawGround(Painter painter, Cell cell)
    {
        var map = _map!;
        // Rows beneath the map's lowest one count as dark too, so the window's foot is filled even
        // where the dark layer has no tiles.
        var isDark = !map.dark.IsEmpty(cell) || cell.Y < map.bound.Lowest;
        if (isDark || !map.soil.IsEmpty(cell))
        {
            DrawDark(painter, cell);
        }
        else
        {
            DrawSprite(painter, "mine-tunnel", AreaOf(cell));
        }

        DrawSprite(painter, !isDark && !IsOpenAbove(cell) ? "mine-shade" : null, AreaOf(cell));
        DrawSprite(painter, isDark ? null : map.ornament[cell]?.Sprite, AreaOf(cell));
    }

    // Here and there something lies buried in the dark, for looks alone.
    private static string DarkGround(Cell cell)
    {
        // The lot depends on the cell alone, so the picture stays the same from frame to frame.
        // Casting to uint keeps the remainder from going negative. Of the 40 lots the first 8 pick
        // a buried thing, one in five, and the other 32 are shared evenly by the four stones.
        var lot = (uint)((cell.X * 73856093) ^ (cell.Y * 19349663));
        lot = (lot ^ (lot >> 13)) % DarkLots;
        return lot < Buried.Length ? Buried[lot] : Stones[lot % Stones.Length];
    }

    private void DrawDark(Painter painter, Cell cell)
    {
        var seam = Color.Lerp(BlueSeam, RedSeam, 0.5f + (0.5f * MathF.Sin(cell.Y * 0.7f)));
        // Brightness falls from 1 at _topRow to 0.62 one window height below; halfway down it is
        // 0.81. The clamp holds it there for rows outside that span.
        var light = float.Lerp(1, Deepest, Math.Clamp((_topRow - cell.Y) * CellSize / Size.Y, 0, 1));
        DrawSprite(painter, DarkGround(cell), AreaOf(cell), seam * new Color(light, light, light));
    }

    private bool IsOpenAbove(Cell cell) => _map!.IsOpen((cell.X, cell.Y + 1));

    private void DrawTreasure(Painter painter, Cell cell)
    {
        // A tile is drawn from here if its Size holds two numbers. The cell is the lower left
        // corner: a treasure of 2 by 3 at (1, -8) has its upper edge in row -6 and covers 280 by
        // 420 units.
        if (_map!.treasure[cell] is not { Size: [var width, var height] } tile)
        {
            return;
        }

        var area = AreaOf((cell.X, cell.Y + height - 1)) with { Width = CellSize * width, Height = CellSize * height };
        if (_map.light[cell] is { } light)
        {
            DrawSprite(painter, light.Sprite, area);
            // The light stays put while the treasure above it bobs by up to 8 units.
            area = area with { Y = area.Y - 8 * MathF.Abs(MathF.Sin(_clock * 4)) };
        }

        DrawSprite(painter, tile.Sprite, area);
    }

    // Soil in the dark shows as a faint shape, so that a way to the ore can be planned; a hollow there stays a surprise.
    private void DrawSoil(Painter painter, Cell cell)
    {
        var map = _map!;
        var area = AreaOf(cell);
        if (!map.dark.IsEmpty(cell))
        {
            // The treasure pass has already painted here, so dark ground goes over it again and a
            // glint is all that gives it away.
            if (!map.treasure.IsEmpty(cell))
            {
                DrawDark(painter, cell);
            }

            DrawSprite(painter, map.ore.IsEmpty(cell) && map.treasure.IsEmpty(cell) ? null : "mine-glint", area);
            return;
        }

        if (cell == _shudder.Cell && _clock < _shudder.Until)
        {
            // The swing shrinks with the time left, from about 7 units at the blow to 0, so the
            // soil comes to rest without a jump.
            area = area with { X = area.X + 40 * (_shudder.Until - _clock) * MathF.Sin(_clock * 90) };
        }

        DrawSprite(painter, map.soil[cell]?.Sprite, area);
        DrawSprite(painter, !map.soil.IsEmpty(cell) && IsOpenAbove(cell) ? "mine-moss" : null, area);
        DrawSprite(painter, map.ore[cell]?.Sprite, area);
        DrawSprite(painter, map.soil.IsEmpty(cell) || map.treasure.IsEmpty(cell) ? null : "mine-glint", area);
        if (!map.soil.IsEmpty(cell) && _wear.TryGetValue(cell, out var left))
        {
            DrawSprite(painter, "mine-crack", area);
            var bar = new Rect(area.X + 24, area.Y + CellSize - 34, CellSize - 48, 18);
            painter.Fill(bar, 9, Passed with { A = 1 }, Passed with { A = 1 });
            // The inner bar is 84 units at full strength; with 3 of 4 points left it is 63 wide.
            painter.Fill(new Rect(bar.X + 4, bar.Y + 4, (bar.Width - 8) * left, 10), 5, Unworn, Unworn);
        }
    }

    // The rows that the window has passed are out of reach.
    private void DrawHint(Painter painter, Cell cell)
    {
        DrawSprite(painter, _map!.hint[cell]?.Sprite, AreaOf(cell));
        // The strip spans the full width, so it is painted from column 0 alone. Painting it for
        // every column would stack the translucent colour.
        if (cell.X == 0 && cell.Y >= _map.clickBound.Y)
        {
            painter.Fill(AreaOf(cell) with { Width = Size.X }, 0, Passed, Passed);
        }
    }

    /// <summary>
    /// A missing name or sprite draws nothing, and callers lean on that by passing null for
    /// whatever should not show.
    /// </summary>
    private static void DrawSprite(Painter painter, string? name, Rect area, Color? tint = null)
    {
        if (!string.IsNullOrEmpty(name) && Art.Get(name) is { } sprite)
        {
            painter.Draw(sprite, area, tint ?? Color.White);
        }
    }

    /// <summary>
    /// With _topRow at 10, cell (2, 9) starts 280 units from the left and 56 from the top.
    /// </summary>
    private Rect AreaOf(Cell cell) =>
        new(LocalRect.X + cell.X * CellSize, LocalRect.Y + Headroom + (_topRow - cell.Y - 1) * CellSize, CellSize, CellSize);

    /// <summary>
    /// The inverse of AreaOf. Floor, unlike a plain cast, puts a point just left of the board in
    /// column -1, which the bounds can reject, instead of column 0. Null stands for no map or a
    /// cell out of reach.
    /// </summary>
    private Cell? CellAt(Vector2 point)
    {
        var local = (ToLocal(point) - new Vector2(LocalRect.X, LocalRect.Y + Headroom)) / CellSize;
        Cell cell = ((int)MathF.Floor(local.X), (int)MathF.Floor(_topRow - local.Y));
        return _map != null && _map.clickBound.Contains(cell) && _map.bound.Contains(cell) ? cell : null;
    }

    private void NoteWear(Cell cell)
    {
        _wear.Remove(cell);
        // Any old entry is already gone, so soil that is dug out or whole again simply ends up
        // without one.
        if (_map!.soil[cell] is { } soil && SoilHelper.GetHp(_map.soil, cell) is var hp && hp > 0 && hp < soil.Hp)
        {
            _wear[cell] = (float)hp / soil.Hp;
        }
    }

    private void OnDamaged(Cell cell)
    {
        NoteWear(cell);
        _shudder = (cell, _clock + ShudderSeconds);
    }

    private void OnStruck(int toolId, int spent)
    {
        // Asked again after each strike, since the tutorial may now point elsewhere or be over.
        _hand = TutorialHelper.ShowTutorial(_map!);
        SoundManager.GetInstance().PlayOneshotSound(Rows<BombConfig>.Get(toolId).Sound);
        if (toolId != GameConstants.CURRENCY_TYPE_PICKAXE && !Comfort.ReducedMotion)
        {
            Parent!.Shake(new Vector2(12), 0.25f);
        }
    }

    private void Glide()
    {
        // Stops a glide still under way, as two tweens would fight over _topRow.
        Tween.KillAll(this);
        this.TweenValue(it => it._topRow, (it, row) => it._topRow = row, _map!.clickBound.Y, GlideSeconds).WithEase(Ease.OutCubic);
    }

    private void ShowPay(Cell cell, DropResult granted)
    {
        SoundManager.GetInstance().PlayOneshotSound("ore");
        DropPerformer.PlayCurrencyPerformance(granted.Items, PointOf(cell), hasCountFlutterUp: true);
        DropPerformer.PlayItemPerformance(granted.Items, PointOf(cell));
    }

    private void PlayEffect(Cell cell, string effect)
    {
        // Effects that have finished are used again; a new view is made only when all are playing.
        var view = _effects.Find(idle => !idle.IsPlaying);
        if (view == null)
        {
            _effects.Add(view = WidgetBuilder.Create<EffectView>(this));
            view.Size = new Vector2(CellSize);
        }

        view.Effect = effect;
        view.Position = PointOf(cell);
        view.Play();
    }
}
