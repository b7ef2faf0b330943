/*
 * Starts the whole game through TestGame and checks what happens before and just after the login
 * screen appears. The tests first replace services on OutsideServices.Instance, or set the debug
 * flag, and then advance the game so that start-up meets the change. The consent and tracking
 * doubles share one queue: the game's question puts its callback there, and the test runs that
 * callback when it chooses.
 */
using Game.Debug;
using static Game.Core.AppTrackingTransparency;

namespace Game.Tests;

public sealed class GameRootTests : IDisposable
{
    private readonly TestGame _game = TestGame.Launch();
    /// <summary>
    /// Holds callbacks the game is waiting on; start-up cannot get past a question until the test
    /// dequeues it and invokes its Action.
    /// </summary>
    private readonly Queue<(string Name, Action Answer)> _questions = [];

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A null banner makes the consent service fail, which skips its form but not the tracking
    /// question. The form appears when banner and collect are both true. Expected names are in the
    /// order asked.
    /// </summary>
    [Theory]
    [InlineData(false, true, false, "")]
    [InlineData(true, false, false, "")]
    [InlineData(true, true, false, "consent")]
    [InlineData(true, true, true, "consent tracking")]
    [InlineData(null, true, true, "tracking")]
    public void TheGameStartsOnlyAfterThePrivacyQuestionsWhateverTheAnswers(bool? banner, bool collect, bool tracking, string expected)
    {
        OutsideServices.Instance.Consent = new AskingConsent(_questions, banner, collect);
        OutsideServices.Instance.Tracking = tracking ? new AskingTracking(_questions) : new TrackingService();
        var asked = new List<string>();

        // Plays a second before each look at the queue, so an answer has time to raise the next
        // question; a second without one ends the loop.
        for (_game.Play(1); _questions.TryDequeue(out var question); _game.Play(1))
        {
            // No game state has been entered while a question is still open.
            Assert.Equal(-1, _game.StateId);
            asked.Add(question.Name);
            question.Answer();
        }

        _game.UntilState(GameConstants.GAME_STATE_LOGIN);
        Assert.Equal(expected, string.Join(' ', asked));
    }

    [Fact]
    public void ConversionDataReachesAnalyticsUnderNamesItAccepts()
    {
        OutsideServices.Instance.Attribution = new KnownCampaign();

        _game.Host.Step();

        var sent = Assert.Single(_game.Events, sent => sent.Name == "sendagentattribute");
        // Sorting the first two keys makes their sending order irrelevant. The hyphen in
        // "click-timestamp" must have become an underscore.
        Assert.Equal(["campaign", "click_timestamp"], sent.Parameters.Keys.Take(2).Order());
        Assert.Equal("spring", BISystem.GetInstance().GetAf("campaign"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyADebugBuildShowsTheOverlay(bool debug)
    {
        GameConstants.DEBUG_MODEL = debug;

        _game.UntilState(GameConstants.GAME_STATE_LOGIN);
        _game.Play(1);

        // Without the overlay GetBelow finds nothing, so the text is null.
        Assert.Equal(debug ? "FPS:30.00" : null, CanvasRoot.Main.GetBelow<FPSShow>()?.Text);
    }

    private sealed class AskingConsent(Queue<(string, Action)> questions, bool? banner, bool collect) : ConsentService
    {
        public override void Initialize(string settingsId, Action<Status> ready, Action<string> failed)
        {
            if (banner is { } required)
            {
                ready(new Status(required, collect));
                return;
            }

            failed("offline");
        }

        public override void ShowFirstLayer(Action dismissed) => questions.Enqueue(("consent", dismissed));
    }

    private sealed class AskingTracking(Queue<(string, Action)> questions) : TrackingService
    {
        public override bool NeedsRequest => true;

        /// <summary>
        /// The answer is a denial, so reaching the login screen shows that consent to tracking is
        /// not required.
        /// </summary>
        public override void Request(Action<ATTrackingManagerAuthorizationStatus> answered) => questions.Enqueue(
            ("tracking", () => answered(ATTrackingManagerAuthorizationStatus.ATTrackingManagerAuthorizationStatusDenied)));
    }

    private sealed class KnownCampaign : AttributionService
    {
        public override void Start(string developerKey, string storeId, ConversionListener listener) =>
            listener.OnConversionDataSuccess(new() { ["campaign"] = "spring", ["click-timestamp"] = 5 });
    }
}
