/*
 * Checks the build rule that decides which folders of the game may use which types. Each case
 * compiles a small game with User in the folder under test and compares the reported error codes
 * with an expected string. The floors and the exceptions to them reach the compiler as one
 * layers.txt, put together in ErrorsOf.
 */
namespace Build.Tests;

public sealed class LayerTests
{
    private const string Floors = "ground: Core\nshared: Roles Home # what many need\nplaces: Modes Union\n";

    /// <summary>
    /// Folders on one line share a floor, so Home may use Roles and Union may use Modes. A partial
    /// class may be named if one part is in reach, but its members count by the file that declares
    /// them: Core gets Spread.Low and not Spread.High.
    /// </summary>
    [Theory]
    [InlineData("Core", "Lord it;", "LAYER001")]
    [InlineData("Core", "Hero it;", "LAYER001")]
    [InlineData("Roles", "[Marked] int it;", "LAYER001")]
    [InlineData("Roles", "object it = typeof(MarkedAttribute);", "LAYER001")]
    [InlineData("Roles", "object it = new Box<int>();", "LAYER001")]
    [InlineData("Roles", "Lord.Kind it = Lord.Kind.Big;", "LAYER001 LAYER001")]
    [InlineData("Home", "Hero it;", "")]
    [InlineData("Union", "Lord it;", "")]
    [InlineData("Core", "int Lord;", "")]
    [InlineData("Core", "Spread it;", "")]
    [InlineData("Core", "int it = Spread.Low;", "")]
    [InlineData("Core", "int it = Spread.High;", "LAYER001")]
    [InlineData("Modes", "int it = Spread.High;", "")]
    [InlineData("Core", "int it = 1.Raised();", "LAYER001")]
    [InlineData("Union", "int it = 1.Raised();", "")]
    [InlineData("Elsewhere", "", "LAYER003")]
    public async Task AFileMayOnlyNameWhatItsOwnFloorAndThoseBelowHold(string folder, string member, string errors) =>
        Assert.Equal(errors, await ErrorsOf($"{folder}/User.cs", member, ""));

    [Theory]
    [InlineData("Lord it;", "Core/User.cs Lord # why", "")]
    [InlineData("Lord it; Hero other;", "Core/User.cs Lord", "LAYER001")]
    [InlineData("Lord it; Hero other;", "Core/User.cs *", "")]
    [InlineData("Lord it;", "Core/User.cs Lord\nCore/User.cs Hero", "LAYER002:5")]
    [InlineData("", "Core/User.cs *", "LAYER002:4")]
    [InlineData("", "Core/Gone.cs Lord", "LAYER002:4")]
    public async Task AnExceptionHoldsForItsFileAndTypeAndMustBeNeeded(string member, string exceptions, string errors) =>
        Assert.Equal(errors, await ErrorsOf("Core/User.cs", member, exceptions));

    /// <summary>
    /// The file under /generated names Lord in every case, even where no error is expected, so code
    /// outside the game's folders must go unreported.
    /// </summary>
    private static Task<string> ErrorsOf(string file, string member, string exceptions) => Compiler.ErrorsOf(
    [
        ("/game/layers.txt", Floors + exceptions),
        ($"/game/{file}", $"class User {{ {member} }}"),
        ("/game/Roles/Hero.cs", "class Hero; partial class Spread;"),
        ("/game/Core/Spread.cs", "partial class Spread { public const int Low = 1; }"),
        ("/game/Modes/Lords/Lord.cs", "class Lord { public enum Kind { Big } } partial class Spread { public const int High = 1; }"),
        ("/game/Modes/Lords/Tools.cs", "class Box<T>; class MarkedAttribute : System.Attribute;"),
        ("/game/Modes/Lords/Numbers.cs", "static class Numbers { public static int Raised(this int it) => it; }"),
        ("/generated/Lord.g.cs", "class Generated { Lord it; }"),
    ]);
}
