/*
 * Builds single widgets from markup on the main canvas, drives them with simulated input and
 * played time, and checks what they show or report. The inherited ViewTest supplies Build and the
 * game host, and time passes only when a test plays or advances it, so motions and waits can be
 * checked at chosen moments. Callbacks mostly write into local lists or counters, which the
 * assertions then compare as a whole, so that extra, missing and misordered events all fail. Some
 * tests need no widget and check the layout, pool, tween and formatting helpers directly.
 */
using static Game.UI.CheckTargetIsInContainer;

namespace Game.Tests;

public sealed class WidgetTests : ViewTest
{
    [Fact]
    public void AListOfThousandsKeepsOnlyTheRowsInViewAndEachShowsItsOwnItem()
    {
        var list = Build<RecycleScrollView>("""<RecycleScrollView rect="0 0 900 1000" gap="32" />""");
        int[] numbers = [.. Enumerable.Range(0, 5000)];
        // Evaluated on each call, so it reads the rows as they are at that moment.
        IEnumerable<string> Shown() => list.ShownRows.Cast<UISystemOpenComponents.Line>().Select(line => line.Title.Text);
        list.Show(numbers, (UISystemOpenComponents.Line line, int number) => line.Title.Text = $"{number}");

        list.GotoItem(2500);
        Settle();
        // Six rows fill the 1000 units of height, so a row with its gap takes at least 167 and
        // less than 200. The content may hold up to two spare rows, but never a widget for each of
        // the 5000 items.
        Assert.Equal(["2500", "2501", "2502", "2503", "2504", "2505"], Shown());
        Assert.Equal(0, list.ShownRows.First().Root.WorldRect.Y, 0.1f);
        Assert.InRange(list.Content!.Children.Count, 6, 8);

        // The list shrinks while scrolled far beyond its new end, so it has to return to the
        // start. The minus sign proves that the rows were filled by the new callback and not left
        // as they were.
        list.Show(numbers[..3], (UISystemOpenComponents.Line line, int number) => line.Title.Text = $"{-number}");
        Assert.Equal(["0", "-1", "-2"], Shown());
    }

    [Theory]
    [InlineData(false, "first first")]
    [InlineData(true, "first")]
    public void ASecondTapBuysTheSameOfferAgainButNotTheOneThatHasMovedUp(bool isSoldOut, string bought)
    {
        // Ten diamonds pay for several offers at a price of 1, so lack of money cannot be what
        // stops the second purchase.
        Give(GameConstants.CURRENCY_TYPE_DIAMOND, 10);
        var list = Build<OfferList>("""<OfferList rect="0 0 1000 600" />""");
        var (names, sold) = (new List<string> { "first", "second" }, new List<string>());
        Show();
        Settle();
        // When the offer is sold out, "second" moves up under the finger between the taps. The
        // hasty tap was aimed at "first" and must not buy its successor.
        Game.Host.TapHastily("first/Take");
        Assert.Equal(bought, string.Join(' ', sold));

        void Show() => list.Show([.. names.Select(OfferOf)]);

        Offer OfferOf(string name) => new(name, name, 31, () => Buy(name)) { Currency = GameConstants.CURRENCY_TYPE_DIAMOND, Price = 1 };

        void Buy(string name)
        {
            sold.Add(name);
            // The condition includes isSoldOut, so an offer that is not sold out stays in the
            // list. The list is shown again in either case, from inside the button's own click.
            names.RemoveAll(offer => isSoldOut && offer == name);
            Show();
        }
    }

    [Fact]
    public void ItemsGoToTheShortestLaneAndAShortLastLineCanBeCentred()
    {
        var layout = new RecycleScrollLayout();
        layout.Clear(lanes: 2, spacing: 10);
        Array.ForEach([100f, 50, 50], layout.AddItem);
        // The 100 goes to lane 0 and the first 50 to lane 1. The last 50 also goes to lane 1, the
        // shorter one, at 50 + 10 = 60, and ends at 110, which is the total length.
        Assert.Equal((new RecycleScrollLayout.Place(1, 60, 50), 110), (layout[2], layout.Length));

        var list = Build<RecycleScrollView>("""<RecycleScrollView rect="0 0 1000 600" lanes="3" gap="20" isAlignmentCenter="true" />""");
        list.Show(new int[4], (ItemCardComponents _, int _) => { });
        // Cards are 128 wide: three with two gaps of 20 make 424, so a full line starts at (1000 -
        // 424) / 2 = 288. The fourth card stands alone at (1000 - 128) / 2 = 436.
        Assert.Equal([288, 436, 584, 436], list.ShownRows.Select(card => card.Root.WorldRect.X));
    }

