using System.Xml;
using System.Xml.Linq;
using VURUD.Util;

namespace VURUD.Plugin;

/// <summary>Edits an XML file whose elements are told apart by a "name" attribute in one namespace, such as an Android manifest.</summary>
public sealed class XMLDoc
{
    private const string NameAttribute = "name";
    private const string ValueAttribute = "value";

    private static readonly XmlReaderSettings Safe = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    private readonly XNamespace _ns;
    private readonly string _filename;

    /// <summary>Opens a file or begins a new one, with a root of that name unless none is given.</summary>
    public XMLDoc(string? path, string xmlName, string? rootName, string @namespace)
    {
        _ns = @namespace;
        _filename = Path.Combine(path ?? "", xmlName);
        if (!string.IsNullOrEmpty(path))
        {
            Directory.CreateDirectory(path);
        }

        Document = HasElement(_filename) ? Read(_filename) : new XDocument(new XDeclaration("1.0", "utf-8", "yes"));
        if (string.IsNullOrEmpty(rootName))
        {
            return;
        }

        if (Document.Root is null)
        {
            Document.Add(new XElement(rootName));
        }
        else if (Document.Root.Name != rootName)
        {
            throw new InvalidDataException(rootName + " is not current root node in xml file");
        }
    }

    public static XNamespace NsAndroid { get; } = "http://schemas.android.com/apk/res/android";

    public static XNamespace NsTools { get; } = "http://schemas.android.com/tools";

    public XDocument Document { get; }

    public XElement? Root => Document.Root;

    public static XMLDoc Load(string filePath, string? rootName, string @namespace) =>
        new(Path.GetDirectoryName(filePath), Path.GetFileName(filePath), rootName, @namespace);

    /// <summary>Declares a prefix on an element unless it is declared there.</summary>
    public static void CheckAndAddNamespace(XElement element, string prefix, string uri)
    {
        if (element.Attribute(XNamespace.Xmlns + prefix) is null)
        {
            element.SetAttributeValue(XNamespace.Xmlns + prefix, uri);
        }
    }

    public static XElement AddChild(XElement parent, string elementName)
    {
        var child = new XElement(elementName);
        parent.Add(child);
        return child;
    }

    public void CheckAndAddNamespace(string prefix, string uri)
    {
        if (Root is { } root)
        {
            CheckAndAddNamespace(root, prefix, uri);
        }
        else
        {
            Log.Error(_filename + "文档没有根标签，无法添加命名空间属性");
        }
    }

    public void Save()
    {
        using var bytes = new MemoryStream();
        Document.Save(bytes);
        FileUtil.Replace(_filename, bytes.ToArray());
    }

    /// <summary>The first element of that kind and name at any depth.</summary>
    public XElement? GetDescendantsOfAttrName(XElement parent, string elementName, string nameValue) =>
        parent.Descendants(elementName).FirstOrDefault(element => IsNamed(element, nameValue));

    /// <summary>The first child of that kind and name.</summary>
    public XElement? GetElementOfAttrName(XElement parent, string elementName, string nameValue) =>
        parent.Elements(elementName).FirstOrDefault(element => IsNamed(element, nameValue));

    /// <summary>The first child of that kind and name, which is made if there is none.</summary>
    public XElement ElementOfAttrName(XElement parent, string elementName, string nameValue)
    {
        if (GetElementOfAttrName(parent, elementName, nameValue) is { } found)
        {
            return found;
        }

        var child = AddChild(parent, elementName);
        child.Add(MakeAttr(NameAttribute, nameValue));
        return child;
    }

    public XAttribute MakeAttr(string attrName, string? value) => new(_ns + attrName, value ?? "");

    /// <summary>Sets the "value" attribute of a named child; without a value the child is still made.</summary>
    public void SetElementValue(XElement parent, string elementName, string nameValue, string? value) =>
        SetAttributeValue(ElementOfAttrName(parent, elementName, nameValue), ValueAttribute, value);

    public void SetAttributeValue(XElement element, string attrName, string? value)
    {
        if (value is not null)
        {
            element.SetAttributeValue(_ns + attrName, value);
        }
    }

    /// <summary>Sets the text of a named child; without a value nothing happens.</summary>
    public void SetElementInnerValue(XElement parent, string elementName, string nameValue, string? value)
    {
        if (value is not null)
        {
            ElementOfAttrName(parent, elementName, nameValue).Value = value;
        }
    }

    private static bool HasElement(string file)
    {
        if (!File.Exists(file))
        {
            return false;
        }

        var settings = Safe.Clone();
        settings.ConformanceLevel = ConformanceLevel.Fragment;
        using var reader = XmlReader.Create(file, settings);
        return reader.MoveToContent() != XmlNodeType.None;
    }

    private static XDocument Read(string file)
    {
        using var reader = XmlReader.Create(file, Safe);
        return XDocument.Load(reader);
    }

    private bool IsNamed(XElement element, string nameValue) => element.Attribute(_ns + NameAttribute)?.Value == nameValue;
}
