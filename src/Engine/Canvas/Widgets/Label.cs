/*
 * Shows one text block whose content comes either from Text or from Key. Both ways end in Show,
 * which writes the block and asks for a new layout only when the size may depend on the text. A
 * label with a key compares Translation.Version with the one it last saw, on ticks and on changes
 * of activity, and looks the key up again when they differ. The single style properties replace
 * the whole TextStyle with a changed copy, so its setter alone decides whether the layout must be
 * redone.
 */
namespace Engine.Canvas;

/// <summary>A text, given as it stands or as a key that follows the language.</summary>
public class Label : Widget
{
    /// <summary>
    /// The Translation.Version at the last Translate; a different current version means the key
    /// must be looked up again.
    /// </summary>
    private int _keyVersion;

    public TextBlock Block { get; } = new();

    public string Text
    {
        get => Block.Text;
        set
        {
            // The key has to go, or the next change of language would overwrite the given text.
            Key = null;
            Show(value);
        }
    }

    /// <summary>The key of a translated text; setting <see cref="Text"/> clears it.</summary>
    public string? Key
    {
        get;
        set
        {
            field = value;
            // With a null key this only notes the version, and the text shown so far stays.
            Translate();
        }
    }

    public TextStyle TextStyle
    {
        get => Block.Style;
        set
        {
            // The new style borrows the three current colours before it is compared, so only other
            // differences count. Going from white to red compares equal and keeps the layout;
            // going from size 30 to 40 doesn't. It must run before Block.Style is replaced.
            var sameRoom = value with { Color = Color, BottomColor = BottomColor, OutlineColor = OutlineColor } == Block.Style;
            Block.Style = value;
            if (!sameRoom)
            {
                InvalidateLayout();
            }
        }
    }

    public string Font { get => TextStyle.Font; set => TextStyle = TextStyle with { Font = value }; }

    public float FontSize { get => TextStyle.Size; set => TextStyle = TextStyle with { Size = value }; }

    public Color Color { get => TextStyle.Color; set => TextStyle = TextStyle with { Color = value }; }

    public Color? BottomColor { get => TextStyle.BottomColor; set => TextStyle = TextStyle with { BottomColor = value }; }

    public float Outline { get => TextStyle.Outline; set => TextStyle = TextStyle with { Outline = value }; }

    public Color OutlineColor { get => TextStyle.OutlineColor; set => TextStyle = TextStyle with { OutlineColor = value }; }

    public Align Align { get => TextStyle.Align; set => TextStyle = TextStyle with { Align = value }; }

    public Align VerticalAlign { get => TextStyle.VerticalAlign; set => TextStyle = TextStyle with { VerticalAlign = value }; }

    public float LineHeight { get => TextStyle.LineHeight; set => TextStyle = TextStyle with { LineHeight = value }; }

    public bool Wrap { get => TextStyle.Wrap; set => TextStyle = TextStyle with { Wrap = value }; }

    public float MinScale { get => TextStyle.MinScale; set => TextStyle = TextStyle with { MinScale = value }; }

    /// <summary>Switch it off for whatever another player wrote.</summary>
    public bool Rich { get => TextStyle.Rich; set => TextStyle = TextStyle with { Rich = value }; }

    /// <summary>The size of the text on unbroken lines.</summary>
    public Vector2 PreferredSize => Block.Measure(new Vector2(float.PositiveInfinity));

    /// <summary>
    /// Whether the text sticks out of the label even after shrinking and breaking, by more than its line spacing forgives.
    /// </summary>
    public bool Overflows
    {
        get
        {
            var excess = Block.Measure(Size) - Size;
            // One unit is forgiven across and 0.4 of the font size down, so at size 30 a text may
            // be 12 units too tall.
            return excess.X > 1 || excess.Y > FontSize * 0.4f;
        }
    }

    protected override bool FillsByDefault => Wrap;

    protected internal override void Draw(Painter painter)
    {
        if (Text.Length > 0)
        {
            painter.DrawText(Block, LocalRect.Inset(Padding));
        }
    }

    protected override void Tick(float seconds) => FollowLanguage();

    protected override void OnActiveInTreeChanged() => FollowLanguage();

    /// <summary>
    /// A height of NaN means that none is given, and MaxHeight then limits the text.
    /// </summary>
    protected override Vector2 MeasureContent(Vector2 given, float widthLimit) =>
        Block.Measure(new Vector2(widthLimit, float.IsNaN(given.Y) ? MaxHeight : given.Y));

    private void FollowLanguage()
    {
        if (_keyVersion != Translation.Version)
        {
            Translate();
        }
    }

    private void Translate()
    {
        _keyVersion = Translation.Version;
        if (Key is not null)
        {
            Show(Translation.Of(Key));
        }
    }

    private void Show(string text)
    {
        if (Block.Text == text)
        {
            return;
        }

        Block.Text = text;
        // When width and height are both fixed, a new text cannot change the label's size, so the
        // layout stands.
        if (!Width.IsFixed || !Height.IsFixed)
        {
            InvalidateLayout();
        }
    }
}
