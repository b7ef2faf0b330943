/*
 * Turns input events into edits of one string and shows the result through the label it extends.
 * Handle passes text to Insert, composed text to Compose and keys to Press; changes they make to
 * the value go through Replace to Edit, which collapses the selection, refreshes the label and
 * then raises Changed. Composed text stays outside the value and is merely shown at the caret.
 * Caret and anchor are indexes into the value in UTF-16 units. Which field has the focus is kept
 * by the canvas root, not here.
 */
using System.Globalization;

namespace Engine.Canvas;

/// <summary>A place to type, with a placeholder, a selection, the clipboard and composed input.</summary>
public class TextField : Label
{
    private const float BlinkSeconds = 1;
    private const float PlaceholderAlpha = 0.45f;
    private const float SelectionAlpha = 0.25f;
    private const float CaretWidth = 3;

    private string _value = "";
    private string _composition = "";
    private int _caret;
    private int _anchor;
    /// <summary>
    /// When the field was last refreshed; the caret's blinking counts from here.
    /// </summary>
    private double _typedAt;

    public TextField()
    {
        TextStyle = TextStyle with { Rich = false, Align = Align.Start };
        Blocks = true;
    }

    public string PlaceholderKey
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = "";

    /// <summary>The most UTF-16 units that can be typed; 0 for no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Whether a press selects all, wherever it ends, so that what is typed next takes its place.</summary>
    public bool SelectsOnPress { get; set; }

    public Signal<string> Changed { get; } = new();

    /// <summary>Raised by the enter key, which then leaves the caret for what comes next; with no listener it ends the typing.</summary>
    public Signal<string> Submitted { get; } = new();

    /// <summary>Raised whenever typing ends, by the enter key or a press elsewhere.</summary>
    public Signal<string> EditEnded { get; } = new();

    /// <summary>What was typed; setting it raises <see cref="Changed"/> when it differs.</summary>
    public string Value
    {
        get => _value;
        set => Edit(value, value.Length);
    }

    public bool IsFocused => GetAbove<CanvasRoot>()?.Focused == this;

    public override bool HoldsChoice => _value.Length > 0;

    public override bool TakesPress => true;

    // The caret is at one end of the selection and the anchor at the other.
    private (int Start, int End) Selected => (Math.Min(_anchor, _caret), Math.Max(_anchor, _caret));

    private Rect TextArea => LocalRect.Inset(Padding);

    private Rect CaretArea
    {
        get
        {
            if (!ShowsPlaceholder)
            {
                // Refresh inserts the composition at the caret, so the visible caret belongs
                // behind it.
                return new TextCarets(Block, TextArea).At(_caret + _composition.Length);
            }

            var (area, size) = (TextArea, new Vector2(0, FontSize * LineHeight));
            // The block holds the placeholder here, so the place comes from the alignment instead:
            // Start, Center and End count as 0, 1 and 2, and half of that is the share of the free
            // space. Centred in a width of 200, the caret stands at 100.
            return new Rect(area.Min + (area.Size - size) * new Vector2((int)Align, (int)VerticalAlign) / 2, size);
        }
    }

    private bool ShowsPlaceholder => _value.Length + _composition.Length == 0;

    public void SetSilently(string value)
    {
        _value = value;
        _caret = _anchor = value.Length;
        Refresh();
    }

    public void Focus()
    {
        if (IsFocused)
        {
            return;
        }

        // The old field must blur while it still has the focus; otherwise its Blur would return
        // early and never raise EditEnded. Its Blur also takes away the input area, so the new one
        // is set afterwards.
        CanvasRoot.Main.Focused?.Blur();
        CanvasRoot.Main.Focused = this;
        Device.Current.SetTextInputArea(WorldRect);
        // Keeps the value, but puts the caret at its end and restarts the blinking.
        SetSilently(_value);
    }

    public void Blur()
    {
        if (!IsFocused)
        {
            return;
        }

        // Cleared before EditEnded is raised, so a listener that calls Blur again gets nowhere.
        CanvasRoot.Main.Focused = null;
        Device.Current.SetTextInputArea(null);
        _composition = "";
        Refresh();
        EditEnded.Raise(_value);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        Focus();
        if (SelectsOnPress)
        {
            SelectAll();
        }
        else
        {
            MoveTo(IndexAt(ToLocal(pointer.Position)), selects: false);
        }

        Refresh();
        base.OnPointerDown(pointer);
    }

    public override bool TakesDrag(PointerEvent pointer) => IsFocused || base.TakesDrag(pointer);

    public override void OnDrag(PointerEvent pointer)
    {
        // A field that selects on press keeps the whole selection while the pointer moves.
        if (!SelectsOnPress)
        {
            MoveTo(IndexAt(ToLocal(pointer.Position)), selects: true);
            Refresh();
        }

        base.OnDrag(pointer);
    }

    internal void Handle(InputEvent input)
    {
        if (input.Kind == InputKind.Text)
        {
            Insert(input.Text);
        }
        else if (input.Kind == InputKind.Composition)
        {
            Compose(input.Text);
        }
        else if (input.Kind == InputKind.Key && Input.Consume(input.Key))
        {
            Press(input.Key, selects: input.Shift);
        }
        else
        {
            return;
        }

        Refresh();
    }

