/*
 * Renders whole pictures and compares single pixels in a space of 1080 by 1920. Scene tests add a
 * camera and sprite nodes, while painter tests hand a callback to Paint, which hangs a Sketch on
 * the main canvas. Both are then photographed through Photo.Take. AssertColor takes a new photo at
 * each call, so a test can change one property and simply assert again. Tests of live frames or of
 * the number of draw calls give Photo.Take a painting callback of their own.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>Checks real pixels, drawn by the graphics device.</summary>
public sealed class PaintingTests : HostedTest
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);
    /// <summary>
    /// Plain white, so that a tint shows in the pixels as exactly its own colour.
    /// </summary>
    private static readonly Sprite Square = new("square", new Vector2(200)) { Render = canvas => canvas.Clear(SKColors.White) };
    /// <summary>
    /// Half of 1080 by 1920, where a camera left at its defaults shows the origin of the world.
    /// </summary>
    private static readonly Vector2 Middle = new(540, 960);

    [Fact]
    public void FieldSortsByLayerThenOrderThenFootAndGroupsStayTogether()
    {
        // "Back" has to lie behind the default layer: green goes there later with order 1 and must
        // still lose to red with order 0.
        SortingLayers.Define("Back", SortingLayers.Default);
        new Node().Add<Camera>();
        var red = AddSquare(Red);
        var green = AddSquare(Green);
        // Nothing sets the two apart yet, so the one added later lies on top.
        AssertColor(Green, Middle);

        (red.SortsByFoot, green.SortsByFoot, red.Node.LocalPosition) = (true, true, new Vector2(0, -0.1f));
        // Red's foot is now 0.1 lower than green's, which brings it to the front although it was
        // added first.
        AssertColor(Red, Middle);

        green.Order = 1;
        // A higher order outweighs the lower foot.
        AssertColor(Green, Middle);

        green.SortingLayer = "Back";
        AssertColor(Red, Middle);

        var group = new Node().Add(new SortingGroup { Order = -1 });
        // The 99 counts only among members of the group. Against red, with order 0, the group's
        // own order decides: blue is hidden at -1 and in front at 1.
        AddSquare(Blue, group.Node).Order = 99;
        AssertColor(Red, Middle);

        group.Order = 1;
        AssertColor(Blue, Middle);
    }

    [Fact]
    public void ALiveFrameShowsNewPicturesAtOnce_AndNeverWaitsForAnotherSizeOfAKnownOne()
    {
        // There is one permit. The first drawing takes it and comes out red at once; a second one
        // waits up to five seconds and then comes out transparent.
        using var mayDraw = new SemaphoreSlim(1);
        var slow = new Sprite("slow", new Vector2(400)) { Render = canvas => canvas.Clear(mayDraw.Wait(5000) ? SKColors.Red : default) };
        new Node().Add<Camera>();
        var picture = new Node().Add(new SpriteRenderer { Sprite = slow });
        Assert.Equal(Red, Photo.Take(painter => painter.PaintLiveFrame()).At(Middle));

        // The doubled scale calls for the picture at another size, whose drawing is held up by the
        // semaphore. The live frame has to show the size it already has, still in red.
        picture.Node.LocalScale = new Vector2(2);
        Assert.Equal(Red, Photo.Take(painter => painter.PaintLiveFrame()).At(Middle));
        // Frees a drawing that may still be waiting, so that it need not sit out its five seconds.
        mayDraw.Release();
    }

    [Fact]
    public void CameraDrawsOnlyItsLayersAndOnlyInItsViewport()
    {
        var camera = new Node().Add(new Camera { Viewport = new Rect(0, 0.4f, 1, 1), Size = 12, Background = Blue });
        var square = AddSquare(Red);
        square.Node.Position = new Vector2(5, -12);
        var point = camera.WorldToScreen(square.Node.Position);
        // The viewport is the upper 60 % of the picture, 1152 of 1920 pixels high. Half of that,
        // 576 pixels, shows the 12 units of Size, so a unit is 48 pixels. That puts x at 540 + 5 *
        // 48 = 780 and y at 576 + 12 * 48 = 1152, right on the lower edge of the viewport.
        Assert.Equal(new Vector2(780, 1152), Vector2.Round(point));
        Assert.Equal(new Vector2(5, -12), Vector2.Round(camera.ScreenToWorld(point)));
        AssertColor(Red, point - new Vector2(0, 20));
        // The square lies across the edge of the viewport, so below the edge it must be cut off
        // and leave the backdrop as it was.
        AssertColor(Screen.Backdrop, point + new Vector2(0, 20));

        // Takes out the square's layer alone; the background still fills the viewport.
        camera.CullingMask = ~Layers.Mask("Default");
        AssertColor(Blue, point - new Vector2(0, 20));
    }

    /// <summary>
    /// Grey turns red into its luminance, 0.299 * 255 = 76, which is 4C. Half a flash goes halfway
    /// to white and lifts green and blue to 80 hex. Additive red on the blue background gives
    /// magenta.
    /// </summary>
    [Theory]
    [InlineData(false, 0, false, "FF0000")]
    [InlineData(true, 0, false, "4C4C4C")]
    [InlineData(false, 0.5f, false, "FF8080")]
    [InlineData(false, 0, true, "FF00FF")]
    public void ShadingChangesItsOwnSpriteOnly(bool grey, float flash, bool additive, string expected)
    {
        new Node().Add(new Camera { Background = Blue });
        var shaded = AddSquare(Red);
        (shaded.Grey, shaded.Flash, shaded.Additive) = (grey, flash, additive);
        AddSquare(Green).Node.Position = new Vector2(0, 10);
        AssertColor(Color.Parse(expected), Middle);
        // Ten units up are 480 pixels above the middle. This square is drawn in the same frame
        // without shading, so none of its neighbour's settings may carry over to it.
        AssertColor(Green, Middle - new Vector2(0, 480));
    }

    [Fact]
    public void MaterialsColourOnTopOfEachOther()
    {
        new Node().Add<Camera>();
        var square = AddSquare(new Color(1, 1, 0));
        // Materials multiply in turn: yellow (1, 1, 0) times (0.5, 1, 1) is (0.5, 1, 0), and times
        // (1, 0, 1) it becomes (0.5, 0, 0).
        square.Materials[0].SetColor("color", new Color(0.5f, 1, 1));
        square.Materials.Add(new Material(Shader.Plain));
        square.Materials[1].SetColor("color", new Color(1, 0, 1));
        AssertColor(new Color(0.5f, 0, 0), Middle);

        // The material keeps its colour when the shader changes, and the grey is taken after
        // multiplying: 0.299 * 0.5 = 0.15. Were the green still in, the result would be about
        // 0.74.
        square.Materials[1].Shader = Shader.Find("UI/UIDesaturate")!;
        AssertColor(new Color(0.15f, 0.15f, 0.15f), Middle);

        // The same shader has to work on the canvas too, where the image covers the square in the
        // middle.
        var image = new Image { Sprite = Square, Stretch = true, Color = Red, Material = new Material(Shader.Find("UI/UIDesaturate")!) };
        image.SetParent(CanvasRoot.Main);
        AssertColor(Color.Parse("4C4C4C"), Middle);
    }

    [Fact]
    public void MasksNestInvertAndEnd()
    {
        var everywhere = new Rect(0, 0, 1080, 1920);
        Paint(painter =>
        {
            // The corner at the top left is rounded around (300, 300). The point (115, 115) is 262
            // away from there, beyond the radius of 200, and so stays backdrop.
            painter.PushClip(new Rect(100, 100, 600, 600), radius: 200);
            // Being inverted, the white square cuts a hole from 300 to 500 instead of keeping that
            // part.
            painter.PushMask(Square, new Rect(300, 300, 200, 200), inverted: true);
            painter.Fill(everywhere, 0, Red, Red);
            painter.PopClip();
            // Only the mask has ended here. Green therefore crosses the hole at (400, 440), but
            // still stops at x = 700, where the outer clip ends.
            painter.Fill(new Rect(0, 420, 1080, 40), 0, Green, Green);
            painter.PopClip();
            // Starts with both earlier clips gone. Its radius is just 10, so (620, 620) near its
            // corner is filled.
            painter.PushClip(new Rect(600, 600, 200, 200), radius: 10);
            painter.Fill(everywhere, 0, Blue, Blue);
            painter.PopClip();
        });
        AssertColor(Red, new(250, 250));
        AssertColor(Screen.Backdrop, new(115, 115));
        AssertColor(Screen.Backdrop, new(400, 350));
        AssertColor(Green, new(400, 440));
        AssertColor(Screen.Backdrop, new(800, 440));
        AssertColor(Blue, new(620, 620));
    }

    [Fact]
    public void CardsSideBySideShareTheirCallsWhileWhatOverlapsStaysInOrder()
    {
        var calls = 0;
        Paint(painter =>
        {
            // Twice over, as few calls are not worth sorting.
            for (var card = 0; card < 24; card++)
            {
                // Only 12 places exist, so cards 12 to 23 land exactly on cards 0 to 11.
                var area = new Rect(card % 3 * 300, card % 12 / 3 * 300, 250, 250);
                painter.Fill(area, 0, Red, Red);
                // White stays white in grey, but the setting differs from that of the fills before
                // and after, which still have to share calls with those of other cards.
                painter.Grey = true;
                painter.Fill(area.Inflate(-50), 0, Color.White, Color.White);
                painter.Grey = false;
                painter.Fill(area.Inflate(-100), 0, Blue, Blue);
            }

            painter.PushClip(new Rect(0, 0, 125, 1920));
            // Comes last and crosses the first card, so sorting must not move it below that card's
            // fills. The clip ends it at x = 125, inside the blue part, which reaches from 100 to
            // 150.
            painter.Fill(new Rect(0, 110, 1080, 30), 0, Green, Green);
            painter.PopClip();
        });
        var photo = Photo.Take(painter =>
        {
            painter.PaintFrame();
            calls = painter.DrawCalls;
        });
        // Leaves out card 0, which the green strip covers in part. The steps of 25, 75 and 125
        // inwards meet the red, white and blue squares in turn.
        Assert.All(Enumerable.Range(1, 11), card =>
        {
            var corner = new Vector2(card % 3 * 300, card / 3 * 300);
            var seen = new[] { 25, 75, 125 }.Select(inwards => photo.At(corner + new Vector2(inwards)));
            Assert.Equal([Red, Color.White, Blue], seen);
        });
        Assert.Equal((Green, Blue), (photo.At(new Vector2(115, 125)), photo.At(new Vector2(135, 125))));
        // 24 cards with three fills each and the strip make 73 fills, which have to shrink to
        // eight calls at most.
        Assert.InRange(calls, 3, 8);
    }

    [Fact]
    public void APictureDrawnNearlyFlatBlendsItsLinesInsteadOfPickingSome()
    {
        var striped = new Sprite("striped", new Vector2(200)) { Render = DrawStripes };
        // Squeezes 200 rows into 40, five to a pixel, while the stripes repeat every four rows.
        // Picking single rows would give pure black or white; blending gives values around 0.5.
        Paint(painter => painter.Draw(striped, Rect.FromCenter(Middle, new Vector2(200, 40)), Color.White));
        var photo = Photo.Take();
        Assert.All(Enumerable.Range(-14, 29), y => Assert.InRange(photo.At(Middle + new Vector2(0, y)).R, 0.3f, 0.7f));

        static void DrawStripes(SKCanvas canvas)
        {
            using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.Clear(SKColors.Black);
            for (var y = 0; y < 200; y += 4)
            {
                canvas.DrawRect(0, y, 200, 2, white);
            }
        }
    }

    [Theory]
    [InlineData(0.1f, "+...")]
    [InlineData(0.5f, "++..")]
    [InlineData(0.7f, "+++.")]
    [InlineData(-0.3f, "...+")]
    [InlineData(1, "++++")]
    public void RadialFillOpensFromTheTop(float share, string quarters)
    {
        Paint(painter => painter.DrawRadial(Square, Rect.FromCenter(Middle, new Vector2(400)), share, Red));
        // Seen clockwise from the top, the four points lie at about 19, 135, 225 and 315 degrees.
        // A share of 0.1 opens 36 degrees and reaches the first only, while 0.7 opens 252 and
        // reaches three. A negative share opens the other way: -0.3 covers 108 degrees back from
        // the top and meets just the last point.
        Vector2[] clockwise = [new(60, -170), new(170, 170), new(-170, 170), new(-170, -170)];
        var photo = Photo.Take();
        Assert.Equal(quarters, string.Concat(clockwise.Select(offset => photo.At(Middle + offset).R > 0.9f ? '+' : '.')));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1333, 777)]
    public void TilesMeetWithoutASeamAtAnyWindowSize(int width, int height)
    {
        Screen.Resize(width, height);
        new Node().Add<Camera>();
        var row = AddSquare(Red);
        (row.Tiles, row.Node.Position) = (8, new Vector2(-12.345f, 0));
        var photo = Photo.Take();
        // The uneven start of the row and the uneven window size make joints fall between whole
        // pixels, where a seam would let another colour through. The points keep to the 1080 wide
        // space at both window sizes.
        Assert.All(Enumerable.Range(5, 1070), x => Assert.Equal(Red, photo.At(new Vector2(x, 960))));
    }

    [Fact]
    public void PicturesComeBackAfterTheAtlasOverflowed()
    {
        new Node().Add<Camera>();
        AddSquare(Green).Order = 1;
        var filler = AddSquare(Red);
        AssertColor(Green, Middle);
        for (var i = 0; i < 200; i++)
        {
            // Each round brings a new sprite, not a known one under the same name, so every one of
            // the 200 needs room of its own.
            filler.Sprite = new Sprite("filler", new Vector2(780)) { Render = canvas => canvas.Clear(SKColors.White) };
            Photo.Take();
        }

        AssertColor(Green, Middle);
        // This far from the middle the large filler shows beside the green square, so the latest
        // picture has to be there as well.
        AssertColor(Red, Middle + new Vector2(300));
    }

    [Fact]
    public void APictureStaysInSightWhileThePageItIsOnIsGivenBack()
    {
        new Node().Add<Camera>();
        var drawings = 0;
        // Counts its own drawings and comes out transparent from the tenth on, so redrawing it too
        // often also shows in the pixels.
        var kept = new Sprite("kept", new Vector2(200)) { Render = canvas => canvas.Clear(drawings++ < 9 ? SKColors.Red : default) };
        new Node().Add(new SpriteRenderer { Sprite = kept, Order = 1 });
        var filler = AddSquare(Blue);
        for (var i = 0; i < 160; i++)
        {
            filler.Sprite = new Sprite("filler", new Vector2(390)) { Render = canvas => canvas.Clear(SKColors.White) };
            Assert.Equal(Red, Photo.Take(painter => painter.PaintLiveFrame()).At(Middle));
        }

        // Long after the fillers were last seen, only what is in sight moves to another page.
        filler.Node.Destroy();
        for (var frame = 0; frame < 1000; frame++)
        {
            Assert.Equal(Red, Photo.Take(painter => painter.PaintLiveFrame()).At(Middle));
        }

        // Two or more prove that the picture was drawn anew after its first time; otherwise the
        // test would never have seen it move.
        Assert.InRange(drawings, 2, 9);
    }

    [Fact]
    public void EveryFigureAndEffectDrawsWithoutComplaint()
    {
        Assert.True(MotionPreview.TryShow("figure:*"));
        Assert.True(MotionPreview.TryShow("effect:*"));
        Host.Advance(0.2);
        Photo.Take();
        // The pixels are not looked at: a figure or effect fails this test by what it logs while
        // it is shown, advanced and painted.
        Assert.Empty(Host.Logged);
    }

    [Fact]
    public void DownloadedBytesBecomeASpriteOnlyIfTheyAreAPicture()
    {
        using var bitmap = new SKBitmap(8, 8);
        // Lime is the pure 00FF00 that equals Green here; SKColors.Green is darker.
        bitmap.Erase(SKColors.Lime);
        var sprite = Sprite.FromImage("avatar", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray())!;
        Paint(painter => painter.Draw(sprite, Rect.FromCenter(Middle, new Vector2(100)), Color.White));
        AssertColor(Green, Middle);
        Assert.Null(Sprite.FromImage("page", "<html>"u8.ToArray()));
    }

    private static SpriteRenderer AddSquare(Color color, Node? parent = null) =>
        new Node("", parent).Add(new SpriteRenderer(Square) { Color = color });

    /// <summary>
    /// The sketch stays on the canvas, so the callback runs again for each later photo and has to
    /// paint the same each time.
    /// </summary>
    private static void Paint(Action<Painter> paint) => CanvasRoot.Main.Add(new Sketch(paint));

    /// <summary>
    /// Adds up the differences of the three channels and allows less than 0.02, about five steps of
    /// 255, for rounding. Alpha is not compared.
    /// </summary>
    private static void AssertColor(Color expected, Vector2 point)
    {
        var seen = Photo.Take().At(point);
        var distance = Math.Abs(seen.R - expected.R) + Math.Abs(seen.G - expected.G) + Math.Abs(seen.B - expected.B);
        Assert.True(distance < 0.02f, $"{seen.ToHex()} at {point} instead of {expected.ToHex()}");
    }

    private sealed class Sketch(Action<Painter> paint) : Visual
    {
        public override void Draw(Painter painter)
        {
            // Drops whatever transform the canvas has set, so that callbacks can give their
            // coordinates in the space the photos are read in.
            painter.Transform = Matrix3x2.Identity;
            paint(painter);
        }
    }
}
