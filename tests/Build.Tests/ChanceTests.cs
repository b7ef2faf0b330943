/*
 * Checks that a Random made or shared without a seed is reported as CHANCE001, while a seeded one
 * and a new() of another type pass.
 */
namespace Build.Tests;

public sealed class ChanceTests
{
    [Theory]
    [InlineData("int it = Random.Shared.Next();", "CHANCE001")]
    [InlineData("Random it = new();", "CHANCE001")]
    [InlineData("int it = new System.Random().Next();", "CHANCE001")]
    [InlineData("Random it = new(7);", "")]
    [InlineData("object it = new();", "")]
    public async Task ChanceNeedsASeed(string member, string errors) =>
        Assert.Equal(errors, await Compiler.ErrorsOf($"using System; class Snippet {{ {member} }}"));
}
