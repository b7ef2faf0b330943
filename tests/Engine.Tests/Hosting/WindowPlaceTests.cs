namespace Engine.Tests;

public sealed class WindowPlaceTests : HostedTest
{
    private static readonly Sdl.Box[] Displays = [new(0, 0, 1920, 1080), new(-1280, 0, 1280, 1024)];

    [Fact]
    public void TheWindowReturnsToItsPlace()
    {
        var place = new Sdl.Box(-900, 40, 500, 900);
        new WindowPlace(Host.DataFolder).Save(place);
        Assert.Equal(place, new WindowPlace(Host.DataFolder).Choose(Displays));
    }

    [Theory]
    [InlineData("3000 40 500 900")]
    [InlineData("10 10 2 2")]
    [InlineData("10 10 500 900000")]
    [InlineData("\0\0\0")]
    public void APlaceThatIsGoneOrDamagedGivesACentredWindow(string saved)
    {
        File.WriteAllText(Path.Combine(Host.DataFolder, "window.txt"), saved);
        Assert.Equal(new Sdl.Box(681, 44, 558, 992), new WindowPlace(Host.DataFolder).Choose(Displays));
    }
}
