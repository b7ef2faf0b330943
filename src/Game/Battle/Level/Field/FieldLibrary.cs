namespace Game.Battle;

/// <summary>Reads the packed field files.</summary>
public static class FieldLibrary
{
    public const string Folder = "fields";

    /// <summary>Where a field lies below the packed content.</summary>
    public static string FileOf(string name) => $"{Folder}/{name}.json.gz";

    /// <summary>Reads any field ahead of the first level, since the first reading takes longest. Any thread may call it.</summary>
    public static void WarmUp() => ReadFile(Directory.EnumerateFiles(GameContent.PathOf(Folder)).First());

    /// <summary>Builds the tree of a field, with all its layers applied.</summary>
    public static FieldNode Load(string name)
    {
        var tree = TestFieldConfiguration.GetObjectFromConfig(Read(name), Read);
        tree.Name = name;
        return tree;
    }

    private static FieldConfiguration Read(string name) => ReadFile(GameContent.PathOf(FileOf(name)));

    private static FieldConfiguration ReadFile(string path) => FieldConfiguration.Parse(Gzip.ReadText(File.ReadAllBytes(path)));
}
