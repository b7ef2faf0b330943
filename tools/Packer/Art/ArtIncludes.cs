using System.Text.RegularExpressions;

namespace Packer;

/// <summary>
/// Lets a drawing show another with &lt;image href="../hero-rumbo.svg"/&gt;, so that a portrait follows changes to its hero.
/// </summary>
public static partial class ArtIncludes
{
    public static IEnumerable<string> Of(string file) => Image().Matches(File.ReadAllText(file)).Select(image => Target(file, image));

    /// <summary>The text of a drawing with the included ones in place, as plain shapes rather than as movable parts.</summary>
    public static string Read(string file) =>
        Image().Replace(File.ReadAllText(file), image => RootOrGroupName().Replace(File.ReadAllText(Target(file, image)), ""));

    private static string Target(string file, Match image) => Path.Combine(Path.GetDirectoryName(file)!, image.Groups[1].Value);

    [GeneratedRegex("""<image href="([^"]+\.svg)"\s*/>""")]
    private static partial Regex Image();

    [GeneratedRegex("""</?svg[^>]*>|(?<=<g\b[^>]*) id="[^"]*"(?=[\s>])""")]
    private static partial Regex RootOrGroupName();
}
