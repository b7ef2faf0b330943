/*
 * Drives a Dropdown of twenty options, "0" to "19", by taps and property changes, and records in
 * _heard what its Changed event reports.
 */
namespace Engine.Tests;

public sealed class DropdownTests : HostedTest
{
    private readonly List<int> _heard = [];

    [Theory]
    [InlineData(100)]
    [InlineData(1800)]
    public void TheListOpensOnTheScreenAtTheChosenOptionAndAPickIsHeardOnce(float top)
    {
        var dropdown = Make(top);
        // SetSilently must not reach _heard, or the list below would begin with 15.
        dropdown.SetSilently(15);
        Host.Tap(dropdown);
        Assert.InRange(Host.Require<Toggle>("option16").WorldRect.MaxY, 0, Screen.Size.Y);
        Host.Tap("option16");

        Assert.Equal([16], _heard);
        Assert.Equal(("16", false, 1), (dropdown.Text, dropdown.IsOpen, dropdown.Children.Count));
    }

    [Fact]
    public void ATapBesideTheListOnlyClosesIt()
    {
        var dropdown = Make(100);
        // This button lies right under the tap at (650, 650), so a tap that went through the open
        // list would record -1.
        Show("<Button rect='600 600 100 100'/>").Clicked.Add(() => _heard.Add(-1));
        Host.Tap(dropdown);
        Host.Tap(new Vector2(650));

        Assert.False(dropdown.IsOpen);
        Assert.Empty(_heard);
    }

    [Fact]
    public void FewerOptionsOrHidingCloseTheListWithoutAWord()
    {
        var dropdown = Make(100);
        dropdown.SetSilently(9);
        Host.Tap(dropdown);
        // Index 9 no longer exists among two options, so the choice falls to the last one, "b".
        dropdown.Options = ["a", "b"];
        Assert.Equal(("b", false), (dropdown.Text, dropdown.IsOpen));

        Host.Tap(dropdown);
        dropdown.Active = false;
        Assert.False(dropdown.IsOpen);
        Assert.Empty(_heard);
    }

    private Dropdown Make(float top)
    {
        // The parent cuts at 80 units, so options can be tapped only if the open list escapes that
        // cut.
        var dropdown = Show($"<Widget rect='0 {top} 300 80' clip='true'><Dropdown inset='0'/></Widget>").GetBelow<Dropdown>()!;
        dropdown.Options = [.. Enumerable.Range(0, 20).Select(number => $"{number}")];
        dropdown.Changed.Add(_heard.Add);
        return dropdown;
    }
}
