/*
 * Opens the views by name with their samples and looks for unreadable texts, crowded layouts,
 * leftover subscriptions and logged errors. Look opens a view in each offered language and window
 * shape, and FindProblems judges what is laid out; FindLeaks and TapEverything then test closing
 * and tapping. The checks yield their findings lazily and the tests gather them into one list, so
 * a failure names all of them at once. Language and window size are shared state that Look leaves
 * changed.
 */
using System.Text.RegularExpressions;

namespace Game.Tests;

/// <summary>Opens every view class with its sample, so a new screen is covered by existing.</summary>
public sealed partial class AllViewsTests
{
    private const double SettleSeconds = 0.4;
    private const int MostTaps = 40;
    /// <summary>
    /// How far the last piece of a row or column may reach past the inner edge before it is
    /// reported.
    /// </summary>
    private const float MostExcess = 16;
    /// <summary>
    /// Two texts must share more than this width, and over a third of the later one's height, to
    /// count as overlapping.
    /// </summary>
    private const float MostShared = 40;

    private static readonly (int Width, int Height)[] WindowShapes = [(540, 960), (540, 1200), (1280, 720)];

    /// <summary>
    /// Taken from a definition of its own, because the names are needed before any game is running.
    /// </summary>
    public static TheoryData<string> Views => [.. new UIViewDefine().Names.Order()];

    private static UIManager Manager => UIManager.GetInstance();

    [Theory]
    [MemberData(nameof(Views))]
    public void AViewIsReadableLeavesNothingBehindAndSurvivesEveryTap(string name)
    {
        using var game = TestGame.Boot();
        game.Host.ClearLog();

        // The players of the samples are made up.
        game.Allow("/showplayer Error, code 404");

        // ToList runs the lazy checks here, Look to its end before FindLeaks starts. Tapping waits
        // until the findings are judged, since it may change the game.
        var problems = Look(game, name).Concat(FindLeaks(name)).Distinct().ToList();

        Assert.True(problems.Count == 0, string.Join('\n', problems));
        TapEverything(game, name);
    }