    protected internal override void Draw(Painter painter)
    {
        var (start, end) = Selected;
        // The indexes count without the composition, which the block contains, so a mark drawn
        // during composing could cover the wrong letters.
        if (IsFocused && start < end && _composition.Length == 0)
        {
            new TextCarets(Block, TextArea).Mark(painter, start, end, Color with { A = SelectionAlpha });
        }

        // Shown for the first half of each period: at 0.3 seconds after a refresh it is visible,
        // at 0.7 it is not.
        if (IsFocused && (Time.RealTime - _typedAt) % BlinkSeconds < BlinkSeconds / 2)
        {
            painter.Fill(CaretArea with { Width = CaretWidth }, 0, Color, Color);
        }

        // Set after the caret is drawn, so that only the placeholder is dimmed.
        painter.Alpha *= ShowsPlaceholder ? PlaceholderAlpha : 1;
        base.Draw(painter);
    }

    /// <summary>What of a typed or pasted text the field takes.</summary>
    protected virtual string Accept(string typed) => string.Concat(typed.Where(static letter => !char.IsControl(letter)));

    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        if (!ActiveInTree)
        {
            // A field that is hidden while focused ends its edit and gives up the focus.
            Blur();
        }
    }

    private void Compose(string text)
    {
        var (start, end) = Selected;
        // Composed text takes the place of a selection as typed text does; an empty composition
        // leaves the selection alone.
        if (text.Length > 0 && start < end)
        {
            Replace(start, end, "");
        }

        _composition = text;
    }

    private void Press(Key key, bool selects)
    {
        // Steps go by text element, so that a surrogate pair or a letter with combining marks is
        // not split. With "a" and a two-unit emoji before the caret at 3, the elements start at 0
        // and 1, and before is 1. At 0 there is no last element to take.
        var before = _caret == 0 ? 0 : StringInfo.ParseCombiningCharacters(_value[.._caret])[^1];
        // At the end of the value the length is 0, so Delete and Right change nothing.
        var after = _caret + StringInfo.GetNextTextElementLength(_value, _caret);
        var (start, end) = Selected;
        var hasSelection = start < end;
        switch (key)
        {
            case Engine.Key.Backspace or Engine.Key.Delete when hasSelection:
                Replace(start, end, "");
                break;
            case Engine.Key.Backspace:
                Replace(before, _caret, "");
                break;
            case Engine.Key.Delete:
                Replace(_caret, after, "");
                break;
            case Engine.Key.Left:
                // Without shift, an arrow key first collapses a selection to its near end instead
                // of moving on.
                MoveTo(hasSelection && !selects ? start : before, selects);
                break;
            case Engine.Key.Right:
                MoveTo(hasSelection && !selects ? end : after, selects);
                break;
            case Engine.Key.Up or Engine.Key.Down:
                // Aims one caret height above or below the middle of the caret and takes the index
                // found there.
                var line = new Vector2(0, key == Engine.Key.Up ? -CaretArea.Height : CaretArea.Height);
                MoveTo(IndexAt(CaretArea.Center + line), selects);
                break;
            case Engine.Key.Home or Engine.Key.End:
                MoveTo(key == Engine.Key.Home ? 0 : _value.Length, selects);
                break;
            case Engine.Key.SelectAll:
                SelectAll();
                break;
            case Engine.Key.Copy when hasSelection:
                Device.Current.Clipboard = _value[start..end];
                break;
            case Engine.Key.Cut when hasSelection:
                Device.Current.Clipboard = _value[start..end];
                Replace(start, end, "");
                break;
            case Engine.Key.Paste:
                // Accept drops control characters, which would join the words of two lines, so
                // inner breaks become spaces first: "a\r\nb\n" is pasted as "a b".
                Insert(Device.Current.Clipboard.Trim('\r', '\n').ReplaceLineEndings(" "));
                break;
            case Engine.Key.Enter when Submitted.Count > 0:
                Submitted.Raise(_value);
                break;
            // Must stand before the next case, so that enter in a wrapping field does not end the
            // typing.
            case Engine.Key.Enter when Wrap:
                break;
            case Engine.Key.Enter or Engine.Key.Escape:
                Blur();
                break;
        }
    }

    private void SelectAll() => (_anchor, _caret) = (0, _value.Length);

    private void MoveTo(int caret, bool selects)
    {
        _caret = caret;
        _anchor = selects ? _anchor : caret;
    }

    private void Insert(string typed)
    {
        _composition = "";
        typed = Accept(typed);
        var (start, end) = Selected;
        // The selection is about to go, so its length counts as free: limit 10, 8 units held and 3
        // selected leave room for 5. A value set from code may exceed the limit, hence the floor
        // of 0.
        var room = Limit > 0 ? Math.Max(0, Limit - _value.Length + end - start) : typed.Length;
        if (typed.Length > room)
        {
            // A cut between the halves of a surrogate pair moves back by one: "ab" and an emoji
            // with room for 3 gives "ab".
            typed = typed[..(char.IsLowSurrogate(typed[room]) && room > 0 ? room - 1 : room)];
        }

        Replace(start, end, typed);
    }

    private void Replace(int start, int end, string text) =>
        Edit(string.Concat(_value.AsSpan(0, start), text, _value.AsSpan(end)), start + text.Length);

    private void Edit(string value, int caret)
    {
        var changed = value != _value;
        _value = value;
        _caret = _anchor = caret;
        Refresh();
        if (changed)
        {
            // Raised last, so that listeners see the new value and caret and may set the value
            // again.
            Changed.Raise(value);
        }
    }

    /// <summary>
    /// The block may hold the placeholder or a composition as well, so the index is kept within the
    /// value.
    /// </summary>
    private int IndexAt(Vector2 point) => ShowsPlaceholder ? 0 : Math.Min(_value.Length, new TextCarets(Block, TextArea).IndexAt(point));

    private void Refresh()
    {
        _typedAt = Time.RealTime;
        if (ShowsPlaceholder && PlaceholderKey.Length > 0)
        {
            Key = PlaceholderKey;
        }
        else
        {
            Text = _value.Insert(_caret, _composition);
        }
    }
}
