/*
 * Cuts a drawing into pieces that can move separately. Convert builds a splitter, whose
 * constructor reads the viewBox, indexes the elements that others may refer to, and walks the tree
 * with Split. Each run of neighbouring shapes that holds no named group goes to Record, which
 * isolates it as a document of its own, renders it and keeps the recording with its bounds. Pieces
 * name their group by its index, and their order in the list is the order of painting.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Packer;

/// <summary>Cuts an SVG file at its named groups, and records each piece as a Skia picture.</summary>
public sealed partial class SvgSplitter
{
    private readonly XElement _root;
    private readonly Rect _viewBox;
    /// <summary>
    /// What a shape may refer to by ID, such as a gradient. Of elements with the same ID the first
    /// counts.
    /// </summary>
    private readonly Dictionary<string, XElement> _named = [];
    /// <summary>
    /// Place 0 is the nameless root with parent -1, which takes the shapes outside any named group.
    /// </summary>
    private readonly List<DrawingGroup> _groups = [new DrawingGroup("", -1, Vector2.Zero)];
    private readonly List<DrawingPiece> _pieces = [];

    private SvgSplitter(string svg)
    {
        _root = XElement.Parse(svg);
        _viewBox = Numbers(_root, "viewBox") is [var x, var y, var width, var height]
            ? new Rect(x, y, width, height)
            : throw new InvalidDataException("the drawing needs a viewBox of four numbers");
        foreach (var element in _root.Descendants().Where(it => it.Attribute("id") is not null && !IsGroup(it)))
        {
            _named.TryAdd(element.Attribute("id")!.Value, element);
        }

        // Comes last, because splitting needs the viewBox and the named elements.
        Split(_root, 0);
    }

    public static VectorDrawing Convert(string name, string original, string svg)
    {
        var splitter = new SvgSplitter(svg);
        // The insets are found in the plain text of the file, in the order top, right, bottom,
        // left. Without a match only group 0 is there, which is skipped, and the border stays at
        // its default.
        var insets = SliceComment().Match(svg).Groups.Values.Skip(1).Select(group => Number(group.Value)).ToArray();
        var border = insets is [var top, var right, var bottom, var left] ? new Insets(top, right, bottom, left) : default;
        return new VectorDrawing(name, original, splitter._viewBox.Size, border, [.. splitter._groups], [.. splitter._pieces]);
    }

    [GeneratedRegex(@"Nine-slice insets[^:]*: (\d+) (\d+) (\d+) (\d+)")]
    private static partial Regex SliceComment();

    /// <summary>
    /// Matches url(#name) as well as href="#name". It also matches colours like #ffcc00, which do
    /// no harm as long as no element has that ID.
    /// </summary>
    [GeneratedRegex(@"#([\w.-]+)")]
    private static partial Regex Reference();

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// A missing attribute gives an empty array, so the callers' list patterns fail and their
    /// fallback applies.
    /// </summary>
    private static float[] Numbers(XElement element, string attribute) =>
        [.. (element.Attribute(attribute)?.Value ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    private static bool IsGroup(XElement element) =>
        element.Name.LocalName == "g" && element.Attribute("id") is not null && element.Ancestors().All(it => it.Name.LocalName != "defs");

    private void Split(XElement parent, int group)
    {
        // For shape a, shape b, a named group and shape c, this yields a piece of a and b, then
        // the group's pieces, then a piece of c.
        List<XElement> run = [];
        foreach (var child in parent.Elements().Where(it => it.Name.LocalName != "defs"))
        {
            if (!child.DescendantsAndSelf().Any(IsGroup))
            {
                run.Add(child);
                continue;
            }

            // The shapes gathered so far are recorded before the child is entered, or they would
            // be painted over what it holds.
            Record(parent, run, group);
            run.Clear();
            // An element that only contains a named group is split too, but its shapes stay with
            // the current group.
            Split(child, IsGroup(child) ? AddGroup(child, group) : group);
        }

        Record(parent, run, group);
    }

    private int AddGroup(XElement element, int parent)
    {
        // Pivots count from the corner of the viewBox: with a corner at 10, 10 a pivot of 60, 60
        // becomes 50, 50. Without one the middle of the drawing serves.
        var pivot = Numbers(element, "data-pivot") is [var x, var y] ? new Vector2(x, y) - _viewBox.Min : _viewBox.Size / 2;
        var swing = Numbers(element, "data-swing") is [var factor] ? factor : 1;
        _groups.Add(new DrawingGroup(element.Attribute("id")!.Value, parent, pivot, swing, element.Attribute("display")?.Value == "none"));
        return _groups.Count - 1;
    }

    private void Record(XElement parent, List<XElement> run, int group)
    {
        // Happens where a named group comes first or last, or follows another directly.
        if (run.Count == 0)
        {
            return;
        }

        using var svg = new SKSvg();
        var picture = svg.FromSvg(Isolate(parent, run).ToString(SaveOptions.DisableFormatting))
            ?? throw new InvalidDataException("the drawing cannot be rendered");
        using var recording = picture.Serialize();
        if (Measure(picture) is { IsEmpty: false } bounds)
        {
            _pieces.Add(new DrawingPiece(group, bounds, recording.ToArray()));
        }
    }

    /// <summary>A document of some shapes alone, inside copies of their ancestors and with only the definitions they use.</summary>
    private XElement Isolate(XElement parent, List<XElement> run)
    {
        // Elements that already have a parent are copied when added to a new one, so the source
        // tree stays whole for later runs.
        object content = run;
        // Wraps from the inside out, which keeps inherited transforms and styles. Dropping display
        // lets the shapes of a hidden group be recorded; the group itself remembers that it is
        // hidden.
        foreach (var ancestor in parent.AncestorsAndSelf().Where(it => it != _root))
        {
            content = new XElement(ancestor.Name, ancestor.Attributes().Where(it => it.Name != "display" && it.Name != "id"), content);
        }

        var document = new XElement(_root.Name, _root.Attributes(), content);
        document.SetAttributeValue("width", _viewBox.Width);
        document.SetAttributeValue("height", _viewBox.Height);

        // Starts with the IDs in the document itself, so that none is defined twice, and later
        // keeps definitions that refer to each other from going round forever.
        var known = document.Descendants().Attributes("id").Select(id => id.Value).ToHashSet();
        var definitions = new XElement(_root.Name.Namespace + "defs");
        var pending = new Queue<XElement>([document]);
        while (pending.TryDequeue(out var element))
        {
            var values = element.DescendantsAndSelf().Attributes().Select(attribute => attribute.Value);
            foreach (var id in values.SelectMany(value => Reference().Matches(value)).Select(match => match.Groups[1].Value))
            {
                if (!_named.TryGetValue(id, out var definition) || !known.Add(id))
                {
                    continue;
                }

                definitions.Add(new XElement(definition));
                // A definition can need others: a shape filled with gradient a, which refers to
                // gradient b, brings in both.
                pending.Enqueue(definition);
            }
        }

        document.AddFirst(definitions);
        return document;
    }

    /// <summary>What a picture really covers, found by drawing it at half size.</summary>
    private Rect Measure(SKPicture picture)
    {
        const int Step = 2;
        var (width, height) = ((int)Math.Ceiling(_viewBox.Width / Step), (int)Math.Ceiling(_viewBox.Height / Step));
        using var bitmap = new SKBitmap(width, height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(1f / Step);
        canvas.DrawPicture(picture);

        // The maximum stays zero if no pixel is covered, which marks an empty picture below.
        Vector2 min = new(float.MaxValue), max = Vector2.Zero;
        for (var y = 0; y < bitmap.Height; y++)
        {
            // Alpha8 has one byte per pixel, but a row in memory may be longer than the visible
            // width.
            var row = bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, bitmap.Width);
            if (!row.ContainsAnyExcept((byte)0))
            {
                continue;
            }

            min = Vector2.Min(min, new Vector2(row.IndexOfAnyExcept((byte)0), y));
            // One is added so that the far edge lies behind the last covered pixel. Covered
            // columns 3 to 5 give 3 and 6, which doubled are 6 and 12 in the drawing.
            max = Vector2.Max(max, new Vector2(row.LastIndexOfAnyExcept((byte)0) + 1, y + 1));
        }

        var whole = new Rect(Vector2.Zero, _viewBox.Size);
        return max == Vector2.Zero ? default : Rect.FromCorners(min * Step, max * Step).Inflate(1).Intersect(whole);
    }
}
