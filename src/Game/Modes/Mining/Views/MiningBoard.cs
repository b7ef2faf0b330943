using System.Numerics;

namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>Shows the mine's window, glides down with it, and turns presses into aiming and striking.</summary>
public sealed class MiningBoard : Widget
{
    private const float CellSize = 140;
    private const float Headroom = 0.4f * CellSize;
    private const float GlideSeconds = 0.5f;
    private const float ShudderSeconds = 0.18f;

    private static readonly Color Passed = new(0.16f, 0.1f, 0.3f, 0.55f);
    private static readonly Color InReach = new(0.55f, 0.93f, 0.4f, 0.5f);
    private static readonly Color OutOfReach = new(0.96f, 0.34f, 0.31f, 0.45f);

    private readonly Dictionary<Cell, float> _wear = [];
    private readonly List<EffectView> _effects = [];
    private MiningBoardComponents _ui = null!;
    private MiningTilemaps? _map;
    private List<(Cell Cell, int Attack)> _hint = [];
    private Color _hintColor;
    private Cell? _hand;
    private (Cell Cell, float Until) _shudder;
    private float _clock;
    private float _topRow;

    public override bool TakesPress => !MiningProxy.GetInstance().isFastMode;

    public override bool TakesDrag(PointerEvent pointer) => TakesPress;

    public override void OnPointerDown(PointerEvent pointer) => ShowHint(pointer.Position);

    public override void OnDrag(PointerEvent pointer) => ShowHint(pointer.Position);

    public override void OnClick(PointerEvent pointer) => Strike(pointer.Position);

    public override void OnEndDrag(PointerEvent pointer) => Strike(pointer.Position);

    public override void OnPointerUp(PointerEvent pointer) => HideHint();

    public void Show(MiningTilemaps map, Scope visit)
    {
        (_map, _topRow, _hand) = (map, map.WindowTop, SoilHelper.AdvanceTutorial(map));
        _wear.Clear();
        foreach (var cell in MiningTilemaps.Between(0, map.Saved.BoundHeight))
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
        HideHint();
        if (CellAt(point) is { } cell && _map!.light.IsEmpty(cell))
        {
            _hint = BombConfig.Selected.Targets(_map, cell);
            _hintColor = SoilHelper.IsSoilTileVisible(_map, cell) ? InReach : OutOfReach;
        }
    }

    public void HideHint() => _hint.Clear();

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
        var top = (int)MathF.Ceiling(_topRow);
        var bottom = (int)(_topRow - Size.Y / CellSize) - 1;
        for (var y = top; y >= bottom; y--)
        {
            DrawRow(painter, y);
        }

        foreach (var (cell, _) in _hint)
        {
            painter.Fill(AreaOf(cell), 18, _hintColor, _hintColor);
        }

        painter.PopClip();
    }

    private void DrawRow(Painter painter, int y)
    {
        var map = _map!;
        for (var x = 0; x < MiningTilemaps.Width; x++)
        {
            var isDark = !map.dark.IsEmpty((x, y)) || y < map.Saved.BoundHeight;
            DrawSprite(painter, isDark || !map.soil.IsEmpty((x, y)) ? "mine-dark" : "mine-tunnel", AreaOf((x, y)));
            DrawSprite(painter, isDark ? null : map.ornament[(x, y)]?.Sprite, AreaOf((x, y)));
        }

        for (var x = 0; x < MiningTilemaps.Width; x++)
        {
            DrawTreasure(painter, (x, y));
        }

        for (var x = 0; x < MiningTilemaps.Width; x++)
        {
            DrawSoil(painter, (x, y));
        }

        if (y >= map.WindowTop)
        {
            painter.Fill(AreaOf((0, y)) with { Width = Size.X }, 0, Passed, Passed);
        }
    }

    private void DrawTreasure(Painter painter, Cell cell)
    {
        if (_map!.treasure[cell] is not { Width: > 0 } tile)
        {
            return;
        }

        var area = AreaOf(cell) with { Width = CellSize * tile.Width };
        if (_map.light[cell] is { } light)
        {
            DrawSprite(painter, light.Sprite, area);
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
            DrawSprite(painter, map.treasure.IsEmpty(cell) ? null : "mine-dark", area);
            DrawSprite(painter, map.ore.IsEmpty(cell) && map.treasure.IsEmpty(cell) ? null : "mine-glint", area);
            return;
        }

        if (cell == _shudder.Cell && _clock < _shudder.Until)
        {
            area = area with { X = area.X + 40 * (_shudder.Until - _clock) * MathF.Sin(_clock * 90) };
        }

        DrawSprite(painter, map.soil[cell]?.Sprite, area);
        DrawSprite(painter, map.ore[cell]?.Sprite, area);
        DrawSprite(painter, map.soil.IsEmpty(cell) || map.treasure.IsEmpty(cell) ? null : "mine-glint", area);
        if (!map.soil.IsEmpty(cell) && _wear.TryGetValue(cell, out var left))
        {
            DrawSprite(painter, "mine-crack", area);
            var bar = new Rect(area.X + 24, area.Y + CellSize - 34, CellSize - 48, 18);
            painter.Fill(bar, 9, Passed with { A = 1 }, Passed with { A = 1 });
            painter.Fill(new Rect(bar.X + 4, bar.Y + 4, (bar.Width - 8) * left, 10), 5, InReach with { A = 1 }, InReach with { A = 1 });
        }
    }

    private static void DrawSprite(Painter painter, string? name, Rect area)
    {
        if (!string.IsNullOrEmpty(name) && Art.Get(name) is { } sprite)
        {
            painter.Draw(sprite, area, Color.White);
        }
    }

    private Rect AreaOf(Cell cell) =>
        new(LocalRect.X + cell.X * CellSize, LocalRect.Y + Headroom + (_topRow - cell.Y - 1) * CellSize, CellSize, CellSize);

    private Cell? CellAt(Vector2 point)
    {
        var local = (ToLocal(point) - new Vector2(LocalRect.X, LocalRect.Y + Headroom)) / CellSize;
        Cell cell = ((int)MathF.Floor(local.X), (int)MathF.Floor(_topRow - local.Y));
        return _map != null && _map.IsInWindow(cell) ? cell : null;
    }

    private void NoteWear(Cell cell)
    {
        _wear.Remove(cell);
        if (_map!.soil[cell] is { } soil && _map.soil.GetHp(cell) is var hp && hp > 0 && hp < soil.Hp)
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
        _hand = SoilHelper.AdvanceTutorial(_map!);
        SoundManager.GetInstance().PlayOneshotSound(Rows<BombConfig>.Get(toolId).Sound);
        if (toolId != GameConstants.CURRENCY_TYPE_PICKAXE && !Comfort.ReducedMotion)
        {
            Parent!.Shake(new Vector2(12), 0.25f);
        }
    }

    private void Glide()
    {
        Tween.KillAll(this);
        this.TweenValue(() => _topRow, row => _topRow = row, _map!.WindowTop, GlideSeconds).WithEase(Ease.OutCubic);
    }

    private void ShowPay(Cell cell, DropResult granted)
    {
        SoundManager.GetInstance().PlayOneshotSound("ore");
        DropPerformer.PlayCurrencyPerformance(granted.Items, PointOf(cell), hasCountFlutterUp: true);
        DropPerformer.PlayItemPerformance(granted.Items, PointOf(cell));
    }

    private void PlayEffect(Cell cell, string effect)
    {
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