    [Fact]
    public void AParentMarkerPrefersTheRedDotAndForgetsDestroyedChildren()
    {
        var (parent, video, red) = (Marker(), Marker(), Marker());
        RedpointNode.Bind(parent, video, red);
        video.PointType = RedpointNode.ePointType.VideoIcon;

        video.ActiveValue = true;
        Assert.Equal((true, RedpointNode.ePointType.VideoIcon), (parent.ActiveValue, parent.PointType));

        // Both children are lit now, and the red dot wins over the video icon.
        red.ActiveValue = true;
        Assert.Equal(RedpointNode.ePointType.Redpoint, parent.PointType);

        // Destroyed while still lit. If the parent went on counting it, switching the video off
        // would leave the parent lit.
        red.DestroyNow();
        video.ActiveValue = false;
        Assert.False(parent.ActiveValue);
    }

    /// <summary>
    /// A short hold is still a click. Once the button has repeated, its release must not click as
    /// well.
    /// </summary>
    [Theory]
    [InlineData(0.3, 0, 1)]
    [InlineData(1, 3, 0)]
    public void AHeldButtonRepeatsInsteadOfClicking(double seconds, int repeats, int clicks)
    {
        var button = Build<Button>("""<Button style="primary" width="300" />""");
        var counts = (Repeats: 0, Clicks: 0);
        button.Clicked.Add(() => counts.Clicks++);
        LongPressListener.Repeat(button, () => counts.Repeats++, 0.2f, 0.2f);

        Game.Host.Hold(button, seconds);
        // Time after the release, in which a repeat that was not stopped would show up in the
        // count.
        Game.Play(1);

        Assert.Equal((repeats, clicks), counts);
    }

    [Fact]
    public void AHeldButtonStopsWhenSomethingOpensOverIt()
    {
        var button = Build<Button>("""<Button style="primary" width="300" />""");
        var repeats = 0;
        LongPressListener.Repeat(button, () => repeats++);
        // No pointer-up follows, so only the box that opens above the button can end the repeats.
        Input.Post(new InputEvent(InputKind.PointerDown, button.WorldRect.Center));
        Game.Play(1);
        Build<Box>("""<Box blocks="true" />""");
        var before = repeats;
        Game.Play(1);
        // The check that there were repeats before the box opened keeps the test from passing with
        // a button that never repeats.
        Assert.Equal((true, before), (before > 0, repeats));
    }

    /// <summary>
    /// Five stars fill one tier from left to right before the next tier begins. Seven is one full
    /// tier plus two stars of the second, "22111", and counts beyond 15 stay at "33333".
    /// </summary>
    [Theory]
    [InlineData(0, "00000")]
    [InlineData(3, "11100")]
    [InlineData(7, "22111")]
    [InlineData(40, "33333")]
    public void StarsFillTierByTier(int count, string tiers)
    {
        var stars = Build<UIStarGroup>("<UIStarGroup />");
        // The order matters, since the index of a sprite is its digit in the expected text.
        string[] sprites = ["icon-star-off", "icon-star", "icon-star-red", "icon-star-gem"];

        stars.SetStarNum(count);

        Assert.Equal(tiers, string.Concat(stars.Children.Cast<Image>().Select(star => Array.IndexOf(sprites, star.Sprite?.Name))));
    }

