using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Generators.Layers;

/// <summary>
/// What layers.txt says of the folders beside it. A line is either a floor, "name: folders", the lowest first, or an exception,
/// "file name", where "*" stands for every name. What follows a "#" is for the reader.
/// </summary>
internal sealed class LayerList
{
    private readonly string _path;
    private readonly string _root;
    private readonly Dictionary<string, int> _floors = [];

    public LayerList(AdditionalText source, CancellationToken cancellation)
    {
        _path = source.Path;
        _root = Slashed(_path.Substring(0, _path.Length - "layers.txt".Length));
        var floor = 0;
        foreach (var line in source.GetText(cancellation)?.Lines ?? Enumerable.Empty<TextLine>())
        {
            var words = line.ToString().Split('#')[0].Split([' '], StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0 && words[0].EndsWith(":", StringComparison.Ordinal))
            {
                foreach (var folder in words.Skip(1))
                {
                    _floors[folder] = floor;
                }

                floor++;
            }
            else if (words.Length > 0)
            {
                Exceptions[string.Join(" ", words)] = line.LineNumber;
            }
        }
    }

    /// <summary>The line of each exception.</summary>
    public Dictionary<string, int> Exceptions { get; } = [];

    public static bool IsList(AdditionalText source) => Path.GetFileName(source.Path) == "layers.txt";

    /// <summary>The file as exceptions name it, or null if it lies elsewhere, as generated ones do.</summary>
    public string? FileOf(SyntaxTree tree) =>
        Slashed(tree.FilePath) is var path && path.StartsWith(_root, StringComparison.Ordinal) ? path.Substring(_root.Length) : null;

    public int? FloorOf(string? file) => file is not null && _floors.TryGetValue(file.Split('/')[0], out var floor) ? floor : null;

    /// <summary>Whether the member is added to a type of a lower floor, by a higher part of that type or as an extension.</summary>
    public bool IsAdded(ISymbol member) =>
        member is IMethodSymbol { IsExtensionMethod: true } || FloorOf(member) > FloorOf(member.ContainingType);

    /// <summary>A partial type lies on the floor of its lowest part.</summary>
    public int? FloorOf(ISymbol symbol) => symbol.DeclaringSyntaxReferences.Min(part => FloorOf(FileOf(part.SyntaxTree)));

    public Location At(int line) => Location.Create(_path, default, new LinePositionSpan(new(line, 0), new(line, 0)));

    private static string Slashed(string path) => path.Replace('\\', '/');
}
