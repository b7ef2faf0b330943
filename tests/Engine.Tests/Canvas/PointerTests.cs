/*
 * Drives buttons, lists, toggles and text fields through simulated taps, drags, wheel turns and
 * keys, and checks who receives them. Much of it concerns timing: which quick taps still belong to
 * what an earlier tap hit, and how long something new or moving must rest before it takes a press.
 * A typical test builds widgets with Show, attaches listeners through Count, lets time pass with
 * Host.Advance and compares _clicks. The order of taps and waits is what is being tested, so
 * moving one changes the case.
 */
using System.Globalization;

namespace Engine.Tests;

public sealed class PointerTests : HostedTest
{
    /// <summary>
    /// The rows add up to 200 + 200 + 600 = 1000 units in a view of 300, so the largest offset is
    /// 700. At offset 0, "first" covers 0 to 200 and "second" begins at 200, cut off at 300.
    /// </summary>
    private const string List = """
        <ScrollView name='list' rect='0 0 400 300'>
          <Column><Button name='first' height='200'/><Button name='second' height='200'/><Button height='600'/></Column>
        </ScrollView>
        """;

    /// <summary>
    /// Counts clicks from several listeners in one sum. Where a test must tell two sources apart,
    /// the second one adds 10. xUnit creates a new instance for each case, so it starts at 0.
    /// </summary>
    private int _clicks;

    /// <summary>
    /// A plain Box lets the tap through, and one that blocks stops it unless its parent passes taps
    /// through. A deaf parent silences its button, but that button still shields what lies below,
    /// while a deaf plain Box does not.
    /// </summary>
    [Theory]
    [InlineData("", 50, 1)]
    [InlineData("", 1, 1)]
    [InlineData("", 110, 0)]
    [InlineData("<Box/>", 50, 1)]
    [InlineData("<Box blocks='true'/>", 50, 0)]
    [InlineData("<Widget passThrough='true'><Box blocks='true'/></Widget>", 50, 1)]
    [InlineData("<Widget isDeaf='true'><Button rect='0 0 100 100'/></Widget>", 50, 0)]
    [InlineData("<Widget isDeaf='true'><Box/></Widget>", 50, 1)]
    public void AClickWithinOneFrameReachesTheTopmostTaker(string cover, float x, int clicks)
    {
        Show($"<Widget><Button name='it' rect='0 0 100 100'/>{cover}</Widget>");
        Count("it");
        Host.Tap(new Vector2(x, 50));
        Assert.Equal(clicks, _clicks);
    }