    /// <summary>
    /// The first toggle starts on. The second tap on "second" changes nothing, unless switching off
    /// is allowed; then the group reports -1 for no choice.
    /// </summary>
    [Theory]
    [InlineData(false, "1")]
    [InlineData(true, "1 -1")]
    public void AToggleGroupReportsEachChoiceOnce(bool allowSwitchOff, string changes)
    {
        // Interpolating a bool writes "True" or "False" with a capital letter, so the markup has
        // to accept that spelling.
        var group = Build<UIToggleGroup>($"""
            <UIToggleGroup allowSwitchOff="{allowSwitchOff}">
              <Toggle style="tab" size="200 88" isOn="true" /><Toggle name="second" style="tab" size="200 88" />
            </UIToggleGroup>
            """);
        var heard = new List<int>();
        group.Changed.Add(heard.Add);

        Game.Tap("second");
        Game.Tap("second");

        Assert.Equal((changes, false), (string.Join(' ', heard), group.Toggles[0].IsOn));
    }

    [Fact]
    public void ACarouselSnapsToTheNearestItem()
    {
        var carousel = Build<UIScrollRectSlideWithScale>("""
            <UIScrollRectSlideWithScale rect="0 0 900 300">
              <Row padding="0 300"><Box size="300" /><Box name="second" size="300" /><Box size="300" /></Row>
            </UIScrollRectSlideWithScale>
            """);

        // The drag of 220 is more than half of an item's 300, so the second item is the nearest.
        // It settles in the middle of the 900 wide view at full scale, with its neighbours at 0.8.
        Game.Host.Drag(new Vector2(600, 150), new Vector2(380, 150));
        Game.Play(1);

        Assert.Equal((1, 450), (carousel.TargetIndex, MathF.Round(Game.Host.Require<Widget>("second").WorldRect.Center.X)));
        Assert.Equal([0.8f, 1, 0.8f], carousel.Content!.Children.Select(item => item.LocalScale.X));
    }

    [Fact]
    public void AMapFollowsDragAndWheelWithoutLeavingItsBorderOrClicking()
    {
        var surface = Build<GestureController>("<GestureController />");
        var map = new SceneCamera(Rect.FromCenter(Vector2.Zero, new Vector2(4000, 6000)), size: 4);
        map.Follow(surface, surface.Scope);
        var clicks = 0;
        surface.onClick.Add(_ => clicks++);
        // The map starts at its lower limit: the border at -3000 plus half of the visible height,
        // which at size 4 is a quarter of the screen's.
        Assert.Equal(new Vector2(0, -3000 + (Screen.Size.Y / 4)), map.Position);

        Game.Host.Drag(new Vector2(100, 500), new Vector2(900, 900));
        // At size 4 a pixel is half a unit, so 800 pixels to the right move the camera by -400.
        // The vertical part of the drag would leave the border and is held there.
        Assert.Equal((-400, map.moveBound.Y), (map.Position.X, map.Position.Y));

        Game.Host.TurnWheel(Screen.Size / 2, -10);
        // A pinch that begins at distance 0 gives no usable ratio, and the size must stay at the 8
        // reached by the wheel.
        map.OnBeginPinch(0);
        map.OnPinch(50);
        Assert.Equal((8, -3000 + (Screen.Size.Y / 2), 0), (MathF.Round(map.Size), MathF.Round(map.Position.Y), clicks));
    }

    [Fact]
    public void TwoFingersOnAMapPinchItAndNothingElse()
    {
        var surface = Build<GestureController>("<GestureController />");
        var heard = new List<string>();
        surface.onBeginPinch.Add(_ => heard.Add("begin"));
        surface.onPinch.Add(distance => heard.Add($"{distance:0}"));
        surface.onEndPinch.Add(_ => heard.Add("end"));
        surface.onClick.Add(_ => heard.Add("click"));
        surface.Dragged.Add(_ => heard.Add("drag"));

        Game.Host.Pinch(Screen.Size / 2, from: 300, to: 330, frames: 1);
        Game.Host.Pinch(Screen.Size / 2, from: 300, to: 306, frames: 1);
        // The fingers move one after the other, 15 each, so the distance is reported as 315 and
        // then 330. The second pinch changes it by only 6 and must stay silent, without turning
        // into a click or a drag.
        Assert.Equal(["begin", "315", "330", "end"], heard);

        Game.Host.Drag(new Vector2(100, 500), new Vector2(900, 900), frames: 1);
        Assert.Equal("drag", heard[^1]);
    }

