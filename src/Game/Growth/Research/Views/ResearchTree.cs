/*
 * Computes where each gear sits and draws the grid and pipes behind them. LayPipes must run first:
 * it sets the height, fills _places and rebuilds _pipes from the nodes. PlaceGear and Seat then
 * read _places to position the gear widgets, and Draw paints from _pipes alone, so a changed level
 * shows in the pipes only after LayPipes has run again.
 */
namespace Game.Growth;

/// <summary>The drawing behind the gears: the blueprint's grid, and pipes from every study to those it unlocks.</summary>
public sealed class ResearchTree : Widget
{
    private const float GearSpacing = 286;
    private const float LineSpacing = 240;
    private const float FirstLine = 138;
    /// <summary>
    /// How far below the parent's middle a pipe turns sideways.
    /// </summary>
    private const float BendBelowGear = 130;
    private const float GridSpacing = 60;
    private const float InkWidth = 21;
    private const float PipeWidth = 10;

    private static readonly Color GridColor = new(1, 1, 1, 0.1f);
    /// <summary>
    /// The offset from a holder's top left corner to the middle of its gear, which Seat subtracts.
    /// </summary>
    private static readonly Vector2 GearMiddle = new(90, 88);

    private readonly List<(Vector2 From, Vector2 To, bool IsLit)> _pipes = [];
    private readonly Dictionary<int, Vector2> _places = [];

    /// <summary>
    /// Set this before LayPipes or PlaceGear, as both read the studies and their progress from it.
    /// </summary>
    public StudyBook Book { get; set; } = ResearchBook.Instance;

    /// <summary>The middle of a gear.</summary>
    public Vector2 PlaceOf(int id) => _places[id];

    public void Seat(Widget holder, int id) => (holder.Left, holder.Top) = (PlaceOf(id).X - GearMiddle.X, PlaceOf(id).Y - GearMiddle.Y);

    public void PlaceGear(Widget holder, UIResearchItem gear, int studyID, bool isSelected, Action onTap)
    {
        Seat(holder, studyID);
        holder.Name = $"Study{studyID}";
        gear.Show(Book, studyID, isInTree: true);
        gear.SetSelected(isSelected);
        gear.Clicked.Set(onTap);
    }

    public void LayPipes() => LayPipes(Array.ConvertAll(Book.Tree.StudyIDs, Book.NodeOf));

    public void LayPipes(IReadOnlyList<TreeNode> nodes)
    {
        // Leaves 160 below the last line's middle: with 3 lines the height is 720 + 138 - 80 =
        // 778, and the last middle lies at 618. At least one node is needed, as Max throws on an
        // empty list.
        Height = (nodes.Max(node => node.Line) * LineSpacing) + FirstLine - (LineSpacing / 3);
        foreach (var line in nodes.GroupBy(node => node.Line))
        {
            foreach (var (index, node) in line.Index())
            {
                // Centres the line around 0: three gears get -1, 0 and 1, two get -0.5 and 0.5,
                // which is 143 to either side of the middle. Size.X must be settled by now, since
                // places aren't recomputed on drawing.
                var fromMiddle = index - ((line.Count() - 1) / 2f);
                _places[node.ID] = new Vector2((Size.X / 2) + (fromMiddle * GearSpacing), FirstLine + ((line.Key - 1) * LineSpacing));
            }
        }

        // Emptied first so that laying the pipes again doesn't double them.
        _pipes.Clear();
        // A pipe is lit by its parent being complete, whatever the child's own level.
        _pipes.AddRange(
            from parent in nodes
            from child in nodes
            where child.Parents.Contains(parent.ID)
            select (PlaceOf(parent.ID), PlaceOf(child.ID), parent.IsComplete));
    }

    protected override void Draw(Painter painter)
    {
        var area = LocalRect;
        for (var x = GridSpacing; x < area.Width; x += GridSpacing)
        {
            painter.Fill(new Rect(area.X + x, area.Y, 2, area.Height), 0, GridColor, GridColor);
        }

        for (var y = GridSpacing; y < area.Height; y += GridSpacing)
        {
            painter.Fill(new Rect(area.X, area.Y + y, area.Width, 2), 0, GridColor, GridColor);
        }

        // All the wide ink goes down before any colour, which leaves a rim of 5.5 on each side and
        // joins crossing pipes without dark lines across them. Lit pipes come last in each pass,
        // so they cover dormant ones where they overlap.
        DrawPipes(painter, lit: false, InkWidth, Theme.ColorOf("ink"));
        DrawPipes(painter, lit: true, InkWidth, Theme.ColorOf("ink"));
        DrawPipes(painter, lit: false, PipeWidth, Theme.ColorOf("dormant"));
        DrawPipes(painter, lit: true, PipeWidth, Theme.ColorOf("chosen"));
    }

    private void DrawPipes(Painter painter, bool lit, float width, Color color)
    {
        foreach (var (start, end, isLit) in _pipes)
        {
            if (isLit == lit)
            {
                // Three segments: down from the parent, across, and down to the child. From (100,
                // 138) to (243, 378) the pipe turns at a height of 268.
                var bend = start.Y + BendBelowGear;
                DrawSegment(painter, start, start with { Y = bend }, width, color);
                DrawSegment(painter, start with { Y = bend }, end with { Y = bend }, width, color);
                DrawSegment(painter, end with { Y = bend }, end, width, color);
            }
        }
    }

    private void DrawSegment(Painter painter, Vector2 a, Vector2 b, float width, Color color)
    {
        // The box reaches half a width past both ends, so segments overlap at the bends and leave
        // no notch: a vertical run from 138 to 268 at width 10 covers 133 to 273. Min and Abs make
        // the order of the two points irrelevant.
        var corner = Vector2.Min(a, b) - new Vector2(width / 2);
        var size = Vector2.Abs(a - b) + new Vector2(width);
        painter.Fill(new Rect(LocalRect.X + corner.X, LocalRect.Y + corner.Y, size.X, size.Y), width / 2, color, color);
    }
}
