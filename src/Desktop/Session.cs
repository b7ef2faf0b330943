using System.Collections;

namespace Desktop;

/// <summary>Starts what the command line asks for, in a window or unseen: the game, or one piece of content by itself.</summary>
internal sealed class Session(CommandLine options) : IDisposable
{
    public static readonly Color Plum = Color.FromRgb(0x2A1A4C);

    private IDisposable? _server;
    private Routine? _entering;

    /// <summary>The data folder that could not be used for this run.</summary>
    public string? ReplacedFolder { get; init; }

    /// <summary>False while the game is still on its way to where the command line wants it.</summary>
    public bool IsReady => _entering?.IsDone ?? true;

    public void Start()
    {
        Screen.Backdrop = Plum;
        Screen.PaintSide = SleepingTown.Paint;
        if (options.Language is { } culture)
        {
            (Device.Current.SystemCulture, Fonts.Language) = (culture, culture.Name);
        }

        if (options.View is { } content && !UIManager.GetInstance().Views.Exists(content))
        {
            Open(content);
            return;
        }

        _server = LocalServer.Start();
        DataFolderNotices.Instance.ReplacedFolder = ReplacedFolder;
        GameRoot.Launch();
        if (options.Enters || options.View is not null)
        {
            _entering = Routine.Start(Enter());
        }
    }

    public void Open(string view)
    {
        if (UIManager.GetInstance().Views.Exists(view))
        {
            UIManager.GetInstance().OpenSample(view);
        }
        else if (ViewFiles.Exists(view))
        {
            ViewFiles.Build(view, CanvasRoot.Main);
        }
        else if (!MotionPreview.TryShow(view))
        {
            throw new UsageException($"There is no view '{view}'.");
        }
    }

    public void Dispose() => _server?.Dispose();

    private IEnumerator Enter()
    {
        yield return QuickStart.Begin();
        if (options.View is { } view)
        {
            Open(view);
        }
    }
}
