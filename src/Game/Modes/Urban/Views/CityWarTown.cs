/*
 * Paints the map from the visit that Show hands over; until then Draw does nothing. Draw lays down
 * the ground of every cell, then the piece's shadow, then goes through the cells again for
 * scenery, cloud and item. Messages subscribed in Show supply what changes: a cleared cell gets a
 * time in _clearedAt, whose age on _clock drives the lifting cloud, and new items and flares get
 * effect views. Those views are widgets of their own, not painted here, and Tick switches the
 * standby ones on and off with their items.
 */
namespace Game.Modes.Urban;

/// <summary>Draws a chapter's streets, houses, items and cloud around the board's origin.</summary>
public sealed class CityWarTown : Widget
{
    private const float Footing = 40;
    private const float TallestScenery = 250;
    private const float LiftSeconds = 0.55f;
    private const float LiftHeight = 90;
    private const float CloudSwell = 1.1f;
    private const float Bob = 5;

    private static readonly string[] Clouds = ["urban-cloud", "urban-cloud-wide", "urban-cloud-pink"];
    private static readonly Vector2 TileCentre = new(100, 100);
    private static readonly Vector2 ShadowSize = new(128, 44);
    private static readonly Color ShadowTint = new(0.23f, 0.15f, 0.4f, 0.25f);

    /// <summary>
    /// Times on _clock. An uncovered cell without an entry counts as fully lifted, so clouds that
    /// were gone before Show do not rise again.
    /// </summary>
    private readonly Dictionary<HexCell, float> _clearedAt = [];
    private readonly List<EffectView> _flares = [];
    private readonly List<(UrbanItem Item, EffectView View)> _standby = [];
    private CityWarSystem? _visit;
    private float _clock;

    public void Show(CityWarSystem visit, Scope owner)
    {
        _visit = visit;
        _clearedAt.Clear();
        MSG_CITYWAR_NEBELA_UPDATE.Listen(owner, OnCleared);
        MSG_CITY_WAR_ADD_NEW_ITEM.Listen(owner, (_, cell) => AddStandby(visit.itemManager.At(cell)));
        visit.Flared.Add(owner, flare => Flare(flare.Cell, flare.Effect));
        visit.itemManager.GetItems().ForEach(AddStandby);
        owner.Defer(() =>
        {
            _standby.ForEach(effect => effect.View.Destroy());
            _standby.Clear();
        });
    }

    protected override void Tick(float seconds)
    {
        _clock += seconds;
        foreach (var (item, view) in _standby)
        {
            view.Active = item is { IsDead: false, IsVisible: true };
        }
    }

    protected override void Draw(Painter painter)
    {
        if (_visit is not { Config.cells: var cells })
        {
            return;
        }

        // The ground has a pass of its own, since in a single loop the ground of a later cell
        // could paint over scenery already drawn beside it.
        for (var i = 0; i < cells.Count; i++)
        {
            if (Art.Get(cells[i].Ground) is { } ground)
            {
                painter.Draw(ground, new Rect(CityWarMap.GetCellCenterWorld(cells[i].coord) - TileCentre, ground.Size), Color.White);
            }
        }

        DrawShadow(painter, _visit.role.Position);
        for (var i = 0; i < cells.Count; i++)
        {
            DrawCell(painter, cells[i], _visit);
        }
    }

    private static void DrawStanding(Painter painter, string picture, Vector2 foot, float height, Color tint)
    {
        if (picture != "" && Art.Get(picture) is { } sprite)
        {
            // Only ever shrinks: a picture 500 high with a limit of 250 is halved, one 200 high
            // keeps its size. The foot is the middle of the lower edge.
            var size = sprite.Size * Math.Min(1, height / sprite.Size.Y);
            painter.Draw(sprite, new Rect(foot - size * new Vector2(0.5f, 1), size), tint);
        }
    }

