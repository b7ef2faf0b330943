using System.Globalization;

namespace Engine.Canvas;

/// <summary>A place to type, with a placeholder, a caret, the clipboard and composed input.</summary>
public class TextField : Label
{
    private const float BlinkSeconds = 1;
    private const float PlaceholderAlpha = 0.45f;

    private readonly TextBlock _ruler = new();
    private string _value = "";
    private string _composition = "";
    private int _caret;
    private float _caretX;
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

    public bool DigitsOnly { get; set; }

    public Signal<string> Changed { get; } = new();

    /// <summary>Raised by the enter key.</summary>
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

    private bool ShowsPlaceholder => _value.Length + _composition.Length == 0;

    public void SetSilently(string value)
    {
        (_value, _caret) = (value, value.Length);
        Refresh();
    }

    public void Focus()
    {
        if (IsFocused)
        {
            return;
        }

        CanvasRoot.Main.Focused?.Blur();
        CanvasRoot.Main.Focused = this;
        Device.Current.SetTextInputArea(WorldRect);
        SetSilently(_value);
    }

    public void Blur()
    {
        if (!IsFocused)
        {
            return;
        }

        CanvasRoot.Main.Focused = null;
        Device.Current.SetTextInputArea(null);
        _composition = "";
        Refresh();
        EditEnded.Raise(_value);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        Focus();
        base.OnPointerDown(pointer);
    }

    internal void Handle(InputEvent input)
    {
        if (input.Kind == InputKind.Text)
        {
            Insert(input.Text);
        }
        else if (input.Kind == InputKind.Composition)
        {
            _composition = input.Text;
        }
        else if (input.Kind == InputKind.Key && Input.Consume(input.Key))
        {
            Press(input.Key);
        }
        else
        {
            return;
        }

        Refresh();
    }

    protected internal override void Draw(Painter painter)
    {
        if (IsFocused && (Time.RealTime - _typedAt) % BlinkSeconds < BlinkSeconds / 2)
        {
            DrawCaret(painter);
        }

        painter.Alpha *= ShowsPlaceholder ? PlaceholderAlpha : 1;
        base.Draw(painter);
    }

    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        if (!ActiveInTree)
        {
            Blur();
        }
    }

    private void DrawCaret(Painter painter)
    {
        var area = LocalRect.Inset(Padding);
        var text = ShowsPlaceholder ? new Vector2(0, FontSize * LineHeight) : Block.Measure(area.Size);
        var corner = area.Min + (area.Size - text) * new Vector2((int)Align, (int)VerticalAlign) / 2;

        // Where lines break is the text's own business, so on several lines the caret only marks the last one.
        var x = text.Y > FontSize * LineHeight * 1.5f ? -6 : Math.Min(_caretX, text.X);
        painter.Fill(new Rect(corner.X + x, corner.Y + text.Y - FontSize * LineHeight, 3, FontSize * LineHeight), 0, Color, Color);
    }

    private void Press(Key key)
    {
        var before = _caret == 0 ? 0 : StringInfo.ParseCombiningCharacters(_value[.._caret])[^1];
        var after = _caret + StringInfo.GetNextTextElementLength(_value, _caret);
        switch (key)
        {
            case Engine.Key.Backspace:
                Edit(_value[..before] + _value[_caret..], before);
                break;
            case Engine.Key.Delete:
                Edit(_value[.._caret] + _value[after..], _caret);
                break;
            case Engine.Key.Left or Engine.Key.Right:
                _caret = key == Engine.Key.Left ? before : after;
                break;
            case Engine.Key.Home or Engine.Key.End:
                _caret = key == Engine.Key.Home ? 0 : _value.Length;
                break;
            case Engine.Key.Copy:
                Device.Current.Clipboard = _value;
                break;
            case Engine.Key.Paste:
                Insert(Device.Current.Clipboard);
                break;
            case Engine.Key.Enter:
                Blur();
                Submitted.Raise(_value);
                break;
            case Engine.Key.Escape:
                Blur();
                break;
        }
    }

    private void Insert(string typed)
    {
        _composition = "";
        typed = string.Concat(typed.Where(letter => DigitsOnly ? char.IsAsciiDigit(letter) : !char.IsControl(letter)));
        var room = Limit > 0 ? Math.Max(0, Limit - _value.Length) : typed.Length;
        if (typed.Length > room)
        {
            typed = typed[..(char.IsLowSurrogate(typed[room]) && room > 0 ? room - 1 : room)];
        }

        Edit(_value.Insert(_caret, typed), _caret + typed.Length);
    }

    private void Edit(string value, int caret)
    {
        var changed = value != _value;
        (_value, _caret) = (value, caret);
        Refresh();
        if (changed)
        {
            Changed.Raise(value);
        }
    }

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

        (_ruler.Style, _ruler.Text) = (TextStyle, _value[.._caret] + _composition);
        _caretX = _ruler.Text.Length == 0 ? 0 : _ruler.Measure(new Vector2(float.PositiveInfinity)).X;
    }
}
