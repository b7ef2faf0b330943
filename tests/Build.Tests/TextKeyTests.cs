/*
 * Checks that constant text keys exist in texts.csv, which holds only hello here. Constants, both
 * branches of a conditional and the arms of a switch are followed to their values; null passes,
 * and so do interpolated strings and strings that go where no key is expected.
 */
namespace Build.Tests;

public sealed class TextKeyTests
{
    [Theory]
    [InlineData("UICommonTools.ShowTips(\"hello\");", "")]
    [InlineData("UICommonTools.ShowTips(\"typo\");", "TEXT001")]
    [InlineData("const string Tip = \"typo\"; Localization.Format(Tip, 1);", "TEXT001")]
    [InlineData("label.Key = isOpen ? \"hello\" : \"typo\";", "TEXT001")]
    [InlineData("label.Key = isOpen switch { true => \"typo\", _ => null };", "TEXT001")]
    [InlineData("UIInfoConfirmView.Ask(\"hello\", \"typo\", () => { });", "TEXT001")]
    [InlineData("label.Key = $\"typo{isOpen}\"; label.Text = \"typo\"; string.Format(\"typo\", 1); Preferences.HasKey(\"typo\");", "")]
    public async Task AConstantTextKeyMustHaveAText(string statement, string errors)
    {
        var code = $"using Game.Config; using Game.UI; class Sample {{ void Show(Label label, bool isOpen) {{ {statement} }} }}";
        Assert.Equal(errors, await Compiler.ErrorsOf([("Snippet.cs", code), ("texts.csv", "key,en\nhello,Hi")]));
    }
}
