/*
 * Checks the layout of widgets built from markup: their places, how they follow later changes and
 * the window's size, the faults that wrong markup raises, and that an idle canvas allocates no
 * memory. Expected numbers are in canvas units, on a canvas 1080 wide and 1920 high unless a test
 * resizes the window.
 */
namespace Engine.Tests;

public sealed class LayoutTests : HostedTest
{
    /// <summary>
    /// Some results worked out: height 10% is 192, so with bottom 20 the top is 1920 - 20 - 192 =
    /// 1708. In the first Row, grow receives 500 - 90 - 40 - 2 * 10 = 350. A lone box in the
    /// justified Grid's last row starts at (210 - 100) / 2 = 55. Two stretched rows are (500 - 10)
    /// / 2 = 245 high, so the second starts at 255.
    /// </summary>
    [Theory]
    [InlineData("<Widget name='it'/>", 0, 0, 1080, 1920)]
    [InlineData("<Widget name='it' size='100 50'/>", 490, 935, 100, 50)]
    [InlineData("<Widget name='it' left='10' right='30' bottom='20' height='10%'/>", 10, 1708, 1040, 192)]
    [InlineData("<Widget name='it' center='50%-40 100' padding='5'><Widget size='30 10'/></Widget>", 480, 90, 40, 20)]
    [InlineData("<Widget rect='100 100 200 200' padding='20'><Widget name='it' floating='true' rect='-5 -5 10 10'/></Widget>", 95, 95, 10,
        10)]
    [InlineData("<Row rect='0 0 500 100' gap='10'><Widget size='90'/><Widget name='it' grow='1' height='20'/><Widget size='40'/></Row>",
        100, 40, 350, 20)]
    [InlineData("<Row rect='0 0 500 100' justify='end'><Widget name='it' size='100'/><Widget size='50' active='false'/></Row>", 400, 0, 100,
        100)]
    [InlineData("<Grid left='0' top='0' rows='2' cell='50' gap='10'><Box/><Box/><Box name='it'/></Grid>", 0, 60, 50, 50)]
    [InlineData("<Column left='0' bottom='0' width='300' gap='10'><Widget name='it' height='40'/><Widget height='50'/></Column>", 0, 1820,
        300, 40)]
    [InlineData("<Grid rect='0 0 210 500' cell='100' gap='10' justify='center'><Box/><Box/><Box name='it'/></Grid>", 55, 110, 100, 100)]
    [InlineData("<Widget name='it' rect='0 0 100 100' pivot='0 1' scale='2' offset='5 0'/>", 5, -100, 200, 200)]
    [InlineData("<Grid rect='0 0 210 500' cell='100' gap='10' stretch='true'><Box/><Box/><Box name='it'/></Grid>", 0, 255, 100, 245)]
    [InlineData("<ScrollView rect='0 0 9 300'><Column grow='1'><Box name='it' height='50' grow='1'/></Column></ScrollView>",
        0, 0, 9, 300)]
    [InlineData("<ScrollView rect='0 0 9 40'><Column grow='1'><Box name='it' height='50' grow='1'/></Column></ScrollView>",
        0, 0, 9, 50)]
    public void WidgetsLieWhereTheirMarkupSays(string xml, float x, float y, float width, float height)
    {
        Show($"<Widget>{xml}</Widget>");
        Assert.Equal(new Rect(x, y, width, height), Host.Require<Widget>("it").WorldRect);
    }

    [Fact]
    public void AChangeIsLaidOutBeforeTheNextRead()
    {
        var column = Show("<Column left='0' top='0'><Widget name='a' size='10'/><Widget name='b' size='10'/></Column>");
        var (a, b) = (column.Require<Widget>("a"), column.Require<Widget>("b"));
        a.Height = 30;
        Assert.Equal((30f, 40f), (b.WorldRect.Y, column.Size.Y));
        // An inactive widget takes no room in its column, so b moves up to 0, yet a new height
        // still shows in its own Size.
        a.Active = false;
        a.Height = 50;
        Assert.Equal((0f, 50f), (b.WorldRect.Y, a.Size.Y));
        a.Active = true;
        a.MoveToLast();
        Assert.Equal(10, a.WorldRect.Y);
    }

    /// <summary>
    /// The canvas stays 1080 wide and its height is held between 1920 and 2400 in these cases. A
    /// window of 1920 by 960 gives half a pixel per unit, so the canvas takes 540 pixels and starts
    /// at (1920 - 540) / 2 = 690.
    /// </summary>
    [Theory]
    [InlineData(540, 960, 1920, 0, 0)]
    [InlineData(540, 1170, 2340, 0, 0)]
    [InlineData(1920, 960, 1920, 690, 0)]
    [InlineData(540, 1400, 2400, 0, 100)]
    public void TheCanvasFollowsTheWindowAndStaysCentred(int width, int height, float canvasHeight, float frameX, float frameY)
    {
        var panel = Show("<Widget/>");
        Screen.Resize(width, height);
        Host.Step();
        Assert.Equal((new Vector2(1080, canvasHeight), new Vector2(frameX, frameY)), (panel.Size, Screen.Frame.Min));
    }

    [Theory]
    [InlineData("<Nonsense/>", "Nonsense")]
    [InlineData("<Box colour='ink'/>", "colour")]
    [InlineData("<Box color='mauve'/>", "mauve")]
    [InlineData("<Box style='nothing'/>", "nothing")]
    [InlineData("<Box style='paragraph'/>", "theme.xml")]
    [InlineData("<Image sprite='nothing'/>", "sprite")]
    [InlineData("<Box rect='1 2 3'/>", "4 values")]
    public void AMistakeInMarkupNamesItsLine(string xml, string word)
    {
        var fault = Assert.Throws<MarkupException>(() => Show($"<Widget>\n{xml}</Widget>"));
        Assert.Equal(2, fault.Line);
        Assert.Contains(word, fault.Problem);
    }

    [Fact]
    public void AnIdleCanvasAllocatesNothing()
    {
        Show("<ScrollView><Column><Button size='100' text='Hello'/><Label text='World'/></Column></ScrollView>");
        // A few frames go first, so that the work of the first layout and drawing is not counted.
        // The counter covers this thread's total allocations, which a garbage collection does not
        // lower.
        Host.Step(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Host.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
