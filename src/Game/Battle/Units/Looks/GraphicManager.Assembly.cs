/*
 * Builds a look in the constructors and leaves the result in fields that the rest of the class
 * works on. Each constructor first gets its node and collider, then either lays a bare box over a
 * house or goes through ShowFigure or ShowPictures to Show. A house therefore keeps _picture,
 * _group, _shadow and Motion null, and code using them must allow for that.
 */
namespace Game.Battle;

public sealed partial class GraphicManager
{
    public const string ShadowLayer = "MiddleSpoilLayer2";

    // The values of the column "GraphicType"; a house needs none.
    public const int PlainPicture = 0;
    public const int FigurePicture = 1;
    public const int FramePictures = 2;

    private const float GiantFromHeight = 6;
    private const float ShadowWidthShare = 1.5f;
    private const float ShadowFlatness = 0.2f;

    private Visual? _picture;
    private SortingGroup? _group;
    private SpriteRenderer? _shadow;

    /// <summary>The look that a unit's row names.</summary>
    public GraphicManager(SpriteRow row, Node parent)
        : this(row.ResourcesName, parent)
    {
        if (row.GraphicType is PlainPicture or FramePictures)
        {
            ShowPictures(row.ResourcesName);
        }
        else
        {
            ShowFigure(UnitLook.Find(row.ResourcesName) ?? new UnitLook(row.ResourcesName));
        }
    }

    public GraphicManager(UnitLook look, Node parent)
        : this(look.ID, parent) => ShowFigure(look);

    /// <summary>An unseen look laid over a house of the map.</summary>
    public GraphicManager(IBuilding building, Node parent)
        : this("dummy_building", parent) => SetBox(building.bound.Offset(-go.Position));

    private GraphicManager(string name, Node parent)
    {
        go = new Node(name, parent);
        Collider = go.Add(new BoxCollider { Enabled = false });
    }

    private void ShowFigure(UnitLook look)
    {
        var figure = new Figure(look.FigureName) { Facing = Facing.Left };
        var size = figure.Size / Visual.PixelsPerUnit * look.Scale;

        // A flyer hangs from a point in its middle or at its top, where all others stand on their lowest point.
        var below = figure.Model is { } model ? (model.Extent.MaxY - model.Foot.Y) / model.Extent.Height * size.Y : 0;
        // The look's own build wins; by height alone a unit becomes Giant from 6 units, scale
        // included, and never Flyer.
        var build = look.Build ?? (size.Y >= GiantFromHeight ? UnitBuild.Giant : UnitBuild.Small);
        // The box starts as far under the node as the model reaches below its foot. With MaxY 50,
        // Foot.Y 0, a model height of 150 and a look 3 units high, that is 50 / 150 * 3 = 1, so
        // the box spans -1 to 2.
        Show(figure, look, build, new Rect(-size.X / 2, -below, size.X, size.Y));
        figure.Finished.Add(OnClipFinished);
        if (build == UnitBuild.Giant)
        {
            _flashes = Comfort.LargeFlashes;
            figure.Event.Add(OnFootfall);
        }
    }

    private void ShowPictures(string names)
    {
        // Names without a picture drop out, so "a&b" with b missing leaves one frame and no
        // animation.
        Sprite[] frames = [.. names.Split('&').Select(Art.Find).OfType<Sprite>()];
        var renderer = new SpriteRenderer(frames.FirstOrDefault()) { Pivot = new Vector2(0.5f, 1) };
        var size = (renderer.Sprite?.Size ?? Vector2.Zero) / Visual.PixelsPerUnit;
        Show(renderer, new UnitLook(names), UnitBuild.Small, new Rect(-size.X / 2, 0, size.X, size.Y));
        if (frames.Length > 1)
        {
            renderer.Node.Add(new SpriteRendererAnim(frames));
        }
    }

    private void Show(Visual picture, UnitLook look, UnitBuild build, Rect extent)
    {
        // Girth changes only the box; the mouth is still measured on the full extent. An extent
        // from -2 to 2 with girth 0.5 gives a box from -1 to 1.
        var box = extent with { X = extent.X * look.Girth, Width = extent.Width * look.Girth };
        SetBox(box, new Vector2(extent.X * look.MouthX, extent.Y + (extent.Height * look.MouthY)));
        _group = new Node("stand", go).Add(new SortingGroup { SortsByFoot = true });
        SetSortingLayer(GameConstants.Game_Sorting_Layer_SpriteBaseLayer);
        var body = new Node("body", _group.Node) { LocalPosition = box.Center };
        // The two offsets cancel out, so the picture stays in place while a turn of the body
        // pivots on the middle of the box.
        _picture = new Node("picture", body) { LocalPosition = -box.Center, LocalScale = new Vector2(look.Scale) }.Add(picture);
        picture.Color = Battlefield.Level?.FigureTint ?? Color.White;
        if (build != UnitBuild.Flyer)
        {
            // A box 2 units wide gets a shadow 3 wide and 0.6 high.
            var size = new Vector2(1, ShadowFlatness) * box.Width * ShadowWidthShare * Visual.PixelsPerUnit;
            _shadow = new Node("shadow", go).Add(new SpriteRenderer("fx-shadow") { Size = size, SortingLayer = ShadowLayer });
        }

        Motion = new UnitMotion(build, _group.Node, body, _shadow?.Node);
    }

    private void SetBox(Rect box, Vector2? mouth = null)
    {
        (Collider.Size, Collider.Offset) = (box.Size, box.Center);
        Mounts = new DummyConfig(go, box, mouth ?? box.Center);
    }
}