    [Fact]
    public void EveryViewHasRoomForThePlayerWhoOwnsEverything()
    {
        using var game = TestGame.Boot();
        game.Allow("/showplayer Error, code 404");
        game.OwnEverything();
        game.Host.ClearLog();

        // One game serves all views and its log is not cleared in between, so an error comes up
        // again for each later view; Distinct folds these.
        var problems = Manager.Views.Names.SelectMany(name => Look(game, name)).Distinct().ToList();

        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void ScreensClosedLongAgoAreLetGoButNotThoseInWhichThePlayerHasLeftSomething()
    {
        using var game = TestGame.Boot();
        var written = OpenSettled(game, nameof(UIPlayerFeedbackView)).GetAllBelow<TextField>().Single();
        written.Value = "A letter";
        CloseNow(nameof(UIPlayerFeedbackView));
        string[] kinds = ["InfoView", "HelperView", "DetailView"];
        var others = Manager.Views.Names.Where(name => kinds.Any(name.EndsWith)).ToList();
        foreach (var name in others)
        {
            OpenSettled(game, name);
            CloseNow(name);
        }

        // Opening the first ten again makes them the most recently used, so they must outlast the
        // wait below.
        foreach (var name in others.Take(10))
        {
            OpenSettled(game, name);
            CloseNow(name);
        }

        game.Play(90);
        Assert.Equal("A letter", Manager.Views.Find(nameof(UIPlayerFeedbackView))!.Root!.GetAllBelow<TextField>().Single().Value);
        // At least one screen has been let go, and at most all but the ten used last.
        Assert.InRange(others.Count(name => Manager.Views.Find(name) is null), 1, others.Count - 10);
        Assert.All(others.Take(10), name => Assert.NotNull(Manager.Views.Find(name)));
    }

    private static IEnumerable<string> Look(TestGame game, string name)
    {
        foreach (var language in Localization.Collectors.Where(entry => entry.IsOffered))
        {
            // Set before opening, so that the view is built in this language.
            Localization.SetLanguage(language.Abbreviation);
            var root = OpenSettled(game, name);
            foreach (var (width, height) in WindowShapes)
            {
                Screen.Resize(width, height);
                // The view stays open while the window changes; one frame lets it lay itself out
                // anew.
                game.Host.Step();
                foreach (var (widget, problem) in FindProblems(root))
                {
                    yield return $"{language.Abbreviation}: {problem} at {widget.Path}";
                }
            }

            CloseNow(name);
        }

        foreach (var entry in game.Host.Logged.Where(entry => entry.Level >= LogLevel.Error))
        {
            yield return entry.ToString();
        }
    }

    private static IEnumerable<(Widget Widget, string Problem)> FindProblems(Widget root)
    {
        var labels = root.GetAllBelow<Label>().Where(label => label.Text.Length > 0 && label.AlphaInTree > 0).ToList();
        foreach (var label in labels)
        {
            if (ProblemOf(label) is { } problem)
            {
                yield return (label, $"\"{label.Text}\" {problem}");
            }
        }

        foreach (var line in root.GetAllBelow<Stack>().Where(line => line.ActiveInTree))
        {
            // Hidden and floating pieces take no place in the line, so the last of the others
            // marks its end.
            var last = line.Children.OfType<Widget>().LastOrDefault(piece => piece is { Active: true, Floating: false });
            if (last != null && EndsOutside(line, last))
            {
                yield return (last, "a row or column has no room left");
            }
        }

        // Texts are compared within one frame, each with those before it, so a pair is reported
        // once. With ink 30 high, a shared patch must be over 40 wide and over 10 high.
        foreach (var (label, other) in FindOverlaps(labels))
        {
            yield return (label, $"\"{label.Text}\" lies on \"{other.Text}\"");
        }
    }

    // What scrolls may pass under what does not.
    private static IEnumerable<(Label Label, Label Other)> FindOverlaps(IEnumerable<Label> labels) =>
        from frame in labels.Select(label => (Label: label, Ink: InkOf(label))).GroupBy(text => FrameOf(text.Label))
        from text in frame
        from other in frame.TakeWhile(other => other.Label != text.Label)
        let shared = text.Ink.Intersect(other.Ink).Intersect(frame.Key?.WorldRect ?? text.Ink)
        where shared.Width > MostShared && shared.Height > text.Ink.Height / 3
        select (text.Label, other.Label);

    /// <summary>
    /// The rectangle the words really cover, not the whole label. In a label 200 wide, words 120
    /// wide leave 80 spare; an alignment value of 1 moves the corner by half of that, 40. Words
    /// larger than the label count as filling it.
    /// </summary>
    private static Rect InkOf(Label label)
    {
        var spare = Vector2.Max(Vector2.Zero, label.Size - label.Block.Measure(label.Size));
        var corner = label.LocalRect.Min + (spare * new Vector2((int)label.Align, (int)label.VerticalAlign) / 2);
        return new Rect(corner, label.Size - spare).Transform(label.WorldMatrix);
    }

    /// <summary>
    /// The nearest ancestor that clips or scrolls, or null if there is none up to the top.
    /// </summary>
    private static Widget? FrameOf(Widget widget) =>
        widget.Parent is not Widget parent || parent.Clip || parent is ScrollView ? widget.Parent as Widget : FrameOf(parent);

    private static bool EndsOutside(Stack line, Widget last)
    {
        // Measured from the inner edge. In a row 300 wide with 10 padding on the right, a piece
        // ending at 300 exceeds by 10 and passes, while one ending at 310 exceeds by 20 and is
        // reported.
        var excess = last.Bounds.Max - line.Size + new Vector2(line.Padding.Right, line.Padding.Bottom);
        return (line is Row ? excess.X : excess.Y) > MostExcess;
    }

    /// <summary>
    /// Names the first fault found, or null. A missing key is tested before the wording, and the
    /// wording before the fit.
    /// </summary>
    private static string? ProblemOf(Label label)
    {
        // Typed text, plain labels and the languages' own names are spared the wording test; the
        // last may be Chinese on an English screen.
        var isOwnWords = label.Rich && label is not TextField && Localization.Collectors.All(entry => entry.LanguageContent != label.Text);

        // Testers' tools speak one language.
        var isEnglish = Localization.GetLanguageType() == LanguageType.EN && !label.Path.Contains("/DebugLayer/");
        if (label.Key is { Length: > 0 } key && !Localization.HasKey(key))
        {
            return "is a key without a text";
        }

        if (isOwnWords && (UnfilledText().IsMatch(label.Text) || (isEnglish && Chinese().IsMatch(label.Text))))
        {
            return "is not a finished text";
        }

        return label.Overflows ? "does not fit its label" : null;
    }

    // No frame passes between the counts, so nothing but the view can have changed them.
    private static IEnumerable<string> FindLeaks(string name)
    {
        // Fetched before the first count, so that whatever making the sample sets up is not blamed
        // on the view.
        var sample = Manager.GetPanelLastedOpenModel(name);
        var before = CountSubscriptions();
        Manager.OpenSample(name, sample);
        // Opened twice and closed once, so a view that subscribes anew at each opening but lets go
        // of one set is caught.
        Manager.OpenSample(name, sample);
        CloseNow(name);

        // The mask of a request goes with its answer.
        CloseNow(nameof(UITopMaskView));
        var after = CountSubscriptions();
        if (after > before)
        {
            yield return $"{before} subscriptions before opening, {after} after closing: subscribe with OpenScope";
        }
    }

    private static int CountSubscriptions() =>
        GameNotifycation.GetInstance().CountListeners() + Manager.OnViewOpen.Count + Manager.OnViewClose.Count;

    private static void TapEverything(TestGame game, string name)
    {
        // Look ends on the last shape, so the window is put back to the first.
        Screen.Resize(WindowShapes[0].Width, WindowShapes[0].Height);
        // The view is opened anew for each tap, so what was tapped is remembered by the markup it
        // came from, compared by reference. Widgets with the same source, such as rows of one
        // list, share one tap.
        var tapped = new HashSet<Markup?>(ReferenceEqualityComparer.Instance);
        var underneath = Manager.ActiveViews.Select(view => view.UIName).ToList();

        // A tap may log out or start a mode, from where the view's sample has nothing to stand on.
        while (tapped.Count < MostTaps && game.StateId == GameConstants.GAME_STATE_LEVEL)
        {
            // Puts away whatever the last tap opened, so each round starts from the same screens.
            Manager.CloseAllWithoutSome(underneath);
            var targets = OpenSettled(game, name).GetAllBelow<Widget>().Where(IsReachable);
            // Works from the last widget backwards and ends early once nothing new can be pressed.
            if (targets.LastOrDefault(widget => !tapped.Contains(widget.Source)) is not { } target)
            {
                return;
            }

            tapped.Add(target.Source);
            game.Host.Tap(target);
            game.Play(SettleSeconds);
        }
    }

    /// <summary>
    /// A widget that something else covers at its centre would not get the player's press, so it is
    /// left out.
    /// </summary>
    private static bool IsReachable(Widget widget) =>
        widget.TakesPress && CanvasRoot.Main.Pointer.PressTargetAt(widget.WorldRect.Center) == widget;

    private static Widget OpenSettled(TestGame game, string name)
    {
        Manager.OpenSample(name);
        var view = Manager.GetPanelView(name)!;
        Assert.True(view.IsLoaded, $"{name} does not open; override CreateSample.\n{string.Join('\n', game.Host.Logged)}");
        game.Play(SettleSeconds);
        return view.Root!;
    }

    private static void CloseNow(string name)
    {
        Manager.Close(name);
        // Skips the closing motion, so the view is closed without a frame passing; FindLeaks
        // relies on that for its counts.
        Manager.GetPanelView(name)!.FinishClose();
    }

    /// <summary>
    /// Matches a bare key such as mail_film_title, a slot left open such as {0} or {0:N0}, and a
    /// Chinese character followed by "key".
    /// </summary>
    [GeneratedRegex(@"^[a-z][a-z0-9]*(_[A-Za-z0-9]+)+$|\{\d+[}:]|\p{IsCJKUnifiedIdeographs}key")]
    private static partial Regex UnfilledText();

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Chinese();
}
