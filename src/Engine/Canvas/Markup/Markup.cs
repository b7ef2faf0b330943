/*
 * Turns view XML into a tree of elements that the widget builder and the theme read. Parse hands
 * the root element to From, which recurses through the children and gives each node the file and
 * its line. Fault uses these to place a mistake that shows only later, while widgets are built.
 */
using System.Xml;
using System.Xml.Linq;

namespace Engine.Canvas;

/// <summary>One element of a view file: a widget type with its attributes and children.</summary>
public sealed record Markup(
    string Tag, IReadOnlyList<(string Name, string Value)> Attributes, IReadOnlyList<Markup> Children, string File, int Line)
{
    /// <summary>Attributes such as "view.layer" are notes for the game, which the widget builder leaves alone.</summary>
    public const string NotePrefix = "view.";

    /// <summary>
    /// Names must match in case, and null means that the attribute is absent; one written as empty
    /// text gives an empty string.
    /// </summary>
    public string? this[string attribute]
    {
        get
        {
            foreach (var (name, value) in Attributes)
            {
                if (name == attribute)
                {
                    return value;
                }
            }

            return null;
        }
    }

    public static Markup Parse(string xml, string file = "")
    {
        try
        {
            return From(XElement.Parse(xml, LoadOptions.SetLineInfo), file);
        }
        catch (XmlException exception)
        {
            throw new MarkupException(file, exception.LineNumber, exception.Message);
        }
    }

    /// <summary>
    /// Lists a parent before its children, depth first: a holding b (with c) and d gives a, b, c,
    /// d.
    /// </summary>
    public IEnumerable<Markup> SelfAndDescendants() => Children.SelectMany(child => child.SelfAndDescendants()).Prepend(this);

    internal MarkupException Fault(string message) => new(File, Line, message);

    private static Markup From(XElement element, string file) => new(
        element.Name.LocalName,
        [.. element.Attributes().Select(attribute => (attribute.Name.LocalName, attribute.Value))],
        [.. element.Elements().Select(child => From(child, file))],
        file,
        ((IXmlLineInfo)element).LineNumber);
}
