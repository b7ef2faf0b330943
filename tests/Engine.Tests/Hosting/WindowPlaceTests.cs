/*
 * Writes window places into the host's data folder and checks what Choose makes of them for a
 * fixed pair of displays: the same place, one moved onto its display, or a centred one.
 */
namespace Engine.Tests;

public sealed class WindowPlaceTests : HostedTest
{
    /// <summary>
    /// The second display lies to the left of the first, so negative positions can be valid.
    /// </summary>
    private static readonly Sdl.Box[] Displays = [new(0, 0, 1920, 1080), new(-1280, 0, 1280, 1024)];

    [Fact]
    public void TheWindowReturnsToItsPlaceAtEveryStart()
    {
        var place = new WindowPlacement(new(-900, 40, 500, 900), new(37, 5, 5, 5), WindowMode.Maximised);
        new WindowPlace(Host.DataFolder).Save(place);
        Assert.Equal(place, new WindowPlace(Host.DataFolder).Choose(Displays));
    }

    /// <summary>
    /// The window's borders must fit as well: 1080 - 5 - 900 = 175 in the first case, and -1280 + 5
    /// = -1275 in the second.
    /// </summary>
    [Theory]
    [InlineData("100 500 500 900 30 5 5 5 0", 100, 175, 500, 900)]
    [InlineData("-1400 -20 500 900 30 5 5 5 0", -1275, 30, 500, 900)]
    [InlineData("-200 100 3840 2160 30 5 5 5 0", 5, 30, 1910, 1045)]
    public void AWindowThatSticksOutMovesAndShrinksOntoItsDisplay(string saved, int x, int y, int width, int height) =>
        Assert.Equal(new Sdl.Box(x, y, width, height), Choose(saved));

    /// <summary>
    /// The fallback is centred on the first display: (1920 - 558) / 2 = 681 and (1080 - 992) / 2 =
    /// 44.
    /// </summary>
    [Theory]
    [InlineData("3000 40 500 900 30 5 5 5 0")]
    [InlineData("10 10 2 2 30 5 5 5 0")]
    [InlineData("10 10 500 900 2000 5 5 5 0")]
    [InlineData("10 10 500")]
    [InlineData("\0\0\0")]
    public void APlaceThatIsGoneOrDamagedGivesACentredWindow(string saved) =>
        Assert.Equal(new Sdl.Box(681, 44, 558, 992), Choose(saved));

    private Sdl.Box Choose(string saved)
    {
        File.WriteAllText(Path.Combine(Host.DataFolder, "window.txt"), saved);
        return new WindowPlace(Host.DataFolder).Choose(Displays).Content;
    }
}
