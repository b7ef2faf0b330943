/*
 * Tests XMLDoc on a real file below the host's data folder. Open loads that file with an expected
 * root name, or null for none, and Write puts raw text there first. The tests cover finding
 * elements again after a save, the treatment of the root, and the refusal of external entities.
 */
using VURUD.Plugin;

namespace Game.Tests;

public sealed class XMLDocTests : StageTest
{
    /// <summary>
    /// The name hides System.IO.File inside the class, which is why Write spells that type out in
    /// full.
    /// </summary>
    private string File => Path.Combine(Host.DataFolder, "made", "manifest.xml");

    [Fact]
    public void ElementsAreFoundAgainByTheirNamesAfterSaving()
    {
        var first = Open("manifest");
        first.CheckAndAddNamespace("android", XMLDoc.NsAndroid.NamespaceName);
        first.CheckAndAddNamespace("android", "other");
        var application = XMLDoc.AddChild(first.Root!, "application");
        first.SetElementValue(application, "meta-data", "id", "1");
        // The same element and name as before, so the value is replaced; the list of names below
        // has "id" once.
        first.SetElementValue(application, "meta-data", "id", "2");
        first.SetElementValue(application, "meta-data", "bare", null);
        first.SetElementInnerValue(application, "text", "none", null);
        first.SetElementInnerValue(application, "text", "some", "a < b");
        // Nothing in the test creates the folder "made", so loading has to cope with a missing
        // file, and the second Open relies on what is saved here.
        first.Save();

        var second = Open("manifest");
        var found = second.GetDescendantsOfAttrName(second.Root!, "meta-data", "id")!;
        Assert.Equal("2", found.Attribute(XMLDoc.NsAndroid + "value")?.Value);
        // The element sits below application. This search covers only direct children of the root,
        // while GetDescendantsOfAttrName goes deeper.
        Assert.Null(second.GetElementOfAttrName(second.Root!, "meta-data", "id"));
        Assert.Equal(["id", "bare", "some"], found.Parent!.Elements().Select(it => it.Attribute(XMLDoc.NsAndroid + "name")?.Value));
        Assert.Equal("a < b", second.GetDescendantsOfAttrName(second.Root!, "text", "some")!.Value);
    }

    [Fact]
    public void AnotherRootIsRefusedAndAMissingOneAdded()
    {
        // With neither a file nor a name there is no root. An empty file gets the named root
        // added, null accepts whatever root exists, and a different name is an error.
        Assert.Null(Open(null).Root);
        Write("");
        Assert.Equal("manifest", Open("manifest").Root!.Name);
        Write("<other/>");
        Assert.Equal("other", Open(null).Root!.Name);
        Assert.Equal("manifest is not current root node in xml file", Assert.ThrowsAny<Exception>(() => Open("manifest")).Message);
    }

    [Fact]
    public void AFileCannotPullInOthers()
    {
        // The entity points at the file being written, which exists by the time it is opened, so a
        // missing target cannot be the cause of the exception.
        Write($"""<!DOCTYPE a [<!ENTITY other SYSTEM "file://{File}">]><a>&other;</a>""");
        Assert.ThrowsAny<System.Xml.XmlException>(() => Open("a"));
    }

    private XMLDoc Open(string? root) => XMLDoc.Load(File, root, XMLDoc.NsAndroid.NamespaceName);

    private void Write(string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        System.IO.File.WriteAllText(File, text);
    }
}
