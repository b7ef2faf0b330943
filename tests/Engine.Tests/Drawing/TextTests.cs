/*
 * Measures text blocks and checks how tags, scripts, line breaks, inline icons and links affect
 * their size. Block makes a text block, and most tests first measure it with Ample to learn its
 * natural size. They then measure again with a fraction of that width, so the expected values are
 * ratios and do not depend on the metrics of the font. Only a few tests go further and draw the
 * text, look up links or count allocated bytes.
 */
namespace Engine.Tests;

public sealed class TextTests : HostedTest
{
    /// <summary>
    /// Unlimited both ways; tests that limit the width replace X and leave the height open.
    /// </summary>
    private static readonly Vector2 Ample = new(float.PositiveInfinity);

    [Theory]
    [InlineData("<color=#FF0000>Stomp</color> on", "Stomp on")]
    [InlineData("<link=0><b>Stomp</b></link></color>", "Stomp")]
    [InlineData("Stomp<br>on", "Stomp\r\non")]
    [InlineData("<size=100%>Stomp</size>", "Stomp")]
    [InlineData("<color=#00FF00>1234</color>", "1234")]
    public void TagsTakeNoRoom(string tagged, string plain)
    {
        Assert.True(Vector2.Distance(Block(plain).Measure(Ample), Block(tagged).Measure(Ample)) < 0.5f);
        Assert.Equal(Block(plain).Characters, Block(tagged).Characters);
    }

    /// <summary>
    /// Each count is the full length of the text: stray brackets, a colour that is not understood,
    /// a size without a number, and a proper tag while Rich is off all stay visible.
    /// </summary>
    [Theory]
    [InlineData("1 < 2 > 0", true, 9)]
    [InlineData("<color=pink>x", true, 13)]
    [InlineData("<size=>x<", true, 9)]
    [InlineData("<br>", false, 4)]
    public void WhatIsNoTagIsShownAsItStands(string text, bool rich, int characters) =>
        Assert.Equal(characters, Block(text, new TextStyle { Rich = rich }).Characters);

    [Theory]
    [InlineData("")]
    [InlineData(" ")]
    [InlineData("<br>")]
    [InlineData("end<br><br>")]
    [InlineData("<color=#FFFFFF></color>")]
    [InlineData("😀\ud800 مرحبا <size=60>بالعالم</size> ไทย")]
    public void OddTextsAreMeasuredAndDrawn(string text)
    {
        new Node().Add<Camera>();
        var label = new Node().Add(new TextRenderer { Text = text, MaxWidth = 60 });
        // Even an empty text in no room at all keeps some height.
        Assert.True(label.Block.Measure(new Vector2(0, 0)).Y > 0);
        Photo.Take();
        Assert.Empty(Host.Exceptions);
    }

    [Fact]
    public void ALongTextShrinksFirstAndBreaksOnlyThen()
    {
        var text = Block("Collect all the rewards");
        var whole = text.Measure(Ample);

        var shrunk = text.Measure(Ample with { X = whole.X * 0.85f });
        // At 85 % of the width the text still fits on one line by shrinking to 0.85.
        Assert.Equal(whole.Y * 0.85f, shrunk.Y, 0.1f);

        var broken = text.Measure(Ample with { X = whole.X * 0.6f });
        // At 60 % it would have to shrink too far, so it breaks into two lines, each at 0.8 of the
        // full size.
        Assert.Equal(whole.Y * 0.8f * 2, broken.Y, 0.1f);
        Assert.InRange(broken.X, 1, whole.X * 0.6f);
        // Giving a text exactly the room it asked for must not change its layout.
        Assert.Equal(broken, text.Measure(broken));

        var oneLine = text.Measure(new Vector2(whole.X * 0.7f, whole.Y));
        // With height for one line only, breaking is no way out, and the text shrinks past 0.8
        // down to 0.7.
        Assert.Equal(whole.Y * 0.7f, oneLine.Y, 0.1f);
    }

    [Fact]
    public void TextWithoutSpacesBreaksOnlyInScriptsThatHaveNone()
    {
        var limit = Ample with { X = 100 };
        // The standard size is 32, so a height below that means one shrunken line of digits, while
        // more than 64 means that the Japanese text took several.
        Assert.True(Block("1,234,567,890").Measure(limit).Y < 32);
        Assert.True(Block("おもちゃの町のかいじゅう").Measure(limit).Y > 64);
    }

