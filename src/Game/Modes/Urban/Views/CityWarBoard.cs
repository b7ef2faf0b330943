namespace Game.Modes.Urban;

/// <summary>Looks at a chapter's town through the visit's camera, and turns gestures into moves.</summary>
public sealed class CityWarBoard : Widget
{
    private static readonly Vector2 PieceLift = new(0, 62);

    private CityWarSystem? _visit;

    public GestureController Surface => Parts.Surface;

    /// <summary>Where the piece is on the canvas.</summary>
    public Vector2 PiecePoint => Parts.Town.ToWorld(_visit?.role.Position ?? Vector2.Zero);

    private CityWarBoardComponents Parts => field ??= CityWarBoardComponents.Bind(this);

    /// <summary>The middle of a cell on the canvas.</summary>
    public Vector2 PointOf(HexCell cell) => Parts.Town.ToWorld(CityWarMap.GetCellCenterWorld(cell));

    public void Show(CityWarSystem visit, Scope owner)
    {
        _visit = visit;
        Parts.Sky.Show($"urban-{Rows<UrbanChapterItem>.Get(visit.ChapterID).WarMapRes}-sky");
        Parts.Town.Show(visit, owner);
        Parts.Piece.ShowRole(Player.GetInstance().CurrentRoleID);
        Surface.onClick.Add(owner, point => visit.OnClick(CellAt(Parts.Town.ToLocal(point), visit)));
        visit.camera.Follow(Surface, owner);
        Tick(0);
    }

    protected override void Tick(float seconds)
    {
        if (_visit is not { camera: var camera, role: var role })
        {
            return;
        }

        camera.Show(Parts.Town);
        Parts.Piece.LocalPosition = role.Position - PieceLift;
        Parts.Piece.Facing = role.FacesLeft ? Facing.Left : Facing.Right;
        var motion = role.IsMoving ? "walk" : "idle";
        if (Parts.Piece.Motion != motion)
        {
            Parts.Piece.Motion = motion;
        }
    }

    // An item's head reaches into the row behind it. Where nobody could walk anyway, a tap there means the item.
    private static HexCell CellAt(Vector2 point, CityWarSystem visit)
    {
        var (cell, inFront) = (CityWarMap.WorldToCell(point), CityWarMap.WorldToCell(point + PieceLift));
        var isOpen = visit.Config.IsWalkable(cell) && !visit.Fog.IsNebulaCovered(cell);
        return !isOpen && visit.itemManager.At(inFront) is { IsVisible: true } ? inFront : cell;
    }
}
