/*
 * Holds a drawing as a flat list of pieces, each pointing into a flat tree of groups, and converts
 * it to and from bytes. The MakeSprite methods choose pieces by walking that tree and hand them to
 * Compose, whose sprite draws them when it is rendered. Read and ToBytes must name the same fields
 * in the same order, as the format carries no field names.
 */
namespace Engine.Drawing;

/// <summary>A packed SVG file: its tree of named groups, and its shapes in pieces that can be drawn at any size.</summary>
/// <param name="Original">The drawing that this one is a recoloured copy of, or its own name.</param>
/// <param name="Groups">The first one has no name and stands for the whole file.</param>
public sealed record VectorDrawing(string Name, string Original, Vector2 Size, Insets Border, DrawingGroup[] Groups, DrawingPiece[] Pieces)
{
    /// <summary>One sprite for each piece, as large as the whole drawing.</summary>
    internal Sprite[] PieceSprites => field ??= [.. Pieces.Select(piece => Compose(Name, new Rect(Vector2.Zero, Size), [piece]))];

    /// <summary>
    /// The match is exact, including case; -1 means that there is no such group.
    /// </summary>
    public int IndexOf(string group)
    {
        for (var i = 0; i < Groups.Length; i++)
        {
            if (Groups[i].Name == group)
            {
                return i;
            }
        }

        return -1;
    }

    /// <summary>What a group and its children cover.</summary>
    public Rect BoundsOf(int group) => Union(PiecesOf(group));

    public Sprite MakeSprite() => Compose(Name, new Rect(Vector2.Zero, Size), PiecesOf(0), Border);

    public Sprite? MakeSprite(string groupName)
    {
        var group = IndexOf(groupName);
        // The root's own pieces alone, without those of its child groups, which PiecesOf(0) would
        // add. The frame stays that of the whole drawing.
        if (group == 0)
        {
            return Compose(Name + "/", new Rect(Vector2.Zero, Size), [.. Pieces.Where(piece => piece.Group == 0)]);
        }

        // The frame shrinks to the group, so Origin is needed to put the sprite back in its place.
        return group < 0 ? null : Compose($"{Name}/{groupName}", BoundsOf(group), PiecesOf(group));
    }

    public static VectorDrawing Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        Vector2 Pair() => new(reader.ReadSingle(), reader.ReadSingle());
        // The count comes first, then the items, read at once because the spread runs through the
        // query before the next field is read.
        T[] Many<T>(Func<T> read) => [.. Enumerable.Range(0, reader.ReadUInt16()).Select(_ => read())];

        // Arguments are evaluated from left to right, which makes their order here the order of
        // the bytes.
        return new VectorDrawing(
            reader.ReadString(),
            reader.ReadString(),
            Pair(),
            new Insets(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
            Many(() => new DrawingGroup(reader.ReadString(), reader.ReadInt32(), Pair(), reader.ReadSingle(), reader.ReadBoolean())),
            Many(() => new DrawingPiece(reader.ReadInt32(), new Rect(Pair(), Pair()), reader.ReadBytes(reader.ReadInt32()))));
    }

    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        void Floats(params float[] values) => Array.ForEach(values, writer.Write);

        writer.Write(Name);
        writer.Write(Original);
        Floats(Size.X, Size.Y, Border.Top, Border.Right, Border.Bottom, Border.Left);
        // Counts take two bytes, so at most 65,535 groups and as many pieces fit.
        writer.Write((ushort)Groups.Length);
        foreach (var group in Groups)
        {
            writer.Write(group.Name);
            writer.Write(group.Parent);
            Floats(group.Pivot.X, group.Pivot.Y, group.Swing);
            writer.Write(group.Hidden);
        }

        writer.Write((ushort)Pieces.Length);
        foreach (var piece in Pieces)
        {
            writer.Write(piece.Group);
            Floats(piece.Bounds.X, piece.Bounds.Y, piece.Bounds.Width, piece.Bounds.Height);
            // Kept in a local because an opened piece serializes its picture anew at each call;
            // length and bytes must come from the same one.
            var recording = piece.Recording;
            writer.Write(recording.Length);
            writer.Write(recording);
        }

        return stream.ToArray();
    }

    /// <summary>
    /// Aggregate throws on an empty sequence, so no pieces give an empty rectangle.
    /// </summary>
    private static Rect Union(DrawingPiece[] pieces) => pieces.Length == 0
        ? default
        : Rect.FromCorners(
            pieces.Select(piece => piece.Bounds.Min).Aggregate(Vector2.Min),
            pieces.Select(piece => piece.Bounds.Max).Aggregate(Vector2.Max));

    private static Sprite Compose(string name, Rect frame, DrawingPiece[] pieces, Insets border = default) => new(name, frame.Size, border)
    {
        Origin = frame.Min,
        Content = Union(pieces).Offset(-frame.Min),
        Render = canvas =>
        {
            // Pieces are recorded in the coordinates of the whole drawing; a frame starting at
            // (40, 30) is moved to (0, 0).
            canvas.Translate(-frame.X, -frame.Y);
            foreach (var piece in pieces)
            {
                canvas.DrawPicture(piece.Picture);
            }
        },
    };

    private DrawingPiece[] PiecesOf(int group) => [.. Pieces.Where(piece => IsShownIn(piece.Group, group))];

    /// <summary>
    /// Climbs from the piece's group towards the root. The match is tested before Hidden, so a
    /// hidden group can be drawn by its own name, yet it and what lies below it are left out of its
    /// ancestors.
    /// </summary>
    private bool IsShownIn(int group, int ancestor) =>
        group == ancestor || (group > 0 && !Groups[group].Hidden && IsShownIn(Groups[group].Parent, ancestor));
}
