/*
 * Compares the names, paths and links in the Markdown documents with what the repository holds.
 * Both tests give AssertNone a function that lists the faults of one document, and it runs this
 * over all Documents and fails with what was found. Names and paths are looked for between
 * backticks, so plain prose is not checked.
 */
using System.Text.RegularExpressions;

namespace Build.Tests;

/// <summary>What the documents tell a newcomer to look for is there.</summary>
public sealed partial class DocumentTests
{
    private static readonly string Root = Path.GetFullPath(Path.Combine(GameContent.SourceRoot!, ".."));

    /// <summary>
    /// GetFiles does not descend, so documents in folders below docs are left out.
    /// </summary>
    private static readonly string[] Documents =
        [Path.Combine(Root, "README.md"), Path.Combine(Root, "ARCHITECTURE.md"), .. Directory.GetFiles(Path.Combine(Root, "docs"), "*.md")];

    // The screen that docs/screens.md builds as its example, and what stands for any name.
    private static readonly string[] Examples = ["UIIdleView", "UIIdleComponents", "UIPageView", "UIXView", "XComponents"];

    [Fact]
    public void EveryNameStandsInTheCode()
    {
        var files = new[] { "src", "tests", "tools", "bench", "content" }
            .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Root, folder), "*", SearchOption.AllDirectories));
        // One set serves the whole repository: a name passes if it stands anywhere in a path, in
        // code or in a table's first line.
        var known = files.SelectMany(file => WordsIn(file).Select(word => word.Value)).Concat(Examples).ToHashSet();

        // Folders of the player's home are named by their system.
        AssertNone(document => Quotes(document).Where(quote => !quote.StartsWith("~/"))
            .SelectMany(quote => Name().Matches(quote)).Select(name => name.Value).Except(known));
    }

    [Fact]
    public void EveryPathAndLinkLeadsSomewhere()
    {
        // These paths start at the root, wherever the document lies. A quote that is more than a
        // path, such as a command with spaces, does not match and is passed over.
        AssertNone(document => Quotes(document)
            .Where(quote => RepositoryPath().IsMatch(quote))
            .Where(path => !Path.Exists(Path.Combine(Root, path))));
        // Links, unlike quoted paths, are resolved from the folder of their document.
        AssertNone(document => Link().Matches(File.ReadAllText(document))
            .Select(link => link.Groups[1].Value)
            .Where(target => !IsThere(Path.Combine(Path.GetDirectoryName(document)!, target))));
    }

    /// <summary>
    /// Four letters are enough, as Name matches nothing shorter.
    /// </summary>
    [GeneratedRegex(@"\w{4,}")]
    private static partial Regex Word();

    /// <summary>
    /// Takes a capital, later a small letter and at least two more characters: UnionHall matches,
    /// README and Ids do not.
    /// </summary>
    [GeneratedRegex(@"\b[A-Z]\w*[a-z]\w{2,}")]
    private static partial Regex Name();

    [GeneratedRegex(@"`([^`\n]+)`")]
    private static partial Regex Quote();

    [GeneratedRegex(@"^(src|content|tools|tests|docs|bench)/[\w./]+$")]
    private static partial Regex RepositoryPath();

    [GeneratedRegex(@"\]\(([^)]+)\)")]
    private static partial Regex Link();

    /// <summary>The words of its path, of code, and of the titles of a table's columns.</summary>
    private static IEnumerable<Match> WordsIn(string file) => Word().Matches(file).Concat(Path.GetExtension(file) switch
    {
        ".cs" => Word().Matches(File.ReadAllText(file)),
        ".csv" => Word().Matches(File.ReadLines(file).First()),
        _ => [],
    });

    private static IEnumerable<string> Quotes(string document) =>
        Quote().Matches(File.ReadAllText(document)).Select(quote => quote.Groups[1].Value);

    /// <summary>
    /// "## The Main Loop" becomes "the-main-loop". Punctuation stays, so a link has to contain it
    /// too.
    /// </summary>
    private static string AnchorOf(string heading) => heading.TrimStart('#', ' ').ToLowerInvariant().Replace(' ', '-');

    private static bool IsThere(string target)
    {
        // A target with one # is split into file and heading; without one, the file's existence is
        // enough.
        var (file, heading) = target.Split('#') is [var path, var name] ? (path, name) : (target, null);
        return File.Exists(file)
            && (heading == null || File.ReadLines(file).Where(line => line.StartsWith('#')).Select(AnchorOf).Contains(heading));
    }

    /// <summary>
    /// Distinct reports a fault once for a document, however often it occurs there.
    /// </summary>
    private static void AssertNone(Func<string, IEnumerable<string>> findFaults) => Assert.Empty(
        from document in Documents
        from fault in findFaults(document).Distinct()
        select $"{Path.GetRelativePath(Root, document)}: {fault}");
}
