namespace Engine;

/// <summary>Finds the packed content: beside the program once published, or in the build output of a checkout.</summary>
public static class GameContent
{
    public static string Root { get; set; } = Locate();

    /// <summary>The authored content folder when running from a checkout, for reloading changed files.</summary>
    public static string? SourceRoot
    {
        get
        {
            var source = Path.GetFullPath(Path.Combine(Root, "..", "..", "content"));
            return source != Path.GetFullPath(Root) && Directory.Exists(Path.Combine(source, "views")) ? source : null;
        }
    }

    public static string PathOf(string relative) => Path.Combine(Root, relative);

    private static string Locate()
    {
        var program = AppContext.BaseDirectory;
        for (var folder = new DirectoryInfo(program); folder is not null; folder = folder.Parent)
        {
            if (folder.Name == "artifacts" && !program.StartsWith(Path.Combine(folder.FullName, "publish"), StringComparison.Ordinal))
            {
                return Path.Combine(folder.FullName, "content");
            }
        }

        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
