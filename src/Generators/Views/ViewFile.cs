using System.Xml;
using System.Xml.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Generators.Views;

/// <summary>A parsed view file, with the rules by which its elements become members.</summary>
internal sealed class ViewFile(string path)
{
    private static readonly string[] OwnMembers = ["Root", "Create", "Bind", "ViewFile"];

    public string Path { get; } = path;

    public string Name { get; } = System.IO.Path.GetFileNameWithoutExtension(path);

    /// <summary>"UIWingView" gives "UIWingComponents", and "ItemCard" gives "ItemCardComponents".</summary>
    public string ClassName => (Name.EndsWith("View", StringComparison.Ordinal) ? Name.Substring(0, Name.Length - 4) : Name) + "Components";

    public XElement? Root { get; private set; }

    public List<(int Line, string Problem)> Problems { get; } = [];

    public static bool IsView(AdditionalText source) =>
        source.Path.EndsWith(".xml", StringComparison.Ordinal) && System.IO.Path.GetFileName(source.Path) != "theme.xml";

    public static ViewFile Read(AdditionalText source, CancellationToken cancellation)
    {
        var file = new ViewFile(source.Path);
        try
        {
            file.Root = XElement.Parse(source.GetText(cancellation)?.ToString() ?? "", LoadOptions.SetLineInfo);
            file.CheckNames();
        }
        catch (XmlException exception)
        {
            file.Problems.Add((exception.LineNumber, exception.Message));
        }

        return file;
    }

    public static int LineOf(XElement element) => ((IXmlLineInfo)element).LineNumber;

    public static string? TemplateName(XElement element) => element.Attribute("template")?.Value;

    /// <summary>Only names that begin with a capital become members.</summary>
    public static string? MemberName(XElement element) =>
        element.Attribute("name")?.Value is { Length: > 0 } name && char.IsUpper(name[0]) ? name : null;

    /// <summary>The elements that belong to a root or a template: all below it, except what lies inside further templates.</summary>
    public static IEnumerable<XElement> Owned(XElement scope) =>
        scope.Elements().SelectMany(child => TemplateName(child) is null ? Owned(child).Prepend(child) : [child]);

    /// <summary>The elements that get a class: the root, and every template.</summary>
    public IEnumerable<(string ClassName, XElement Scope)> Classes() =>
        Root is null ? [] : [(ClassName, Root), .. Templates().Select(template => ($"{ClassName}.{TemplateName(template)}", template))];

    public IEnumerable<XElement> Templates() => Root!.Descendants().Where(element => TemplateName(element) is not null);

    public Location At(int line)
    {
        var position = new LinePosition(Math.Max(0, line - 1), 0);
        return Location.Create(Path, default, new LinePositionSpan(position, position));
    }

    private void CheckNames()
    {
        // The class of a template is nested in that of the file, beside the root's members.
        var inRoot = new HashSet<string>();
        foreach (var template in Templates())
        {
            CheckName(template, TemplateName(template), inRoot);
        }

        foreach (var (_, scope) in Classes())
        {
            var taken = scope == Root ? inRoot : [];
            foreach (var element in Owned(scope))
            {
                CheckName(element, MemberName(element), taken);
            }
        }
    }

    private void CheckName(XElement element, string? name, HashSet<string> taken)
    {
        if (name is null)
        {
            return;
        }

        if (!SyntaxFacts.IsValidIdentifier(name) || OwnMembers.Contains(name))
        {
            Problems.Add((LineOf(element), $"'{name}' cannot be the name of a member"));
        }
        else if (!taken.Add(name))
        {
            Problems.Add((LineOf(element), $"The name '{name}' is used twice"));
        }
    }
}