    /// <summary>
    /// Both fingers are tried as the one that stays down. Its next 60 units must arrive as a plain
    /// drag from its own last place, without a jump from the lifted finger's, and its release must
    /// not click.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TheFingerThatAPinchLeavesDownDragsTheMap(int lifted)
    {
        var surface = Build<GestureController>("<GestureController />");
        var heard = new List<string>();
        surface.onEndPinch.Add(_ => heard.Add("end"));
        surface.onClick.Add(_ => heard.Add("click"));
        surface.Dragged.Add(pointer => heard.Add($"{pointer.Delta.Y:0}"));

        Touch(InputKind.PointerDown, 0, 500);
        Touch(InputKind.PointerDown, 1, 800);
        Touch(InputKind.PointerMove, 1, 900);
        Touch(InputKind.PointerUp, lifted, lifted == 0 ? 500 : 900);
        Touch(InputKind.PointerMove, 1 - lifted, lifted == 0 ? 960 : 560);
        Touch(InputKind.PointerUp, 1 - lifted, lifted == 0 ? 960 : 560);
        Assert.Equal(["end", "60"], heard);

        // A plain tap must work again afterwards, so no pinch state may linger.
        Game.Host.Tap(surface);
        Assert.Equal("click", heard[^1]);

        void Touch(InputKind kind, int finger, float y)
        {
            Input.Post(new InputEvent(kind, new Vector2(500, y), Finger: finger));
            // One step for each event, so the surface handles them in separate frames.
            Game.Host.Step();
        }
    }

    /// <summary>
    /// The second quick press gives a click and then a double click, and the third counts as a
    /// fresh click instead of pairing with the second. Presses held for half a second lie too far
    /// apart to pair, and a long press gives no click.
    /// </summary>
    [Theory]
    [InlineData(0.05, 3, "click click double click")]
    [InlineData(0.5, 2, "click click")]
    [InlineData(1.2, 1, "long")]
    public void PressesOnAMapBecomeClicksDoubleClicksOrALongPress(double heldSeconds, int presses, string gestures)
    {
        var surface = Build<GestureController>("<GestureController />");
        var heard = new List<string>();
        surface.onClick.Add(_ => heard.Add("click"));
        surface.onDoubleClick.Add(_ => heard.Add("double"));
        surface.onLongPress.Add(_ => heard.Add("long"));

        for (var press = 0; press < presses; press++)
        {
            Game.Host.Hold(surface, heldSeconds);
        }

        Assert.Equal(gestures, string.Join(' ', heard));
    }

    /// <summary>
    /// A count of 3 gives three icons; a negative or a huge count gives five. The callback runs
    /// once for each icon, not once for the flight.
    /// </summary>
    [Theory]
    [InlineData(3, 3)]
    [InlineData(-1, 5)]
    [InlineData(int.MaxValue, 5)]
    public void EachFlyingCoinLandsOnce(int count, int icons)
    {
        var flyer = Build<Image>("""<Image size="60" />""").Add<CoinFlying>();
        var landed = 0;

        flyer.StartFly(GameConstants.CURRENCY_TYPE_GOLD, Vector2.Zero, count, flyingOnUI: true, () => landed++);
        Game.Play(1.5);

        Assert.Equal((icons, 0), (landed, flyer.IconsInFlight));
    }

    [Fact]
    public void ADragItemReportsItsDropOrItsCancellation()
    {
        var item = Build<UIDragItem>("""<UIDragItem rect="0 0 100 100"><Box name="DragItem" size="50" /></UIDragItem>""");
        var events = new List<string>();
        item.Dropped.Add(point => events.Add($"dropped at {point.X}"));
        item.DragCancelled.Add(() => events.Add("cancelled"));

        Game.Host.Drag(new Vector2(50), new Vector2(400));
        // Added only after the first drag has dropped. It hides the item in the middle of the
        // second drag, which must then report a cancellation and no drop.
        item.Dragged.Add(_ => item.Active = false);
        Game.Host.Drag(new Vector2(50), new Vector2(400));

        Assert.Equal(["dropped at 400", "cancelled"], events);
    }

