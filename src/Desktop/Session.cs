namespace Desktop;

/// <summary>Starts what the command line asks for, in a window or unseen: the game, or one piece of content by itself.</summary>
internal sealed class Session(CommandLine options) : IDisposable
{
    private static readonly Color Plum = Color.FromRgb(0x2A1A4C);

    public void Start()
    {
        Screen.Backdrop = Plum;
        if (options.Language is { } culture)
            (Device.Current.SystemCulture, Fonts.Language) = (culture, culture.Name);
        if (options.View is { } view)
            Open(view);
    }

    public void Open(string view)
    {
        if (ViewFiles.Exists(view))
            ViewFiles.Build(view, CanvasRoot.Main);
        else if (!MotionPreview.TryShow(view))
            throw new UsageException($"There is no view '{view}'.");
    }

    public void Dispose()
    {
    }
}
