using System.Xml;
using System.Xml.Linq;

namespace Generators.Views;

/// <summary>A parsed view file, with the rules by which its elements become members.</summary>
internal sealed class ViewFile(string path)
{
    public string Path { get; } = path;

    public string Name { get; } = System.IO.Path.GetFileNameWithoutExtension(path);

    /// <summary>"UIWingView" gives "UIWingComponents", and "ItemCard" gives "ItemCardComponents".</summary>
    public string ClassName => (Name.EndsWith("View", StringComparison.Ordinal) ? Name.Substring(0, Name.Length - 4) : Name) + "Components";

    public XElement? Root { get; private set; }

    public List<(int Line, string Problem)> Problems { get; } = [];

    public static ViewFile Read(string path, string text)
    {
        var file = new ViewFile(path);
        try
        {
            file.Root = XElement.Parse(text, LoadOptions.SetLineInfo);
            file.CheckNames(file.Root);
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

    private void CheckNames(XElement scope)
    {
        var seen = new HashSet<string>();
        foreach (var element in Owned(scope))
        {
            if (MemberName(element) is { } name && !seen.Add(name))
                Problems.Add((LineOf(element), $"The name '{name}' is used twice"));
            if (TemplateName(element) is not null)
                CheckNames(element);
        }
    }
}
