namespace Engine.Canvas;

/// <summary>Something to press: it sinks under the pointer, springs back and acts on release.</summary>
public class Button : Image
{
    private const float DownSeconds = 0.06f;
    private const float UpSeconds = 0.14f;

    private bool _isPressed;
    private int _purpose;
    private float _depth;
    private Label? _caption;

    static Button() => Stage.Resetting += static () => AnyClicked = null;

    /// <summary>Hears every click on any button before its listeners do, for the click sound and the like.</summary>
    public static Action<Button>? AnyClicked { get; set; }

    /// <summary>Switched off, the button takes its disabled look and raises <see cref="Refused"/> instead of a click.</summary>
    public virtual bool Interactable { get; set; } = true;

    /// <summary>Whether this is what its window is for, so that the enter key may press it.</summary>
    public virtual bool IsMain { get; set; }

    /// <summary>
    /// Whether a click spends, gives up or settles something. Where it comes up under the finger, the button rests for a moment, so that
    /// nobody presses it unread.
    /// </summary>
    public virtual bool IsGrave { get; set; }

    /// <summary>
    /// Whether a click costs something, so that a press that may only be meant to stop the list around it is none. Grave buttons always do.
    /// </summary>
    public bool Costs { get => field || IsGrave; set; }

    /// <summary>The face while not interactable; without one the button is drawn grey.</summary>
    public Sprite? DisabledSprite { get; set; }

    /// <summary>The name of the click sound, or empty for silence.</summary>
    public string Sound { get; set; } = "button";

    /// <summary>The scale while pressed.</summary>
    public float PressScale { get; set; } = 0.95f;

    /// <summary>How far the button sinks while pressed.</summary>
    public float PressDrop { get; set; }

    public Signal Refused { get; } = new();

    /// <summary>The theme style of the label that <see cref="Caption"/> makes.</summary>
    public string CaptionStyle { get; set; } = "";

    /// <summary>The first label below the button; one is made if there is none.</summary>
    public Label Caption => FindCaption() ?? (_caption = WidgetBuilder.Create<Label>(this, CaptionStyle));

    public string Text { get => Caption.Text; set => Caption.Text = value; }

    public string? Key { get => Caption.Key; set => Caption.Key = value; }

    public float FontSize { get => Caption.FontSize; set => Caption.FontSize = value; }

    public bool IsPressed => _isPressed && Interactable;

    public override bool TakesPress => true;

    public override int Meaning => HashCode.Combine(Purpose, Interactable);

    /// <summary>What the button does. A new caption makes it another one, and a new number in the caption does not.</summary>
    protected internal virtual int Purpose => HashCode.Combine(base.Meaning, MeaningOf(FindCaption()?.Text ?? ""));

    /// <summary>What a click buys and at which price; 0 for whatever else it does.</summary>
    protected internal virtual int Purchase => 0;

    /// <summary>Whether the button wears its disabled look.</summary>
    protected virtual bool LooksDisabled => !Interactable || CanvasRoot.Main.Pointer.LetsRest(this);

    protected override bool FillsByDefault => Sprite is null;

    public override void OnPointerDown(PointerEvent pointer)
    {
        _isPressed = true;
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        _isPressed = false;
        base.OnPointerUp(pointer);
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        _isPressed = false;
        base.OnPointerExit(pointer);
    }

    public override void OnClick(PointerEvent pointer)
    {
        if (!Interactable)
        {
            Refused.Raise();
            return;
        }

        if (AnyClicked is { } hook)
        {
            Guard.Run(hook, this, hook);
        }

        Act();
        base.OnClick(pointer);
    }

    protected internal override void Draw(Painter painter)
    {
        var face = LooksDisabled ? DisabledSprite ?? Sprite : Sprite;
        painter.Grey |= LooksDisabled && DisabledSprite is null;
        if (Visible && face is not null)
        {
            DrawSprite(painter, face, AreaOf(face));
        }
    }

    /// <summary>What a click does before the listeners hear of it.</summary>
    protected virtual void Act() { }

    protected override void Tick(float seconds)
    {
        var depth = Math.Clamp(_depth + (IsPressed ? seconds / DownSeconds : -seconds / UpSeconds), 0, 1);
        if (depth != _depth)
        {
            ShowDepth(depth);
        }

        if (IsGrave && _purpose != Purpose)
        {
            (_purpose, Since) = (Purpose, Moment.Now);
        }
    }

    protected override void OnActiveInTreeChanged()
    {
        _isPressed = false;
        ShowDepth(0);
    }

    private static int MeaningOf(string caption)
    {
        var hash = new HashCode();
        var isNumber = false;
        foreach (var letter in caption)
        {
            // The unit of "1.5K" belongs to the number.
            isNumber = char.IsDigit(letter) || (isNumber && (char.IsAsciiLetter(letter) || letter is '.' or ','));
            if (!isNumber && char.IsLetter(letter))
            {
                hash.Add(letter);
            }
        }

        return hash.ToHashCode();
    }

    private Label? FindCaption() => _caption ??= GetBelow<Label>(includeInactive: true);

    private void ShowDepth(float depth)
    {
        _depth = depth;
        var eased = IsPressed ? Ease.OutQuad.At(depth) : 1 - Ease.OutBack.At(1 - depth);
        Nudge = (new Vector2(0, PressDrop * eased), float.Lerp(1, PressScale, eased));
    }
}
