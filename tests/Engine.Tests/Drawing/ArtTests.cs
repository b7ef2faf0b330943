/*
 * Looks packed art up by name and checks that borders, pivots and the placing of parts survive the
 * packing, and that a failed lookup gives null.
 */
namespace Engine.Tests;

public sealed class ArtTests : HostedTest
{
    [Fact]
    public void PackingKeepsInsetsGroupsAndPivots()
    {
        Assert.Equal(new Insets(46, 44, 50, 44), Art.Find("UI-Btn-Primary")!.Border);

        // This drawing's view box starts at -60 -50.
        var boss = Art.FindDrawing("boss-harbour")!;
        Assert.Equal(620, boss.Groups[boss.IndexOf("root")].Pivot.Y);

        var roof = Art.Find("house-bakery/roof")!;
        // The roof's far edge has to end before the base begins along Y.
        Assert.True(roof.Origin.Y + roof.Size.Y < Art.Find("house-bakery/base")!.Origin.Y);
    }

    [Theory]
    [InlineData("no-such-drawing")]
    [InlineData("house-bakery/cellar")]
    [InlineData("../art/icon-gold")]
    public void AMissingSpriteIsLoggedOnce(string name)
    {
        Assert.Null(Art.Get(name));
        // Fails like the first lookup but must add no entry, or Assert.Single finds two.
        Assert.Null(Art.Get(name));
        Assert.Contains(name, Assert.Single(Host.Logged).Text);
    }
}
