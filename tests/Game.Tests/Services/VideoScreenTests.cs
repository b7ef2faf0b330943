/*
 * Tests the screens around videos in a booted game: the intro, the offer windows, the film that
 * stands for a rewarded video, the offer button and the membership window. The tests tap elements
 * by their path and then play on for a moment, so that windows can open or close. Offer posts the
 * message that opens the usual window, and the answers of its callback end up in _answers.
 */
namespace Game.Tests;

public sealed class VideoScreenTests : IDisposable
{
    private readonly TestGame _game = TestGame.Boot();
    private readonly List<(bool Rewarded, object? Data)> _answers = [];

    private static UIManager Views => UIManager.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheFirstTapSkipsToTheLastShotOfTheIntroAndTheSecondEndsIt()
    {
        var ended = 0;
        MSG_VIDEO_PLAYED_DONE.Listen(SingletonManager.GameScope, () => ended++);
        Views.Open<UIVideoView>();
        _game.Play(3);
        _game.Tap("UIVideoView/Player");
        _game.Play(0.5);
        // The tap came at about 3 seconds, so a time past 11.2 shows a jump and not mere playing
        // on. The upper bound leaves room for the half second played since.
        Assert.InRange(Views.GetPanelView<UIVideoView>().Ui.Stage.Seconds, 11.2f, 11.6f);
        Assert.Equal(0, ended);

        _game.Tap("UIVideoView/Player");
        Assert.Equal(1, ended);
    }

    [Fact]
    public void AnOfferPaysForTheWholeFilmAndNothingForAPart()
    {
        Offer();
        // Declining in this window counts as an answer, namely false.
        _game.Tap("UIVideoPopupView/Cancel");
        _game.Until(SDK.IsLoaded);
        Offer();
        _game.Tap("UIVideoPopupView/Video");
        _game.Play(2);
        Assert.True(SoundManager.GetInstance().soundMute);
        // Leaving the film early has to give the sound back as well as answer false.
        _game.Tap("UIToyTheatreView/Close");
        _game.Play(0.5);
        Assert.False(SoundManager.GetInstance().soundMute);

        _game.Until(SDK.IsLoaded);
        Offer();
        _game.Tap("UIVideoPopupView/Video");
        // Seven seconds are enough for the film to run to its end. Of the three answers only this
        // one is paid and counted.
        _game.Play(7);
        Assert.Equal([(false, "data"), (false, "data"), (true, "data")], _answers);
        Assert.Equal(1, AdProxy.GetInstance().AllPlayTimes);
    }

    [Fact]
    public void AGameClosedDuringAFilmStartsAgainWithTheOfferUntouched()
    {
        _game.Until(SDK.IsLoaded);
        Offer();
        _game.Tap("UIVideoPopupView/Video");
        _game.Play(2);
        // The restart comes in the middle of the film, so the offer is neither answered nor
        // counted and can be taken again in full.
        _game.Restart(TimeSpan.FromMinutes(1));
        Assert.Equal((0, 0), (_answers.Count, AdProxy.GetInstance().AllPlayTimes));

        _game.Until(SDK.IsLoaded);
        Offer();
        _game.Tap("UIVideoPopupView/Video");
        _game.Play(7);
        Assert.Equal([(true, "data")], _answers);
    }

