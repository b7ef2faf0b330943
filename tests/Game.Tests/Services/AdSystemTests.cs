/*
 * Tests rewarded videos from the request to the payment: daily limits, cool-downs, membership,
 * loading, revenue and levels. The constructor loads four offers and restarts the ad system on a
 * fake network that serves as both mediation and bidder. A test plays an offer, then ends the
 * video through the network; the callback records the answer in _answers, while AdProxy counts the
 * paid plays. The clock is moved with Skip or Play on the game.
 */
namespace Game.Tests;

public sealed class AdSystemTests : IDisposable
{
    /// <summary>
    /// These ids match the rows loaded in the constructor, except Unknown, which has no row.
    /// </summary>
    private const int Unlimited = 1;
    private const int Twice = 2;
    private const int SwitchedOff = 3;
    private const int OtherType = 4;
    private const int Unknown = 99;

    private readonly TestGame _game = TestGame.Light();
    private readonly FakeNetwork _network = new() { IsReady = true };
    private readonly List<(int Ad, bool Rewarded, object? Data)> _answers = [];

    public AdSystemTests()
    {
        // A MaxTime of -1 sets no limit. CD is an offer's own rest in seconds, and PublicCD the
        // rest shared by offers of the same PlayType, so offer 4 is not held up by the first two.
        TableDatas.LoadCsv("advertisement", """
            ID,MaxTime,EffectNum1,CD,PublicCD,PlayType,Switch
            1,-1,0,30,10.5,1,1
            2,2,0,0,10.5,1,1
            3,-1,0,0,0,1,0
            4,-1,0,0,0,2,1
            """);
        // The system is taken down before the services are swapped and started after, so that it
        // registers with the fake network.
        AdSystem.GetInstance().Destroy();
        (AdServices.Instance.Mediation, AdServices.Instance.Bidder) = (_network, _network);
        Ads.Init();
    }

    private static AdSystem Ads => AdSystem.GetInstance();

    private static AdProxy Store => AdProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnOfferPaysForAWatchedVideoOnlyAndUpToItsLimit()
    {
        // A video closed early is answered with false and uses up none of the two plays.
        Watch(Twice, toItsEnd: false);
        Assert.Equal((0, 2), Store.GetTodayPlayTimes(Twice));
        Watch(Twice);
        // Eleven seconds outlast the shared rest of 10.5, which would otherwise block the next
        // play.
        _game.Skip(TimeSpan.FromSeconds(11));
        Watch(Twice);
        _game.Skip(TimeSpan.FromSeconds(11));
        // At the limit the request gets no answer at all, hence three answers for four plays.
        Play(Twice);
        Assert.Equal([(Twice, false, "data"), (Twice, true, "data"), (Twice, true, "data")], _answers);
        Assert.Equal((true, "0/2", 2), (Store.ReachUpperLimit_TodayPlayTimes(Twice, out var left), left, Store.AllPlayTimes));

        _game.Skip(TimeSpan.FromDays(7));
        Assert.Equal((0, 2), Store.GetTodayPlayTimes(Twice));
    }

    [Fact]
    public void AnUnknownOfferNeverPaysNotEvenAMember()
    {
        // An offer without a row is turned down as if its day's limit were reached, and the
        // membership does not get round that.
        Play(Unknown);
        Store.SetAdVipStatus(activate: true, 0);
        Play(Unknown);
        Assert.Equal((0, 0, "DayLimit"), (_answers.Count, Store.AllPlayTimes, LastType()));
    }

    [Fact]
    public void NothingPlaysWhileSwitchedOffUnloadedOrPlaying()
    {
        Play(SwitchedOff);
        Assert.Equal("NoLoaded", LastType());
        _network.IsReady = false;
        Play(Unlimited);
        Assert.Equal("NoLoaded", LastType());
        _network.IsReady = true;
        // This video stays on screen, as nothing closes it, and so has given no answer yet. The
        // answer recorded for this offer comes from the attempt while nothing was loaded.
        Play(Unlimited);
        Play(OtherType);
        Assert.Equal("Playing", LastType());
        Assert.Equal([(SwitchedOff, false, "data"), (Unlimited, false, "data"), (OtherType, false, "data")], _answers);
    }

    [Fact]
    public void BothCoolDownsRunFromTheRewardAndAnnounceTheirEnd()
    {
        var seconds = new List<int>();
        var ready = new List<int>();
        MSG_AD_COUNTDOWN.Listen(SingletonManager.GameScope, (_, left) => seconds.Add(left));
        MSG_AD_READY.Listen(SingletonManager.GameScope, ready.Add);
        // One reward makes offer 1 rest, and offer 2 with it, since both have play type 1.
        Watch(Unlimited);
        Assert.Equal((false, false, true), (Ads.AdIsReady(Unlimited), Ads.AdIsReady(Twice), Ads.AdIsReady(OtherType)));

        _game.Play(10.3);
        Assert.Empty(ready);
        _game.Play(0.4);
        Assert.Equal([Twice], ready);
        _game.Play(30);
        Assert.Equal([Twice, Unlimited], ready);
        // The countdown is heard once for each whole second from 40 to 0, which fits the 30
        // seconds of offer 1 on top of the shared 10.5.
        Assert.Equal(Enumerable.Range(0, 41).Reverse(), seconds);
    }