    [Fact]
    public void AMaskThatOpensDuringAPressTakesTheClickAway()
    {
        var view = Show("<Widget><Button name='it' rect='0 0 100 100'/><Box name='mask' blocks='true' active='false'/></Widget>");
        // The mask comes up between press and release, so a press that began on the button is not
        // enough for a click.
        Count("it").PointerDown.Add(_ => view.Find("mask")!.Active = true);
        Host.Tap(new Vector2(50));
        Assert.Equal(0, _clicks);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void OnlyAnOverlayTakesClicksOutsideTheCutAboveIt(int overlay, int clicks)
    {
        // The tap at 250 hits the button's own area but lies outside the parent's cut, which ends
        // at 100.
        Show($"<Widget rect='0 0 100 100' clip='true'><Button name='it' rect='200 0 100 100' overlay='{overlay}'/></Widget>");
        Count("it");
        Host.Tap(new Vector2(250, 50));
        Assert.Equal(clicks, _clicks);
    }

    [Fact]
    public void AFailingClickHookDoesNotCostTheClick()
    {
        Show("<Button name='it' size='100'/>");
        // The hook's exception has to end up in Host.Exceptions, and the button's own listeners
        // must still run.
        Button.AnyClicked = _ => throw new InvalidOperationException("No sound");
        Host.Tap(Count("it"));
        Assert.Equal((1, 1), (_clicks, Host.Exceptions.Count()));
    }

    [Theory]
    [InlineData("", 2)]
    [InlineData("number", 2)]
    [InlineData("caption", 1)]
    [InlineData("meaning of its row", 1)]
    [InlineData("cover", 1)]
    [InlineData("cover elsewhere", 2)]
    [InlineData("cover on a game's ground", 2)]
    public void TheSecondHalfOfADoubleTapIsForWhatTheFirstOneHit(string changes, int clicks)
    {
        var view = Show("""
            <Widget>
              <Widget name='row'><Button name='it' rect='0 0 100 100' text='Feed 10.5K'/></Widget>
              <Button name='cover' rect='0 0 100 100' active='false'/>
            </Widget>
            """);
        var (it, cover) = (Count("it"), view.Require<Button>("cover"));
        cover.Clicked.Add(() => _clicks++);
        view.TakesQuickTaps = changes.EndsWith("ground", StringComparison.Ordinal);
        // The first click makes the change that the case names. New digits, as from "10.5K" to
        // "9", leave the button the same to the player; new words or another meaning of its row do
        // not, and the second tap is then dropped. A cover takes that tap only if it lands
        // elsewhere, at 90 instead of 20, or if the view takes quick taps.
        it.Clicked.Add(() =>
        {
            it.Text = changes switch { "number" => "Feed 9", "caption" => "Next stage 9", _ => it.Text };
            view.Require<Widget>("row").Means(changes);
            cover.Active = changes.StartsWith("cover", StringComparison.Ordinal);
        });
        // Has to run before the first tap. Outside the "meaning" case it sets the very value that
        // the click handler sets again, so the row's meaning does not change there.
        view.Require<Widget>("row").Means(changes.StartsWith("meaning", StringComparison.Ordinal) ? "Another row" : changes);
        Host.TapHastily(new Vector2(10, 50));
        Host.Advance(0.35);
        Host.TapHastily(new Vector2(changes == "cover elsewhere" ? 90 : 20, 50));
        Assert.Equal(clicks, _clicks);
    }

    [Fact]
    public void ABurstIsSpentUntilThePlayerPausesOrTheControlIsBack()
    {
        var view = Show("<Widget><Button name='it' size='100'/><Button name='cover' size='100' active='false'/></Widget>");
        var (cover, covered) = (view.Require<Button>("cover"), 0);
        Count("it").Clicked.Add(() => cover.Active = true);
        cover.Clicked.Add(() => covered++);
        var point = cover.WorldRect.Center;
        // Twelve taps in well over a second form one burst: the first opens the cover, and the
        // other eleven reach neither button.
        Host.TapHastily(point, taps: 12, interval: 0.12);
        Assert.Equal((1, 0), (_clicks, covered));
        // With the cover gone the first button is back under the finger, and it takes the next tap
        // without any pause.
        cover.Active = false;
        Host.TapHastily(point);
        Assert.Equal((2, 0), (_clicks, covered));
        // Time jumped over with Skip does not count as the player's pause, so the cover still
        // refuses. Half a second passed with Advance does.
        Host.Skip(TimeSpan.FromSeconds(5));
        Host.TapHastily(point);
        Assert.Equal(0, covered);
        Host.Advance(0.5);
        Host.TapHastily(point);
        Assert.Equal((2, 1), (_clicks, covered));
    }

    // Something comes up at the first press, and gets the second one so many seconds later.
    [Theory]
    [InlineData("tap", false, 0.4, 0)]
    [InlineData("tap", false, 0.6, 1)]
    [InlineData("tap", true, 1.1, 0)]
    [InlineData("tap", true, 1.3, 1)]
    [InlineData("tap elsewhere", true, 0.6, 1)]
    [InlineData("key", false, 0.4, 0)]
    [InlineData("key", false, 0.6, 1)]
    [InlineData("key", true, 1.1, 0)]
    [InlineData("key", true, 1.3, 1)]
    public void WhatComesUpTakesTheNextPressOnceItCanHaveBeenRead(string way, bool isGrave, double seconds, int answers)
    {
        // The cases enclose the waiting time: an ordinary button refuses at 0.4 s and answers at
        // 0.6 s, a grave one refuses at 1.1 s and answers at 1.3 s. Tapped at another place than
        // the first press, a grave one already answers at 0.6 s.
        var view = Show($"""
            <Widget>
              <Button name='ask' rect='0 0 100 100'/>
              <Button name='answer' rect='{(way == "tap" ? 0 : 300)} 0 100 100' isGrave='{isGrave}' active='false'/>
            </Widget>
            """);
        var (ask, answer, answered) = (Count("ask"), view.Require<Button>("answer"), 0);
        ask.Clicked.Add(() => answer.Active = true);
        answer.Clicked.Add(() => answered++);
        Press(ask);
        // One frame is taken off for the one that the first press itself uses up.
        Host.Advance(seconds - Host.FrameSeconds);
        Press(answer);
        Assert.Equal((1, answers), (_clicks, answered));

        void Press(Button button)
        {
            if (way == "key")
            {
                // A click by key has no position, so the button is named directly; the step then
                // lets one frame pass, as a tap would.
                CanvasRoot.Main.Pointer.ClickByKey(button);
                Host.Step();
            }
            else
            {
                Host.TapHastily(button.WorldRect.Center);
            }
        }
    }

    [Fact]
    public void AGraveControlThatComesBackTakesTapsAsOftenAsBefore()
    {
        Show("<Button name='it' size='100' isGrave='true'/>");
        var button = Count("it");
        // Each click hides and disables the button, which then returns in two stages with a
        // useless tap between them. It has been visible again for only about 0.5 s when it is
        // enabled, less than a new grave control needs, yet the next round's tap must count. So
        // tap n gives n clicks.
        button.Clicked.Add(() => button.Active = button.Interactable = false);
        for (var tap = 1; tap <= 4; tap++)
        {
            Host.TapHastily(button.WorldRect.Center);
            Host.Advance(0.3);
            button.Active = true;
            Host.TapHastily(button.WorldRect.Center);
            Host.Advance(0.5);
            button.Interactable = true;
            Assert.Equal(tap, _clicks);
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(5)]
    public void WhoeverTapsOnIsHeardAfterTwoSeconds(int picturesPerSecond)
    {
        Host.FrameSeconds = 1.0 / picturesPerSecond;
        Host.Advance(10);
        var view = Show("<Widget><Button name='it' size='100'/><Button name='cover' size='100' active='false'/></Widget>");
        var cover = view.Require<Button>("cover");
        Count("it").Clicked.Add(() => cover.Active = true);
        cover.Clicked.Add(() => _clicks += 10);
        // The five taps span about 1.6 s, so the cover hears none of them and the sum stays at 1.
        // The three that follow pass the two seconds, and any one that is heard adds 10. This must
        // hold at 5 frames per second too, where a frame lasts 0.2 s.
        Host.TapHastily(cover.WorldRect.Center, taps: 5, interval: 0.4);
        Assert.Equal(1, _clicks);
        Host.TapHastily(cover.WorldRect.Center, taps: 3, interval: 0.4);
        Assert.True(_clicks > 1);
    }

    [Fact]
    public void WhatComesUpOverAGameTakesNoTapsOfABusyFinger()
    {
        var view = Show("""
            <Widget>
              <Button name='ground' takesQuickTaps='true'/>
              <Button name='help' rect='200 0 100 100'/>
              <Button name='defeat' rect='400 0 100 100' active='false'/>
            </Widget>
            """);
        var defeat = view.Require<Button>("defeat");
        Count("help");
        defeat.Clicked.Add(() => _clicks += 10);
        // Going straight from the ground to a button that was there all along costs no tap.
        Host.TapHastily(new Vector2(50, 300));
        Host.TapHastily("help", taps: 1);
        Assert.Equal(1, _clicks);

        Host.TapHastily(new Vector2(50, 300));
        defeat.Active = true;
        var finger = defeat.WorldRect.Center;
        // Both points, 410 and 490, lie on the new button. They are 80 units apart, which counts
        // as elsewhere in the double tap test, but after quick taps on the ground that does not
        // help.
        Host.TapHastily(finger - new Vector2(40, 0));
        Host.TapHastily(finger + new Vector2(40, 0), taps: 5);
        Assert.Equal(1, _clicks);
        // The refused taps leave no lasting block: a single tap by Host.Tap is heard and brings
        // the sum to 11.
        Host.Tap(defeat);
        Assert.Equal(11, _clicks);
    }

    [Fact]
    public void AWindowThatTookNoTapsYetTakesTheNextOne()
    {
        var view = Show("<Widget isDeaf='true'><Button name='it' size='100'/></Widget>");
        var point = Count("it").WorldRect.Center;
        // Nobody takes this tap, so it starts no burst that could swallow the next one.
        Host.TapHastily(point);
        view.IsDeaf = false;
        Host.TapHastily(point);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void AListShowsItsOtherPageAtTheOffsetItReports()
    {
        var list = (ScrollView)Show("<ScrollView size='300'><Box height='900'/><Box height='900' active='false'/></ScrollView>");
        // Both pages are 900 high in a view of 300, so an offset of 200 is valid for either. After
        // the swap, the second page must lie 200 above the list's top.
        list.Offset = new Vector2(0, 200);
        (list.Children[0].Active, list.Children[1].Active) = (false, true);
        Assert.Equal(list.WorldRect.Y - 200, list.Content!.WorldRect.Y);
    }

    [Fact]
    public void ADisabledButtonRefuses()
    {
        Show("<Button name='it' size='100'/>");
        var button = Count("it");
        // A sum of exactly 10 means one refusal and no click; both together would give 11.
        button.Refused.Add(() => _clicks += 10);
        button.Interactable = false;
        Host.Tap(button);
        Assert.Equal(10, _clicks);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void WhoeverTapsOnADisabledButtonIsHeardAsSoonAsItCanBeUsedUnlessItIsGrave(bool isGrave, int clicks)
    {
        Show("<Button name='it' size='100'/>");
        var button = Count("it");
        (button.IsGrave, button.Interactable) = (isGrave, false);
        // Lets the button grow old enough that being new is no reason to refuse. What remains is
        // the burst of taps it refused while disabled.
        Host.Advance(2);
        Host.TapHastily(button.WorldRect.Center, taps: 3);
        button.Interactable = true;
        Host.TapHastily(button.WorldRect.Center);
        Assert.Equal(clicks, _clicks);
    }

    [Fact]
    public void ADragScrollsInsteadOfClickingAndSpringsBackFromTheEnd()
    {
        var list = (ScrollView)Show(List);
        Count("first");
        // The finger travels 160 units; the range leaves room for a little lost at the start or
        // gained after the release.
        Host.Drag(new Vector2(100, 190), new Vector2(100, 30));
        Assert.InRange(list.Offset.Y, 140, 200);
        // Pulling 890 units down goes past the start, so the offset is negative until the list
        // springs back. Both drags begin on "first" and must not click it.
        Host.Drag(new Vector2(100, 10), new Vector2(100, 900));
        Assert.True(list.Offset.Y < 0);
        Host.Advance(2);
        Assert.Equal((0f, 0), (list.Offset.Y, _clicks));
    }

    [Fact]
    public void TheWheelStopsAtTheEndAndClippedRowsTakeNoTaps()
    {
        var list = (ScrollView)Show(List);
        Count("second");
        // At 350 "second" would lie if the list did not cut it off at 300.
        Host.Tap(new Vector2(100, 350));
        Host.TurnWheel(new Vector2(100, 100), -50);
        Host.Advance(1);
        Assert.Equal((700f, 0), (list.Offset.Y, _clicks));
        // The middle of "second" is at 300 in the content; less half the view, 150, that gives an
        // offset of 150.
        Assert.Equal(150, list.OffsetCentering(Host.Require<Widget>("second")).Y);
    }

    [Fact]
    public void ExclusiveTogglesKeepExactlyOneChosen()
    {
        var row = Show(
            "<Row><Toggle name='a' exclusive='true' size='100' isOn='true'/><Toggle name='b' exclusive='true' size='100'/></Row>");
        Host.Tap("b");
        // Tapping the chosen toggle again must not switch it off, or none would be left.
        Host.Tap("b");
        Assert.Equal([false, true], row.GetAllBelow<Toggle>().Select(toggle => toggle.IsOn));
    }

    [Fact]
    public void AFieldEditsWholeCharactersWithinItsLimit()
    {
        var field = (TextField)Show("<TextField size='400 80' limit='5'/>");
        string? ended = null;
        field.EditEnded.Add(text => ended = text);
        Host.Tap(field);
        // The line break is dropped. The limit counts UTF-16 units: "a😀b" has 4, and the second
        // emoji would make 6, so it is left out whole instead of being cut in half.
        Host.Type("a\n😀b😀");
        Assert.Equal("a😀b", field.Value);
        Host.Press(Key.Left);
        Host.Press(Key.Backspace);
        // Escape ends the entry, and the field uses the key up so that nothing else reacts to it.
        Host.Press(Key.Escape);
        Assert.Equal("ab", ended);
        Assert.False(Input.WasPressed(Key.Escape));

        // The break inside the pasted text becomes one space, and the one at its end disappears.
        Device.Current.Clipboard = "c\r\nd\n";
        Host.Tap(field);
        Host.Press(Key.SelectAll);
        Host.Press(Key.Paste);
        Assert.Equal("c d", field.Value);
    }

    [Theory]
    [InlineData("", false, "a", "")]
    [InlineData("wrap='true'", false, "ab", "")]
    [InlineData("", true, "ab", "a")]
    public void TheEnterKeyEndsOrSendsTheEntryAndNeverLosesWhatIsTypedNext(string kind, bool isHeard, string value, string sent)
    {
        var field = (TextField)Show($"<TextField size='400 80' {kind}/>");
        var submitted = "";
        if (isHeard)
        {
            // Appending shows a second sending, which would give "aa".
            field.Submitted.Add(text => submitted += text);
        }

        Host.Tap(field);
        Host.Type("a");
        // Without wrapping or a listener, Enter ends the entry and the "b" no longer arrives.
        // Otherwise the field goes on editing, and a listener gets "a" while the field keeps its
        // text.
        Host.Press(Key.Enter);
        Assert.False(Input.WasPressed(Key.Enter));
        Host.Type("b");
        Assert.Equal((value, sent), (field.Value, submitted));
    }

    // Steps: a press at an x, a key, "+" with a key for the shift key, or "=" and what to type.
    [Theory]
    [InlineData("400 =!", "one two!", "")]
    [InlineData("0 =!", "!one two", "")]
    [InlineData("400 Home Right Right =!", "on!e two", "")]
    [InlineData("400 +Left +Left Cut Home Paste", "woone t", "wo")]
    [InlineData("0 +Right +Right +Right Copy =1", "1 two", "one")]
    [InlineData("0 SelectAll Copy =123456789", "12345678", "one two")]
    [InlineData("0 SelectAll Backspace", "", "")]
    [InlineData("0 +End Right =!", "one two!", "")]
    [InlineData("0 Copy Cut Delete", "ne two", "")]
    public void AFieldEditsAtTheCaretAndOverTheSelection(string steps, string value, string clipboard)
    {
        var field = (TextField)Show("<TextField rect='0 0 400 80' padding='0' limit='8' fontSize='40'/>");
        field.Value = "one two";
        // For example, "400 +Left +Left Cut Home Paste" puts the caret at the end, selects and
        // cuts "wo", and pastes it in front of "one t" to give "woone t". The text has 7
        // characters and the limit is 8, so one more fits. Copy and Cut without a selection leave
        // text and clipboard alone.
        foreach (var step in steps.Split(' '))
        {
            if (float.TryParse(step, out var x))
            {
                Host.Tap(new Vector2(x, 40));
            }
            else if (step[0] == '=')
            {
                Host.Type(step[1..]);
            }
            else
            {
                Host.Press(Enum.Parse<Key>(step.TrimStart('+')), shift: step[0] == '+');
            }
        }

        Assert.Equal((value, clipboard), (field.Value, Device.Current.Clipboard));
    }

    [Theory]
    [InlineData("false", "hello  there 😀 you")]
    [InlineData("true", "hello there 😀 you all")]
    public void APressSetsTheCaretBeforeAnyLetterOfAnyLine(string wraps, string text)
    {
        var field = (TextField)Show($"<TextField rect='0 0 150 300' minScale='0.5' wrap='{wraps}' fontSize='40' align='center'/>");
        field.Value = text;
        var carets = new TextCarets(field.Block, field.LocalRect);
        // Takes the start of each whole character, so no index falls inside the emoji's two units.
        // A point one unit right of each caret must lead back to the same index.
        var letters = StringInfo.ParseCombiningCharacters(text).Where(index => text[index] != ' ').ToList();
        Assert.Equal(letters, letters.Select(index => carets.IndexAt(carets.At(index).Center + Vector2.UnitX)));
    }

    [Fact]
    public void ADragSelectsAndTypingReplacesIt()
    {
        var field = (TextField)Show("<TextField rect='0 0 400 80' padding='0' fontSize='40'/>");
        field.Value = "one two";
        // The drag runs from the end to the start, so the selection must work backwards too.
        Host.Drag(new Vector2(399, 40), new Vector2(1, 40));
        Host.Type("x");
        Assert.Equal("x", field.Value);
    }

    [Theory]
    [InlineData("false", "15", "152")]
    [InlineData("true", "5", "52")]
    public void AFieldCanSelectAllAtEachPressAlsoWithAnUnsteadyHand(string selects, string first, string second)
    {
        var field = (TextField)Show($"<TextField size='400 80' selectsOnPress='{selects}'/>");
        field.Value = "1";
        Host.TapHastily(field.WorldRect.Center, taps: 2);
        // A slip of 16 by 4 units in one frame must not replace the whole selection with a dragged
        // one. Typing "5" then replaces "1" if the press selects all, and follows it otherwise.
        Host.Drag(field.WorldRect.Center, field.WorldRect.Center + new Vector2(16, 4), frames: 1);
        Host.Type("5");
        Assert.Equal(first, field.Value);
        Host.Tap(field);
        // End drops the selection that the tap may have made, so "2" is added in both cases.
        Host.Press(Key.End);
        Host.Type("2");
        Assert.Equal(second, field.Value);
    }

    [Theory]
    [InlineData(-0.1f, 0)]
    [InlineData(0.1f, 1)]
    public void AWheelTurnThatMovesAListEndsThePress(float notches, int clicks)
    {
        Show(List);
        var point = Count("first").WorldRect.Center;
        // Press and release are posted separately so that the wheel turns between them. At offset
        // 0 a turn of +0.1 has nowhere to go, so nothing moves and the click survives.
        Input.Post(new InputEvent(InputKind.PointerDown, point));
        Host.Step();
        Host.TurnWheel(point, notches);
        Input.Post(new InputEvent(InputKind.PointerUp, point));
        Host.Step();
        Assert.Equal(clicks, _clicks);
    }

    [Theory]
    [InlineData(400, false, 2)]
    [InlineData(400, true, 0)]
    [InlineData(200, false, 3)]
    [InlineData(200, true, 0)]
    public void APressHoldsItsListAndOnlyClicksWhatCanBeAimedAt(float speed, bool isGrave, int clicks)
    {
        var list = (ScrollView)Show(List);
        // The list counts as well, so a tap that "first" refuses must not fall through to it. At
        // speed 400 the first tap merely stops the list and the next two click; at 200 it clicks
        // too, making 3. A grave button takes none of them.
        list.Clicked.Add(() => _clicks++);
        Count("first").IsGrave = isGrave;
        Host.Advance(2);
        list.Velocity = new Vector2(0, speed);
        Host.Step();
        Host.TapHastily(new Vector2(200, 50));
        Assert.Equal(Vector2.Zero, list.Velocity);
        Host.Advance(0.2);
        Host.TapHastily(new Vector2(200, 50), taps: 2);
        Assert.Equal(clicks, _clicks);
    }

    [Theory]
    [InlineData("drag")]
    [InlineData("wheel")]
    [InlineData("glide")]
    [InlineData("end")]
    public void ATapPaysNothingAndClosesNothingUntilItsListHasComeToRest(string motion)
    {
        var list = (ScrollView)Show(List);
        // The list shares the counter, so 0 means that the tap neither paid nor reached the list
        // behind the button. Each motion leaves "first" under the point that is tapped.
        list.Clicked.Add(() => _clicks++);
        Count("first").Costs = true;
        switch (motion)
        {
            case "drag":
                Host.Drag(new Vector2(200, 100), new Vector2(200, 60));
                break;
            case "wheel":
                Host.TurnWheel(new Vector2(200, 100), -0.5f);
                break;
            case "glide":
                list.GlideTo(new Vector2(0, 100), 0.2f);
                break;
            case "end":
                Host.Drag(new Vector2(200, 20), new Vector2(200, 280));
                break;
        }

        Host.Advance(0.2);
        Host.TapHastily(new Vector2(200, 50));
        Assert.Equal(0, _clicks);
        Host.Advance(0.5);
        Host.TapHastily(new Vector2(200, 50));
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void APriceThatLayUnderAClosedListRestsAsLongAsAnyOther()
    {
        var view = Show("<Widget><Button name='price' size='400' isGrave='true'/><ScrollView name='prizes'/></Widget>");
        var prizes = view.Require<Widget>("prizes");
        prizes.Clicked.Add(() => prizes.Active = false);
        var point = Count("price").WorldRect.Center;
        // This tap closes the list and uncovers the price, whose wait runs from here although it
        // was active before. It refuses at 0.6 s and answers at about 1.3 s. The refused tap does
        // not restart the wait, since 0.7 s alone would be too short for a grave button.
        Host.TapHastily(point);
        Host.Advance(0.6);
        Host.TapHastily(point);
        Assert.Equal(0, _clicks);
        Host.Advance(0.7);
        Host.TapHastily(point);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void TheWheelLeavesTheRestOfADoubleTapToWhatTheFirstOneHit()
    {
        var view = Show($"<Widget><Button name='shop' rect='0 0 400 300'/><Widget name='wares' active='false'>{List}</Widget></Widget>");
        Count("shop").Clicked.Add(() => view.Require<Widget>("wares").Active = true);
        var point = new Vector2(200, 100);
        Host.TapHastily(point);
        Count("first");
        // The list has moved under the pointer, but the burst still belongs to the shop button, so
        // "first" must not take the second tap.
        Host.TurnWheel(point, -0.1f);
        Host.TapHastily(point);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void QuickTapsGoOnWithWhatScrollingHasBroughtUnderThem()
    {
        Show(List);
        Count("first");
        Count("second");
        Host.TapHastily("first", taps: 2);
        Host.TurnWheel(new Vector2(200, 100), -1);
        Host.Advance(0.3);
        // Both rows are counted, so whichever one the wheel has brought to this point, the third
        // tap must be heard.
        Host.TapHastily(new Vector2(200, 100));
        Assert.Equal(3, _clicks);
    }

    [Fact]
    public void WhatAGlideCarriesPastIsNotClickedAndWhatItBringsTakesTheNextTaps()
    {
        var list = (ScrollView)Show(List);
        Count("first");
        Count("second");
        list.GlideTo(new Vector2(0, 100), 0.3f);
        // The glide is a third done, so the tap is refused. After 0.2 s more it has arrived, and
        // the point at 50 shows content at 150, still "first". The final offset of 100 shows that
        // the early tap did not hold the glide, as a press holds a list running on Velocity.
        Host.Advance(0.1);
        Host.TapHastily(new Vector2(200, 50));
        Assert.Equal(0, _clicks);
        Host.Advance(0.2);
        Host.TapHastily(new Vector2(200, 50), taps: 3);
        Assert.Equal((3, 100), (_clicks, list.Offset.Y));
    }

    [Fact]
    public void AListThatIsPutAwayWhileItRunsLiesStillWhenItComesBack()
    {
        var list = (ScrollView)Show(List);
        Count("first");
        list.Velocity = new Vector2(0, 2000);
        Host.Step();
        // Hiding must end the motion: the offset read now has to be the same a second after the
        // list returns, and "first" then takes a tap at once.
        list.Active = false;
        Host.Advance(1);
        var offset = list.Offset;
        list.Active = true;
        Host.Advance(1);
        Host.TapHastily(new Vector2(200, 20));
        Assert.Equal((1, offset), (_clicks, list.Offset));
    }

    [Fact]
    public void QuickTapsGoOnWithWhatSpringsBackFromAListsEnd()
    {
        Show(List);
        Count("first");
        Host.Drag(new Vector2(200, 20), new Vector2(200, 280));
        // The list is still springing back when the taps begin, so one of the three is lost and
        // two count.
        Host.TapHastily(new Vector2(200, 20), taps: 3);
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void APressEndsWithoutAClickWhenTheWindowLosesTheFocus()
    {
        var list = (ScrollView)Show(List);
        Count("first");
        Input.Post(new InputEvent(InputKind.PointerDown, new Vector2(50, 150)));
        Host.Step();
        // This move is still waiting in the queue when the focus goes.
        Input.Post(new InputEvent(InputKind.PointerMove, new Vector2(50, 100)));
        Stage.SetFocus(false);
        Host.Advance(2);
        var offset = list.Offset;
        // No release was ever posted, yet the pointer must count as up, and this move must not
        // drag the list any further.
        Input.Post(new InputEvent(InputKind.PointerMove, new Vector2(50, 10)));
        Host.Advance(1);
        Assert.Equal((offset, false, 0), (list.Offset, Input.IsPointerDown, _clicks));

        // A normal tap afterwards shows that the broken-off press left nothing behind.
        Stage.SetFocus(true);
        Host.Tap("first");
        Assert.Equal(1, _clicks);
    }

    /// <summary>
    /// Returns the button so that callers can chain on it. Each call adds another listener, so a
    /// second call for the same button would count its clicks twice.
    /// </summary>
    private Button Count(string name)
    {
        var button = Host.Require<Button>(name);
        button.Clicked.Add(() => _clicks++);
        return button;
    }
}
