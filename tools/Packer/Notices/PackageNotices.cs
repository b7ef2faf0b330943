/*
 * Turns a list of files into one text of licence notices. Write climbs from each file to the
 * folder of its package, hands each distinct folder to Add once and saves what ToString makes of
 * the result. Add enters the package name under each of its texts, so _packagesByText must be
 * filled before ToString is called.
 */
using System.Reflection;
using System.Xml.Linq;

namespace Packer;

/// <summary>Collects what the licences of the packages ask to be handed on with the files taken from them.</summary>
public sealed class PackageNotices
{
    private const string Rule = "================================================================================";

    /// <summary>
    /// Parts of file names, matched without regard to case: "licen" finds both LICENSE and
    /// Licence.txt.
    /// </summary>
    private static readonly string[] NoticeNames = ["licen", "notice", "third"];

    // Many packages share a text, which then stands there once, below all their names.
    private readonly SortedDictionary<string, SortedSet<string>> _packagesByText = new(StringComparer.Ordinal);

    /// <summary>Writes the notices of all packages that the files come from.</summary>
    public static void Write(string output, IEnumerable<string> files)
    {
        var notices = new PackageNotices();
        // FindPackage gives null for a file outside a package, and OfType drops it.
        foreach (var package in files.Select(FindPackage).OfType<string>().Distinct())
        {
            notices.Add(package);
        }

        File.WriteAllText(output, notices.ToString());
    }

    /// <summary>Adds a package, given by its unpacked folder.</summary>
    public void Add(string folder)
    {
        // Keyed by local name, so the XML namespace of the nuspec does not matter; a missing
        // element gives an empty group instead of an exception.
        var about = XDocument.Load(Directory.GetFiles(folder, "*.nuspec")[0]).Descendants().ToLookup(it => it.Name.LocalName, it => it);
        var owner = about["copyright"].Concat(about["authors"]).First(it => it.Value.Length > 0).Value.Trim();
        var name = $"{about["id"].First().Value} {about["version"].First().Value}, {owner}";
        var texts = Directory.GetFiles(folder).Where(IsNotice).Order().Select(File.ReadAllText).ToList();
        if (texts.Count == 0)
        {
            texts.Add(ReadStandardText(about["license"].FirstOrDefault()?.Value, name));
        }

        // Texts that differ only in line endings or in blanks around them must give the same key,
        // or they would be printed twice.
        foreach (var text in texts.Select(text => text.ReplaceLineEndings("\n").Trim('\uFEFF', '\n', ' ')))
        {
            _packagesByText.TryAdd(text, []);
            _packagesByText[text].Add(name);
        }
    }

    public override string ToString() =>
        "This program contains parts of the following packages.\n"
        + string.Concat(_packagesByText
            .OrderBy(entry => entry.Value.Min, StringComparer.OrdinalIgnoreCase)
            .Select(entry => $"\n{Rule}\n{string.Join('\n', entry.Value)}\n{Rule}\n\n{entry.Key}\n"));

    private static bool IsNotice(string file) =>
        Path.GetExtension(file).ToLowerInvariant() is "" or ".txt" or ".md"
        && NoticeNames.Any(name => Path.GetFileName(file).Contains(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Climbs parent by parent; above the root GetDirectoryName gives null, which ends the loop.
    /// </summary>
    private static string? FindPackage(string file)
    {
        var folder = Path.GetDirectoryName(file);
        while (folder != null && !Directory.EnumerateFiles(folder, "*.nuspec").Any())
        {
            folder = Path.GetDirectoryName(folder);
        }

        return folder;
    }

    /// <summary>
    /// The text is an embedded resource: a licence "MIT" needs one named MIT.txt. A missing one
    /// throws before Write has touched the output.
    /// </summary>
    private static string ReadStandardText(string? licence, string package)
    {
        using var text = Assembly.GetExecutingAssembly().GetManifestResourceStream($"{licence}.txt")
            ?? throw new InvalidDataException($"{package} brings no licence; add the text of '{licence}' to the standard ones.");
        return new StreamReader(text).ReadToEnd();
    }
}