    [Theory]
    [InlineData("장난감마을", " 장난감마을")]
    [InlineData("장난감마을사람들이", " 40%의장난감마을")]
    [InlineData("ひらひらの", "チョウチョ")]
    [InlineData("收集滿", "30個")]
    public void NoLineEndsInTheMiddleOfAWord(string line, string next)
    {
        var room = Block(line).Measure(Ample).X;
        // The width of 1.7 times the first part has room for some characters of the next word too.
        // The widest line must still be the first part alone.
        var lines = Block(line + next, new TextStyle { Wrap = true }).Measure(Ample with { X = room * 1.7f });
        Assert.Equal(room, lines.X, 1f);
    }

    [Theory]
    [InlineData("Shop on different days to fill the piggy bank", Align.Center, true)]
    [InlineData("Shop on different days to fill the piggy bank", Align.Start, false)]
    [InlineData("貯金箱をいっぱいにするために、毎日お店へ行こう", Align.Center, true)]
    [InlineData("Supercalifragilistic ox", Align.Center, false)]
    public void ACentredTextEndsInNoLoneWordUnlessThatSplitsAnother(string words, Align align, bool isBalanced)
    {
        var text = Block(words, new TextStyle { Wrap = true, Align = align });
        var whole = text.Measure(Ample);

        var broken = text.Measure(Ample with { X = whole.X * 0.92f });

        Assert.Equal(whole.Y * 2, broken.Y, 0.1f);
        // Both lines stay at full size. If the words are shared out evenly, the wider line is
        // below 65 % of the whole; filled greedily, it comes close to the 92 % on offer.
        Assert.Equal(isBalanced, broken.X < whole.X * 0.65f);
    }

    [Theory]
    [InlineData("とまるとくもがはれるよ", true, 3)]
    [InlineData("とまるとくもがはれるよ", false, 1)]
    [InlineData("とまるとくもがダメージ", true, 4)]
    public void AParagraphEndsInNoLoneCharacterAndNoHalfWordUnlessItIsBeingTyped(string words, bool isRich, int charactersBelow)
    {
        var text = Block(words, new TextStyle { Wrap = true, Align = Align.Start, Rich = isRich });
        var whole = text.Measure(Ample);

        // Each text has 11 characters and there is room for 10.5, so plain filling leaves one
        // below. Holding back three gives a width of 8/11 of the whole, and keeping the four of
        // the last word together gives 7/11.
        var broken = text.Measure(Ample with { X = whole.X * 10.5f / 11 });

        Assert.Equal(new Vector2(whole.X * (11 - charactersBelow) / 11, whole.Y * 2), broken, Near);
    }

    [Fact]
    public void InlineSpritesAndSizesTakeTheirRoom()
    {
        var plain = Block("x").Measure(Ample);
        // The icon adds 37 to the width and nothing to the height, whether the tag names it or the
        // style does.
        Assert.Equal(plain + new Vector2(37, 0), Block("<sprite name=icon-gold>x").Measure(Ample), Near);
        Assert.Equal(plain + new Vector2(37, 0), Block("x<sprite=0>", new TextStyle { Icon = "icon-gold" }).Measure(Ample), Near);
        Assert.Equal(plain * 2, Block("<size=64>x</size>").Measure(Ample), Near);
    }

    [Fact]
    public void LinksAreFoundWhereTheyAreDrawn()
    {
        var text = Block("<link=0>Terms</link> and<br><size=40>our</size> <link=1>Privacy policy</link>", new() { Align = Align.Start });
        var area = new Rect(new Vector2(100), text.Measure(Ample));
        // The area begins at (100, 100). The first point is in the first line, on link 0; the
        // second is in the line below, on the word before link 1; the third is near the end of
        // that line.
        Assert.Equal(0, text.LinkAt(area, new Vector2(120, 120)));
        Assert.Equal(-1, text.LinkAt(area, new Vector2(120, 165)));
        Assert.Equal(1, text.LinkAt(area, new Vector2(area.MaxX - 10, 165)));
    }

    [Fact]
    public void ChangingANumberMakesNoGarbage()
    {
        var text = Block("99.99K");
        // What the first measuring sets up is not counted. The second text is shorter, but has
        // characters the first one lacks.
        text.Measure(Ample);
        var before = GC.GetAllocatedBytesForCurrentThread();
        text.Text = "12.4M";
        text.Measure(Ample);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 1;

    private static TextBlock Block(string text, TextStyle? style = null) => new() { Text = text, Style = style ?? new TextStyle() };
}
