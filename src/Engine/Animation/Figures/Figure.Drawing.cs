namespace Engine.Animation;

// From the clips to the pose, and from the pose to the picture.
public sealed partial class Figure
{
    private const string AlwaysOverlay = "always";
    private const float ShutBelow = 0.28f;
    private const float ThinnestLid = 0.15f;

    private Matrix3x2[] _matrices = [];

    /// <summary>Whether the part made by <see cref="Split"/> draws itself; otherwise the figure is drawn in one.</summary>
    public bool IsSplit { get; set; }

    internal int SplitPiece { get; private set; }

    private Matrix3x2 DrawingToArt => Matrix3x2.CreateTranslation(-Model!.Foot)
        * Matrix3x2.CreateScale((Facing ?? Model.Faces) == Model.Faces ? Model.Scale : -Model.Scale, Model.Scale);

    /// <summary>Hands a bone and all that is drawn after it to a second visual, so that something else can be sorted in between.</summary>
    public Visual Split(string firstFrontBone)
    {
        var bone = Model?.Drawing.IndexOf(firstFrontBone) ?? -1;
        SplitPiece = Model?.Drawing.Pieces.TakeWhile(piece => bone < 0 || piece.Group < bone).Count() ?? 0;
        IsSplit = true;
        return Node.Add(new FigureFront(this) { SortingLayer = SortingLayer, Order = Order + 2, SortsByFoot = SortsByFoot });
    }

    public override void Draw(Painter painter) => DrawPieces(painter, 0, IsSplit ? SplitPiece : int.MaxValue);

    internal void DrawPieces(Painter painter, int first, int end)
    {
        if (Model is null)
        {
            return;
        }

        using var shading = Shade(painter);
        EnsurePosed();
        var drawing = _skinDrawing ?? Model.Drawing;
        var color = Tint;
        var toScreen = DrawingToArt * painter.Transform;
        for (var i = first; i < Math.Min(end, drawing.Pieces.Length); i++)
        {
            var bone = drawing.Pieces[i].Group;
            var pose = _poses[bone];
            var squint = Matrix3x2.CreateScale(1, Math.Max(pose.Squint, ThinnestLid), drawing.Groups[bone].Pivot);
            painter.Transform = (pose.Squint == 1 ? _matrices[bone] : squint * _matrices[bone]) * toScreen;
            var tint = (pose.Squint < ShutBelow ? Model.Lids : _bones[bone].Tinted ? color : Color.White).WithAlpha(color.A * pose.Alpha);
            if (tint.A > 0)
            {
                painter.Draw(drawing.PieceSprites[i], new Rect(Vector2.Zero, drawing.Size), tint);
            }
        }
    }

    // Poses are worked out only when drawn or asked for, so figures cost next to nothing in a game that runs unseen.
    private void EnsurePosed()
    {
        if (_isPosed)
        {
            return;
        }

        _isPosed = true;
        SampleClips();
        ApplyOverlay(Model!.FindOverlay(AlwaysOverlay));
        ApplyOverlay(_skinOverlay);
        for (var i = 1; i < _poses.Length; i++)
        {
            _poses[i].Alpha *= _bones[i].Visible ? _poses[Model.Bones[i].Parent].Alpha : 0;
        }

        Model.Solve(_poses, _matrices);
    }

    private void SampleClips()
    {
        Array.Fill(_poses, Pose.Rest);
        _clip?.Sample(_playhead.Phase, _poses);
        if (_blend >= 1 || _previousClip is null)
        {
            return;
        }

        Span<Pose> previous = stackalloc Pose[_poses.Length];
        _previousClip.Sample(_previousPhase, previous);
        for (var i = 0; i < _poses.Length; i++)
        {
            _poses[i] = Pose.Lerp(previous[i], _poses[i], _blend);
        }
    }

    private void ApplyOverlay(BoundTrack[]? tracks)
    {
        foreach (var track in tracks ?? [])
        {
            track.Apply((float)(_clock % 3600), _poses);
        }
    }
}
