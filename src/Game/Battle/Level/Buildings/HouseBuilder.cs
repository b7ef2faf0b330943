/*
 * Everything happens in the constructor, which walks the layers of the house and hangs each new
 * piece on the newest floor node. A storey becomes one piece per room, with its own picture, room
 * graphic and perhaps glass, while a roof or trim becomes one piece that shows the figure with the
 * other groups hidden. The lists grow along the way and later pieces read them, so the layers have
 * to arrive from the ground up, each trim after the layer it hangs on.
 */
namespace Game.Battle;

/// <summary>Cuts a house's drawing into the nodes of its pieces, as table "house_part" says.</summary>
public sealed class HouseBuilder
{
    private readonly FigureModel _model;
    private readonly Color _tint;

    public HouseBuilder(FigureModel model, Color tint, Node house)
    {
        (_model, _tint) = (model, tint);
        foreach (var part in HousePart.Of(model.Name))
        {
            if (part.Kind != HousePartKind.Trim)
            {
                // Trim opens no floor and so shares the node and row of the layer before it; as
                // the first layer it would find Floors empty and AddPiece would throw.
                Floors.Add((new Node(part.Groups[0], house), ToHouse(part.Front).Y));
            }

            if (part.Kind == HousePartKind.Storey)
            {
                AddStorey(part);
            }
            else
            {
                AddFigurePiece(part);
            }
        }
    }

    /// <summary>A node for each layer from the ground up, with the height it stands at; all lie on the house's foot.</summary>
    public List<(Node Node, float Height)> Floors { get; } = [];

    public List<BuildingElement> Elements { get; } = [];

    public List<Room> Rooms { get; } = [];

    public List<Visual> Pictures { get; } = [];

    private int Row => Floors.Count - 1;

    private void AddStorey(HousePart storey)
    {
        foreach (var (column, front) in storey.RoomFronts().Index())
        {
            var node = AddPiece(front, Row == 0 ? ElementType.Foundation : ElementType.Bearing);
            var picture = node.Add(new BlockPicture(_model, storey, front) { Color = _tint });
            // The glass is a child of the piece, so the pane is shifted from house to piece
            // coordinates: a pane at x 2.5 on a piece centred at 2 lands at 0.5.
            var glass = storey.WindowIn(front) is { } pane ? new RoomGlass(node, ToHouse(pane).Offset(-node.LocalPosition)) : null;
            // Rooms.Count is read both times before the add, so the room's id, the id its graphic
            // reports and its index in Rooms agree.
            Rooms.Add(new Room(Rooms.Count, column, Row, node.Add(new RoomGraphic(Rooms.Count, picture, glass))));
            Pictures.Add(picture);
        }
    }

    private void AddFigurePiece(HousePart part)
    {
        var node = AddPiece(part.Front, part.Kind == HousePartKind.Trim ? ElementType.Trim : ElementType.Roof);
        // The figure is laid out from the house's foot, so this node undoes the piece's offset;
        // without it the drawing would be shifted by the box's centre.
        var figure = new Node("picture", node) { LocalPosition = -node.LocalPosition }.Add(new Figure(_model.Name) { Color = _tint });
        figure.KeepColors("lit-*");
        var root = _model.Drawing.IndexOf("root");
        foreach (var group in _model.Bones.Where(group => group.Parent == root))
        {
            figure.SetVisible(group.Name, part.Groups.Contains(group.Name));
        }

        Pictures.Add(figure);
    }

    private Node AddPiece(Rect front, ElementType type)
    {
        var box = ToHouse(front);
        var node = new Node(type.ToString(), Floors[^1].Node) { LocalPosition = box.Center };
        Elements.Add(node.Add(new BuildingElement(type, Row, box)));
        return node;
    }

    private Rect ToHouse(Rect drawn)
    {
        // The foot becomes the origin and y is flipped, since the drawing counts downwards: at a
        // scale of 0.01, a point 200 units above the foot comes out at height 2.
        var scale = _model.Scale / Visual.PixelsPerUnit;
        return drawn.Transform(Matrix3x2.CreateTranslation(-_model.Foot) * Matrix3x2.CreateScale(scale, -scale));
    }
}
