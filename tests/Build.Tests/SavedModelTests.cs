/*
 * Checks that a saved model cannot hold state that saving would miss. A public settable property
 * must be partial, in a partial class, or be marked JsonIgnore; computed properties, private
 * fields and constants pass, while a public field is an error.
 */
namespace Build.Tests;

public sealed class SavedModelTests
{
    [Theory]
    [InlineData("partial", "public partial int Level { get; set; } = 1; public partial KwdList<string> Names { get; set; }", "")]
    [InlineData("partial", "public int Double => 2; private int _cache; public const int Most = 9;", "")]
    [InlineData("partial", "[Newtonsoft.Json.JsonIgnore] public int Level { get; set; }", "")]
    [InlineData("partial", "public int Level { get; set; }", "SAVE001")]
    [InlineData("partial", "public int Level;", "SAVE001")]
    [InlineData("", "public int Level { get; set; }", "SAVE001")]
    public async Task StateThatWouldNotBeSavedFailsTheBuild(string modifier, string members, string errors) =>
        Assert.Equal(errors, await Compiler.ErrorsOf($"public sealed {modifier} class RTSSample : ArchivesModelBase {{ {members} }}"));
}
