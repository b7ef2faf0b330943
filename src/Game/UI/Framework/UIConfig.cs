using System.Globalization;

namespace Game.UI;

/// <summary>How a view behaves, as the "view.*" attributes on the root of its markup say.</summary>
public sealed class UIConfig
{
    private readonly Markup? _root;

    public UIConfig(string viewFile)
    {
        _root = ViewFiles.Find(viewFile);
        Layer = Choice("layer", UIPanelLayer.Normal);
        OpenType = Flag("queue") ? UIPanelOpenType.PopupQueue : UIPanelOpenType.Normal;
        Motion = Choice("motion", Layer switch
        {
            UIPanelLayer.Normal => ViewMotion.Slide,
            UIPanelLayer.PopUp => ViewMotion.Pop,
            _ => ViewMotion.None,
        });
        CoversField = Flag("fullScreen");
        IsOverlay = Flag("overlay");
        IsBusy = Flag("busy");
        IsUnasked = Flag("unasked");
        OpenAudioName = Note("openSound") ?? (Motion == ViewMotion.Pop ? "open" : "");
        CloseAudioName = Note("closeSound") ?? (Motion == ViewMotion.Pop ? "close" : "");
    }

    public UIPanelLayer Layer { get; }
    public UIPanelOpenType OpenType { get; }
    public ViewMotion Motion { get; }
    public string OpenAudioName { get; }
    public string CloseAudioName { get; }

    /// <summary>The fight is heard less behind such a view.</summary>
    public bool CoversField { get; }

    /// <summary>An overlay merely floats over a screen, and is none itself.</summary>
    public bool IsOverlay { get; }

    /// <summary>No pop-up leaves the queue while a busy view is open.</summary>
    public bool IsBusy { get; }

    /// <summary>A pop-up that nobody asked for waits until the player is back from a fight or mode.</summary>
    public bool IsUnasked { get; }

    /// <summary>A modal view does not close when its backdrop is tapped.</summary>
    public bool IsModal => Flag("modal");

    /// <summary>A dialog closes with the screen that it was opened from, and leaves its question unanswered.</summary>
    public bool IsDialog => Flag("dialog");

    /// <summary>A bubble explains something on the window below it, and closes when another window opens.</summary>
    public bool IsBubble => Flag("bubble");

    /// <summary>Naming currencies shows the top bar on the view's own layer, unless "view.topBar" says otherwise.</summary>
    public UIBaseView.eTopBarOperationType TopBarOperation => TopBarWish switch
    {
        nameof(UIPanelLayer.Main) => UIBaseView.eTopBarOperationType.Display_MainLayer,
        nameof(UIPanelLayer.Normal) => UIBaseView.eTopBarOperationType.Display_NormalLayer,
        nameof(UIPanelLayer.PopUp) => UIBaseView.eTopBarOperationType.Display_PopUpLayer,
        "Close" => UIBaseView.eTopBarOperationType.Close,
        "" => UIBaseView.eTopBarOperationType.NotHandle,
        var other => throw Fault("topBar", other),
    };

    private string TopBarWish => Note("topBar") ?? (Note("currencies") == null ? "" : Layer.ToString());

    public UITopBarModel CreateTopBarModel() => new()
    {
        ShowTokenIDs = Ids("currencies"),
        TokenIDs_ShowAddButton = Ids("add") ?? [],
        TokenIDs_ShowMaxCount = Ids("limit") ?? [],
        ShowPlayerHeadIcon = Note("head") != "false",
    };

    private string? Note(string name) => _root?[Markup.NotePrefix + name];

    private bool Flag(string name) => Note(name) == "true";

    private int[]? Ids(string name) =>
        Note(name)?.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(id => int.Parse(id, CultureInfo.InvariantCulture)).ToArray();

    private T Choice<T>(string name, T fallback) where T : struct, Enum =>
        Note(name) is not { } text ? fallback : Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : throw Fault(name, text);

    private MarkupException Fault(string name, string value) => new(_root!.File, _root.Line, $"view.{name} cannot be \"{value}\".");
}