    [Fact]
    public void NoFilmPlaysTwiceRunningAndItsFiguresKnowTheirCues()
    {
        const int unlimited = 301;
        var films = new List<string>();
        for (var show = 0; show < 12; show++)
        {
            // The next show has to wait until a video is loaded and the offer has rested.
            _game.Until(() => AdSystem.GetInstance().AdIsReady(unlimited));
            AdSystem.GetInstance().PlayAd(unlimited, (_, _, _) => { }, null);
            films.Add(Views.GetPanelView<UIToyTheatreView>().Model.Film);
            _game.Until(() => !Views.PanelIsOpen<UIToyTheatreView>());
        }

        // Zipping the list with itself shifted by one pairs each film with its successor.
        Assert.All(films.Zip(films.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
        // Two films taking turns would pass the check above, so more than two different ones are
        // asked for.
        Assert.True(films.Distinct().Count() > 2);
        Assert.DoesNotContain(_game.Host.Logged, entry => entry.ToString().Contains("the cue", StringComparison.Ordinal));
    }

    [Fact]
    public void AButtonFollowsItsOfferThroughTheDay()
    {
        var button = WidgetBuilder.Create<UIVideoButton>(CanvasRoot.Main);
        button.Show(OnHookSystem.AdID, "Watch");
        // Each state tells whether the button can be pressed and whether its countdown is visible.
        var states = new List<(bool, bool)> { State() };
        MSG_AD_COUNTDOWN.Post(OnHookSystem.AdID, 45);
        states.Add(State());
        // This message is for another offer, so the button must stay as it was.
        MSG_AD_COUNTDOWN.Post(OnHookSystem.AdID + 1, 0);
        states.Add(State());
        MSG_AD_COUNTDOWN.Post(OnHookSystem.AdID, 0);
        states.Add(State());
        // Three plays use up the day's limit. The countdown that follows then leaves the button
        // locked and without a visible time, as waiting would not help.
        for (var play = 0; play < 3; play++)
        {
            AdProxy.GetInstance().PlayAdOnceTime(OnHookSystem.AdID);
        }

        MSG_AD_COUNTDOWN.Post(OnHookSystem.AdID, 45);
        states.Add(State());
        Assert.Equal([(true, false), (false, true), (false, true), (true, false), (false, false)], states);
        button.DestroyNow();

        (bool, bool) State() => (button.Interactable, button.Search("CDPart")!.Active);
    }

    [Fact]
    public void AMemberIsPaidWithoutBeingAskedAndADeclinedSummonGetsNoAnswer()
    {
        // Declining the summon window gives no answer at all, unlike the usual window, which
        // answers false.
        MSG_VIDEO_OPEN_POP_VIEW_SUMMON.Post(new UIVideoSummonPopupModel(301, "", (isRewarded, data) => _answers.Add((isRewarded, data))));
        _game.Play(0.4);
        _game.Tap("UIVideoSummonPopupView/Cancel");
        _game.Play(0.4);
        Assert.Empty(_answers);

        // For a member the message itself leads to the payment, and the window is never opened.
        AdProxy.GetInstance().SetAdVipStatus(activate: true, 0);
        Offer();
        Assert.Equal([(true, "data")], _answers);
        Assert.False(Views.PanelIsOpen<UIVideoPopupView>());
    }

    [Fact]
    public void TheMembershipWindowCanBeLeftOnceItsOffersAreUp()
    {
        var club = AdProxy.GetInstance();
        // A membership that runs out still leaves something to offer, so the window holds the
        // player for a moment before it can be left.
        club.ModifyVipTime(AdVipType.TimeLimited, TimeHelper.GetTimeStamp(), 3600);
        Views.Open<UIAdVipPopupView>();
        var window = Views.GetPanelView<UIAdVipPopupView>();
        Assert.False(window.CanBeDismissed);
        _game.Play(1);
        Assert.True(window.CanBeDismissed);

        window.Dismiss();
        _game.Play(0.5);
        // A permanent member has nothing left to buy: the shelf is hidden and the window can be
        // left at once.
        club.ModifyVipTime(AdVipType.Forever, 0, 0);
        Views.Open<UIAdVipPopupView>();
        Assert.Equal((true, false), (window.CanBeDismissed, window.Ui.Shelf.Active));
    }

    private static AdSDKProxy SDK => AdSystem.GetInstance().SDKProxy;

    private void Offer()
    {
        MSG_VIDEO_OPEN_POPUP_VIEW.Post(
            new UIVideoPopupModel(OnHookSystem.AdID, "", (isRewarded, data) => _answers.Add((isRewarded, data)), "data"));
        _game.Play(0.4);
    }
}
