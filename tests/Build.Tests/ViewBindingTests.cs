/*
 * Checks the typed access to views that is generated from their XML: SampleView gives the class
 * SampleComponents, whose members code reaches through ui. A name missing from the XML fails as an
 * ordinary C# error, a name that no code uses is VIEW002, and a faulty file is VIEW001. The number
 * after a colon is the line in the XML.
 */
namespace Build.Tests;

public sealed class ViewBindingTests
{
    private const string Title = "<Widget>\n<Label name='Title'/></Widget>";
    private const string List = "<Widget>\n<Box name='Rows' template='Line'>\n<Label name='Title'/></Box></Widget>";

    /// <summary>
    /// A local variable or a plain string spelled Title is no use of the label, and a name in lower
    /// case need not be used. Add returns the components of a new row, so the Title inside the
    /// template needs a use of its own.
    /// </summary>
    [Theory]
    [InlineData(Title, "Label it = ui.Title;", "")]
    [InlineData(Title, "Image it = ui.Title;", "CS0029")]
    [InlineData("<Widget/>", "_ = ui.Title;", "CS1061")]
    [InlineData(Title, "", "VIEW002:2")]
    [InlineData(Title, "var Title = \"Title\";", "VIEW002:2")]
    [InlineData("<Widget><Label name='title'/></Widget>", "", "")]
    [InlineData(List, "ui.Rows.Add().Title.Text = \"\";", "")]
    [InlineData(List, "ui.Rows.Add();", "VIEW002:3")]
    public async Task ANameMustBeBothThereAndUsed(string xml, string statement, string errors) =>
        Assert.Equal(errors, await Compiler.ErrorsOf(Using(statement), ("SampleView", xml)));

    /// <summary>
    /// Using reaches only SampleView, so the one error expected is for the Title of OtherView.
    /// </summary>
    [Fact]
    public async Task TheSameNameInAnotherViewIsNoUse() =>
        Assert.Equal("VIEW002:2", await Compiler.ErrorsOf(Using("_ = ui.Title;"), ("SampleView", Title), ("OtherView", Title)));

    /// <summary>
    /// Panel is an Image because that is the root of the included Frame file. A constant name
    /// passed to Find or Search counts as a use, also when it comes from nameof.
    /// </summary>
    [Theory]
    [InlineData("ui.Root.Find(\"Panel\");", "")]
    [InlineData("ui.Root.Search(\"Panel\");", "")]
    [InlineData("var Panel = 0; ui.Root.Find(nameof(Panel));", "")]
    [InlineData("Image it = ui.Panel;", "")]
    [InlineData("", "VIEW002:1")]
    public async Task AnIncludedFileHasTheTypeOfItsRootAndMayBeLookedUpByTextAlone(string statement, string errors) =>
        Assert.Equal(errors, await Compiler.ErrorsOf(
            Using(statement), ("SampleView", "<Widget><Frame name='Panel'/></Widget>"), ("Frame", "<Image><Label name='sign'/></Image>")));

    /// <summary>
    /// In turn: a tag left open, a name used twice, a name that is no C# identifier, the name Root
    /// that ui already has, a name equal to its own template, and a template used inside itself.
    /// </summary>
    [Theory]
    [InlineData("<Widget>\n<Label></Widget>")]
    [InlineData("<Widget><Label name='Title'/>\n<Box name='Title'/></Widget>")]
    [InlineData("<Widget>\n<Label name='Big title'/></Widget>")]
    [InlineData("<Widget>\n<Label name='Root'/></Widget>")]
    [InlineData("<Widget>\n<Box name='Line' template='Line'/></Widget>")]
    [InlineData("<Widget><Box template='Line'>\n<Box template='Line'/></Box></Widget>")]
    public async Task ABrokenFileIsReportedAtItsLine(string xml) =>
        Assert.Equal("VIEW001:2", await Compiler.ErrorsOf("", ("SampleView", xml)));

    /// <summary>
    /// SampleView and Sample would both give SampleComponents.
    /// </summary>
    [Fact]
    public async Task TwoFilesCannotShareAClass() =>
        Assert.Equal("VIEW001:1", await Compiler.ErrorsOf("", ("SampleView", "<Widget/>"), ("Sample", "<Widget/>")));

    private static string Using(string statement) => $"class User {{ void Use(SampleComponents ui) {{ {statement} }} }}";
}
