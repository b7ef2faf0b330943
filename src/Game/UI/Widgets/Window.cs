namespace Game.UI;

/// <summary>
/// The frame of every dialog: a plum box with paper inside, a street sign on its top edge and a close button on its corner.
/// </summary>
public sealed class Window : Image
{
    private WindowComponents Parts => field ??= WindowComponents.Bind(this);

    public Label Title => Parts.Title;

    public Button CloseButton => Parts.Close;

    /// <summary>The key of the text on the sign; a window without one can set <see cref="Title"/> from code.</summary>
    public string? TitleKey { get => Title.Key; set => Title.Key = value; }

    public bool HasSign { get => Parts.Sign.Active; set => Parts.Sign.Active = value; }

    public bool Closable { get => CloseButton.Active; set => CloseButton.Active = value; }

    protected override void OnBuilt()
    {
        Parts.Sign.MoveToLast();
        CloseButton.MoveToLast();
    }
}
