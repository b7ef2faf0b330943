namespace Engine.Canvas;

/// <summary>The view files by name, each parsed when first needed; the file "theme" is the theme.</summary>
public static class ViewFiles
{
    public const string Folder = "views";

    private const string ThemeName = "theme";

    private static readonly Dictionary<string, Markup> Parsed = [];
    private static Dictionary<string, string>? _paths;
    private static Theme? _theme;
    private static FileSystemWatcher? _watcher;
    private static string? _root;

    /// <summary>Raised on the main thread with the name of a file that has changed on disk.</summary>
    public static Signal<string> Changed { get; } = new();

    public static Theme Theme => _theme ??= new Theme(Find(ThemeName));

    public static IEnumerable<string> Names => Paths.Keys.Where(name => name != ThemeName);

    private static Dictionary<string, string> Paths => _paths ??= Index(_root ?? GameContent.PathOf(Folder));

    public static bool Exists(string name) => Paths.ContainsKey(name);

    public static Markup? Find(string name)
    {
        if (Parsed.TryGetValue(name, out var markup))
        {
            return markup;
        }

        return Paths.TryGetValue(name, out var path) ? Parsed[name] = Markup.Parse(File.ReadAllText(path), path) : null;
    }

    /// <summary>Builds the widgets of a view file below a parent.</summary>
    public static Widget Build(string name, Node? parent)
    {
        var widget = WidgetBuilder.Build(Find(name) ?? throw new ArgumentException($"There is no view file '{name}'."), parent);
        if (widget.Name.Length == 0)
        {
            widget.Name = name;
        }

        return widget;
    }

    /// <summary>Reads the files from another folder from now on.</summary>
    public static void UseFolder(string folder)
    {
        _root = folder;
        Forget();
    }

    /// <summary>In a checkout, reads the authored files instead of the packed ones and reports their changes.</summary>
    public static void WatchSources()
    {
        if (_watcher is not null || GameContent.SourceRoot is not { } source)
        {
            return;
        }

        UseFolder(Path.Combine(source, Folder));
        _watcher = new FileSystemWatcher(_root!, "*.xml") { IncludeSubdirectories = true };
        _watcher.Changed += OnFileEvent;
        _watcher.Renamed += OnFileEvent;
        _watcher.EnableRaisingEvents = true;
    }

    private static void OnFileEvent(object sender, FileSystemEventArgs change) => Stage.Post(() =>
    {
        Forget();
        Changed.Raise(Path.GetFileNameWithoutExtension(change.FullPath));
    });

    private static void Forget()
    {
        Parsed.Clear();
        (_paths, _theme) = (null, null);
    }

    private static Dictionary<string, string> Index(string folder)
    {
        var paths = new Dictionary<string, string>();
        foreach (var path in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories) : [])
        {
            paths[Path.GetFileNameWithoutExtension(path)] = path;
        }

        return paths;
    }
}
