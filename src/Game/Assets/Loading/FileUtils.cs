/*
 * Builds paths and edits names purely as strings; the name methods split through Parts, which
 * turns a null or empty name into null before anything is indexed or joined.
 */
namespace Game.Assets;

/// <summary>Paths, and file names made of parts such as "hero_rumbo_hd". An empty name gives null or false.</summary>
public static class FileUtils
{
    public static char Separator => Path.DirectorySeparatorChar;

    /// <summary>
    /// Unlike Path.Combine, a rooted later part does not discard the earlier ones.
    /// </summary>
    public static string CombinePath(params string[] parts) => string.Join(Separator, parts);

    /// <summary>
    /// The file name becomes a folder above subFolder: "sounds" with "hero" ends in "/hero/sounds".
    /// </summary>
    public static string GetStreamingAssetsFilePath(string subFolder, string? fileName) =>
        $"file://{Settings.PATH_STREAMING}/{(string.IsNullOrEmpty(fileName) ? "" : fileName + "/")}{subFolder}";

    public static string? GetPrefixByFileName(string? name, char separator) => Parts(name, separator)?[0];

    /// <summary>
    /// Compares whole parts, case-sensitively: "rum" does not match "hero_rumbo_hd".
    /// </summary>
    public static bool CanMatchTagByFileName(string? name, string tag, char separator) => Parts(name, separator)?.Contains(tag) == true;

    public static string? ModifyPrefixByFileName(string? name, string prefix, char separator) =>
        Parts(name, separator) is { } parts ? string.Join(separator, parts.Skip(1).Prepend(prefix)) : null;

    public static string? ModifyTagByFileName(string? name, string sourceTag, string tag, char separator) =>
        Parts(name, separator) is { } parts && parts.Contains(sourceTag)
            ? string.Join(separator, parts.Select(part => part == sourceTag ? tag : part))
            : null;

    /// <summary>
    /// Index 1 puts "rumbo" into "hero_hd" as "hero_rumbo_hd"; an index past the end appends, and
    /// zero or less prepends.
    /// </summary>
    public static string? InsertTagByFileName(string? name, string tag, int index, char separator) =>
        Parts(name, separator) is { } parts ? string.Join(separator, parts.Take(index).Append(tag).Concat(parts.Skip(index))) : null;

    private static string[]? Parts(string? name, char separator) => string.IsNullOrEmpty(name) ? null : name.Split(separator);
}