    [Fact]
    public void AMemberIsPaidAtOnceWhateverRests()
    {
        Watch(Unlimited);
        // The member is paid although offer 1 is resting and no video is loaded, so the request
        // must not get as far as either check.
        _network.IsReady = false;
        Store.SetAdVipStatus(activate: true, 90);
        var heard = new List<string>();
        MSG_AD_NOT_READY.Listen(SingletonManager.GameScope, () => heard.Add("not ready"));
        MSG_AD_READY.Listen(SingletonManager.GameScope, _ => heard.Add("ready"));
        Play(Unlimited);
        Assert.Equal((2, true, "VIP"), (Store.AllPlayTimes, _answers[^1].Rewarded, LastType()));
        Assert.Equal(["not ready", "ready"], heard);

        // The membership was given for 90 seconds, so one second more ends it.
        _game.Skip(TimeSpan.FromSeconds(91));
        Assert.False(Store.IsAdVip);
    }

    [Fact]
    public void MembershipEndsWithTheLogin()
    {
        Store.SetAdVipStatus(activate: true, 0);
        SingletonManager.ChangeUser();
        Assert.False(Store.IsAdVip);
    }

    /// <summary>
    /// The reward has been earned, but the network has not reported the close. Coming back after 20
    /// seconds pays nothing yet, coming back after 40 does.
    /// </summary>
    [Theory]
    [InlineData(20, 0)]
    [InlineData(40, 1)]
    public void AnEarnedRewardIsPaidOnReturnWhenTheNetworkForgetsToClose(int secondsAway, int paid)
    {
        Play(Unlimited);
        _network.Listener.OnRewardedAdReceivedReward("unit", FakeNetwork.Video);
        _game.Skip(TimeSpan.FromSeconds(secondsAway));
        MSG_SYSTEM_LEAVE.Post(false);
        Assert.Equal(paid, _answers.Count);

        // The late close pays in the first case and must not pay again in the second, so both end
        // with one answer.
        _network.Listener.OnRewardedAdHidden("unit", FakeNetwork.Video);
        Assert.Equal((1, true, 1), (_answers.Count, _answers[0].Rewarded, Store.AllPlayTimes));
    }

    [Fact]
    public void FailedLoadsAreTriedAgainEverMoreRarelyAndOnlyTheFirstIsBidFor()
    {
        var before = _network.Loads;
        // The wait doubles from 2 to 64 seconds and then stays there. Each round looks 0.2 seconds
        // before the retry is due and 0.2 seconds after it.
        foreach (var seconds in new[] { 2, 4, 8, 16, 32, 64, 64 })
        {
            _network.Listener.OnRewardedAdLoadFailed("unit", new AdError(204, "no fill"));
            _game.Play(seconds - 0.2);
            Assert.Equal(before, _network.Loads);
            _game.Play(0.4);
            Assert.Equal(++before, _network.Loads);
        }

        Assert.Single(_network.Bids);
    }

    [Fact]
    public void RevenueAddsUpOnlyWhereANetworkPaysIt()
    {
        // Watching a video adds no value by itself; only the network's revenue message does.
        Watch(Unlimited);
        Assert.Equal(0, Player.GetInstance().PlayerData.AdValue);
        _network.Listener.OnRewardedAdRevenuePaid("unit", FakeNetwork.Video);
        Assert.Equal(0.02, Player.GetInstance().PlayerData.AdValue);
    }

    /// <summary>
    /// Exp is what it takes to leave a level. With 14 videos, 5 lead out of level 1 and 9 are
    /// gathered in level 2; with 100, 5 and 10 are used up and 85 remain in level 3, where -1 marks
    /// the end.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(5, 2, 0)]
    [InlineData(14, 2, 9)]
    [InlineData(100, 3, 85)]
    public void VideosLeadThroughTheLevelsToTheLast(int videos, int level, int gathered)
    {
        TableDatas.LoadCsv("advertisement_vip", """
            ID,Exp,AttributeParameters1,Value1,AttributeParameters2,Value2,HideParameters,HideValue
            1,5,,0,,0,,0
            2,10,,0,,0,,0
            3,-1,,0,,0,,0
            """);
        Assert.Equal((level, gathered), (AdvertisementVipTableDatas.GetLevelByExp(videos, out var remainder), remainder));
    }

    [Fact]
    public void AFeatureCanStartTheNextVideoFromItsAnswerAndASwitchOfPlayersDropsIt()
    {
        var second = 0;
        // The second video is requested inside the answer to the first, so the first must no
        // longer count as playing when its callback runs.
        Ads.PlayAd(Twice, (_, _, _) => Ads.PlayAd(OtherType, (_, _, _) => second++, null), null);
        _network.Close(isWatched: true);
        // The switch forgets the waiting callback, so closing the second video pays nobody, yet
        // the system must be able to play again afterwards.
        Ads.ChangeUser();
        _network.Close(isWatched: true);
        Assert.Equal(0, second);

        Play(OtherType);
        _network.Close(isWatched: true);
        Assert.Equal((OtherType, true, "data"), Assert.Single(_answers));
    }

    private void Watch(int adID, bool toItsEnd = true)
    {
        Play(adID);
        _network.Close(toItsEnd);
    }

    private void Play(int adID) => Ads.PlayAd(adID, (ad, isRewarded, data) => _answers.Add((ad, isRewarded, data)), "data");

    private object? LastType() => _game.Events.Last(it => it.Name == "PlayAd").Parameters["Type"];
}