    /// <summary>
    /// A target of 20 at 90 sticks out of the 100 wide container by 10 and counts as right.
    /// Sticking out at the right and the bottom at once counts as inner.
    /// </summary>
    [Theory]
    [InlineData(0, 0, eRelativePosition.inner)]
    [InlineData(90, 40, eRelativePosition.right)]
    [InlineData(90, 90, eRelativePosition.inner)]
    [InlineData(40, -50, eRelativePosition.top)]
    [InlineData(40, 300, eRelativePosition.bottom)]
    [InlineData(-10, 40, eRelativePosition.left)]
    [InlineData(-80, 40, eRelativePosition.top)]
    public void ATargetIsPlacedAgainstItsContainer(float x, float y, eRelativePosition expected) =>
        Assert.Equal(expected, Relate(new Rect(x, y, 20, 20), new Rect(0, 0, 100, 100)));

    [Fact]
    public void AStrangersNameAndPictureAreTakenLiterally()
    {
        var name = Build<NickName>("<NickName />");
        var file = Path.Combine(Game.Host.DataFolder, "secret.png");
        File.WriteAllText(file, "");
        var answers = new List<Sprite?>();

        name.Show("<size=900>A" + new string('a', 500));
        AvatarPictures.GetInstance().RequestImage("stranger", new Uri(file).AbsoluteUri, answers.Add);

        // A size tag that took effect would make the name far taller than 60. The 511 characters
        // must also be cut, yet keep more than the tag itself.
        Assert.InRange(name.PreferredSize.Y, 1, 60);
        Assert.InRange(name.Text.Length, 12, 30);
        Assert.DoesNotContain("<size", UICommonTools.FormatNickNameWithColor("<size=900>A", "4002"));
        // An address on the local disk is answered with null. No time is played after the request,
        // so the answer has to come at once.
        Assert.Equal([null], answers);
    }

    [Fact]
    public void ASpeechBubbleTypesStaysAndGoes()
    {
        var bubble = HUD_DialogueTextComponents.Create(CanvasRoot.Main);

        bubble.Root.ControlPlay("lack_stomp,500");
        Game.Play(0.5);
        // The margin of five at both ends shows that the text is in the middle of being typed,
        // neither still empty nor complete.
        Assert.InRange(bubble.Words.Block.VisibleCharacters, 5, bubble.Words.Block.Characters - 5);

        Game.Play(1.3);
        Assert.True(bubble.Root.Active);
        Game.Play(0.6);
        Assert.False(bubble.Root.Active);
    }

    [Fact]
    public void ALoopingPopOutCallsBackAfterEveryPassUntilStopped()
    {
        var pop = new Node().Add(new PopOutAndFadeAway { IsLoop = true, HoverTime = 0.39f, LoopTimeSpace = 1 });
        var passes = 0;

        pop.StartTween(() => passes++);
        // Starting again during a run must be ignored. A callback that was added or replaced would
        // bring the total to 100 or more.
        pop.StartTween(() => passes += 100);
        Game.Play(2.6);
        pop.StopLoop();
        Game.Play(10);

        Assert.Equal(2, passes);
    }

    [Fact]
    public void ACircleRunsAnticlockwiseFromItsFirstAngle()
    {
        var circle = Build<SimpleCricleGrid>("""
            <SimpleCricleGrid size="400" circleRadius="100"><Box size="20" /><Box size="20" /><Box size="20" /></SimpleCricleGrid>
            """);

        var places = circle.Children.Cast<Widget>().Select(child => child.WorldRect.Center - circle.WorldRect.Center);
        // Y grows downwards, so negative values lie above the centre. With a radius of 100 these
        // are the points at 30, 60 and 90 degrees.
        Assert.Equal([(87, -50), (50, -87), (0, -100)], places.Select(place => ((int)MathF.Round(place.X), (int)MathF.Round(place.Y))));
    }