    // Each cell has a shape and a place of its own, so that the bank does not look tiled.
    private static void DrawCloud(Painter painter, HexCell cell, Vector2 centre, float alpha)
    {
        // Built from the coordinates alone, so a cell keeps its cloud from one draw to the next.
        // Cell (2, 3) gives 14 + 39 + 30 = 83, and 83 % 3 = 2 picks the third picture.
        var seed = cell.X * 7 + cell.Y * 13 + cell.X * cell.Y * 5;
        if (Art.Get(Clouds[seed % Clouds.Length]) is { } cloud)
        {
            var offset = new Vector2(14 * MathF.Sin(seed), 10 * MathF.Cos(seed * 2));
            painter.Draw(cloud, Rect.FromCenter(centre + offset, cloud.Size * CloudSwell), Color.White with { A = alpha });
        }
    }

    private static void DrawShadow(Painter painter, Vector2 centre) =>
        painter.Fill(Rect.FromCenter(centre + new Vector2(0, Footing - 14), ShadowSize), ShadowSize.Y / 2, ShadowTint, ShadowTint);

    private void DrawCell(Painter painter, ChessLevelCellConfig cell, CityWarSystem visit)
    {
        var centre = CityWarMap.GetCellCenterWorld(cell.coord);
        var foot = centre + new Vector2(0, Footing);
        var wave = Comfort.ReducedMotion ? 0 : MathF.Sin(_clock * 2 + cell.coord.X * 1.7f + cell.coord.Y * 2.3f);
        // 0 is covered, 1 or more is gone. Halfway, 0.275 seconds after clearing, the cloud is at
        // half opacity and 90 * 0.25 = 22.5 higher, while the scenery already stands behind it.
        var lifted = visit.Fog.IsNebulaCovered(cell.coord) ? 0
            : _clearedAt.TryGetValue(cell.coord, out var since) ? (_clock - since) / LiftSeconds : 1;
        if (lifted > 0)
        {
            DrawStanding(painter, cell.Scenery, foot + new Vector2(0, 14), TallestScenery, Color.White);
        }

        if (lifted < 1)
        {
            DrawCloud(painter, cell.coord, centre + new Vector2(Bob * wave, -LiftHeight * lifted * lifted), 1 - lifted);
        }

        if (visit.itemManager.At(cell.coord) is { IsVisible: true } item)
        {
            DrawItem(painter, item, centre, wave);
        }
    }

    // Portals lie flat and barriers stand still; the rest bobs, to tell it from the scenery.
    private static void DrawItem(Painter painter, UrbanItem item, Vector2 centre, float wave)
    {
        var foot = centre + new Vector2(0, Footing);
        if (item.Type != UrbanItemLogicType.Portal)
        {
            DrawShadow(painter, centre);
            // 1 + wave runs from 0 to 2, so the item hovers 0 to 10 above its foot and never sinks
            // below it.
            foot.Y -= item.Config.Ignite == 1 || item.Type == UrbanItemLogicType.LockDoorForOneKey ? 0 : Bob * (1 + wave);
        }

        DrawStanding(painter, item.Config.ItemRes, foot, item.Config.Height, Color.White);
    }

    private void OnCleared(HexCell cell, int type)
    {
        // _clock moves only in Tick, so cells cleared between two ticks share one time and make
        // one sound together. The check has to come before this cell's own time is stored.
        if (!_clearedAt.ContainsValue(_clock))
        {
            SoundManager.GetInstance().PlayOneshotSound("cloud");
        }

        _clearedAt[cell] = _clock;
    }

    private void AddStandby(UrbanItem? item)
    {
        if (item is { Config.StandbyEffects: not "" })
        {
            _standby.Add((item, Place(WidgetBuilder.Create<EffectView>(this), item.Pos, item.Config.StandbyEffects)));
        }
    }

    private void Flare(HexCell cell, string effect)
    {
        // The pool grows only when every view is still playing, so overlapping flares do not cut
        // each other off.
        var view = _flares.Find(flare => !flare.IsPlaying);
        if (view == null)
        {
            _flares.Add(view = WidgetBuilder.Create<EffectView>(this));
        }

        Place(view, cell, effect).Play();
    }

    private static EffectView Place(EffectView view, HexCell cell, string effect)
    {
        view.Effect = effect;
        view.LocalPosition = CityWarMap.GetCellCenterWorld(cell) - new Vector2(0, Footing / 2);
        return view;
    }
}