    [Fact]
    public void AFlowingBarRunsDownAndStartsAgain()
    {
        var bar = Build<Widget>("""<Widget size="200 20"><UIFlowingProgress max="200" speed="100" /></Widget>""");

        Game.Play(1.5);
        // 200 - 1.5 * 100 leaves 50. The bar is empty after two seconds and starts again at 200,
        // so half a second later it stands at 150.
        Assert.InRange(bar.Size.X, 40, 60);
        Game.Play(1);
        Assert.InRange(bar.Size.X, 140, 160);
    }

    /// <summary>
    /// The limit itself keeps the smaller unit: 1024 bytes stay "1024B", and one byte more turns to
    /// KB. The same holds at 1024 MB.
    /// </summary>
    [Theory]
    [InlineData(1024, "1024B")]
    [InlineData(1025, "1.00KB")]
    [InlineData(1L << 30, "1024.00MB")]
    [InlineData((1L << 30) + 1, "1.00GB")]
    public void AByteCountChangesItsUnitOnlyAboveTheLimit(long bytes, string text) =>
        Assert.Equal(text, UIHelper.ConvertBytesToHumanReadable(bytes));

    [Fact]
    public void RecipesPassThroughTheirWayPoints()
    {
        // The swinging node starts halfway. It reaches 10 after one second and needs the full two
        // seconds of a leg to get back to 0, while the thrown node has landed by then and stays.
        // Both errors share one tolerance.
        var (thrown, swung) = (new Node(), new Node { Position = new Vector2(5, 0) });
        TweenTemplate.Parabola(thrown, new Vector2(4, 0), 2);
        TweenTemplate.MoveLoop(swung, Vector2.Zero, new Vector2(10, 0), 2);

        Game.Play(1);
        Assert.InRange(Vector2.Distance(thrown.Position, new Vector2(2, 5)) + Math.Abs(swung.Position.X - 10), 0, 0.3f);
        Game.Play(2);
        Assert.InRange(Vector2.Distance(thrown.Position, new Vector2(4, 0)) + Math.Abs(swung.Position.X), 0, 0.3f);
    }

    [Fact]
    public void APoolKeepsNoMoreThanItsCapacity()
    {
        var destroyed = new List<string>();
        var pool = new ObjectPool<string> { OnCreate = () => "new", OnDestroy = destroyed.Add, Capacity = 2 };

        // The pool is full after "a" and "b", so "c" is destroyed, and null is neither kept nor
        // destroyed. Requests return the last item first and create a new one when the pool is
        // empty.
        Array.ForEach(["a", "b", "c", null], pool.Recycle);

        Assert.Equal(["b", "a", "new", "c"], [pool.Request(), pool.Request(), pool.Request(), .. destroyed]);
    }

    [Fact]
    public void ACountDownRunsByItselfAndTellsOfItsEndAndOfANewRound()
    {
        // The lambda below captures end itself, so later changes to it move the running countdown.
        var (end, ends, label) = (TimeHelper.GetTimeStamp() + 65, 0, Build<CountDownLabel>("<CountDownLabel />"));
        label.CountDown(() => end - TimeHelper.GetTimeStamp(), static left => TimeHelper.FormatDuration(left), onEnd: () => ends++);
        Assert.Equal("01:05", label.Text);

        Game.Play(3.2);
        Assert.Equal(("01:02", 0), (label.Text, ends));
        // After 4.2 seconds the label shows 125 - 4 = 121, which is "02:01". The jump to a later
        // end closes the old round, so onEnd runs although zero was never reached.
        end += 60;
        Game.Play(1);
        Assert.Equal(("02:01", 1), (label.Text, ends));
        Game.Play(125);
        Assert.Equal(("00:00", 2), (label.Text, ends));

        // The countdown stopped at zero, so a later end must neither start it again nor overwrite
        // the text set from outside.
        end += 999;
        label.Text = "Ready";
        Game.Play(2);
        Assert.Equal(("Ready", 2), (label.Text, ends));
    }

    private static RedpointNode Marker() => Build<RedpointNode>("<RedpointNode />");
}
