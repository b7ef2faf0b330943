/*
 * Follows news from the event that causes it to the band on the screen. Tests report events to
 * BroadcastNewsProxy, look at Pending or wait for NewsBand, and count the requests that pass the
 * news on to the server. WorldNews has to be unlocked first, since news from before that is
 * dropped.
 */
using Game.Debug;

namespace Game.Tests;

public sealed class NewsTests : HomeTest
{
    private static BroadcastNewsProxy News => BroadcastNewsProxy.GetInstance();

    private int Reports => Game.Network.Requests.Count(request => request.Contains("addbroadcastmessage"));

    [Fact]
    public void OwnNewsShowsAtOnceByPriority_AndOnlyTheFirstOfAMinuteIsReported()
    {
        News.GotRole(102);
        Assert.Null(News.Pending);

        Unlock(SystemIds.WorldNews);
        // Three events in a row: the second one is shown first, so priority decides and not order,
        // and a single report goes out for all three.
        News.RoleUpStar(100, 5);
        News.GotRole(102);
        News.RoleUpStar(100, 8);
        Game.Until(() => Game.IsShown("NewsBand"));

        Assert.StartsWith("has made friends with", Game.TextOf("NewsBand/Words"));
        Assert.Equal(1, Reports);
        Game.Until(() => !Game.IsShown("NewsBand"));
    }

    [Fact]
    public void NewsCoversNeitherTheTaskNorTheCallToTheNextLand()
    {
        FastForward.PastLevel(39);
        Unlock(SystemIds.WorldNews);
        var landEnd = LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;
        LevelReminder.GetInstance().AddExperience(landEnd);
        LevelData.GetInstance().CurrentEpisodeMode = GameConstants.LEVEL_MODEL_LOOP;
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(landEnd);
        Game.Until(() => Game.IsShown("UILevelMsgView/Hint"));
        News.GotRole(102);
        Game.Until(() => Game.IsShown("NewsBand"));
        Game.Play(1);

        // Compared in world coordinates, because the three widgets belong to different parents.
        var news = Game.Host.Require<Widget>("NewsBand").WorldRect;
        Assert.All(
            ["UITaskView/Panel", "UILevelMsgView/Hint"],
            name => Assert.False(news.Overlaps(Game.Host.Require<Widget>(name).WorldRect)));
    }

    [Fact]
    public void OfSeveralPropsOnlyTheOneThatMattersIsTold()
    {
        Unlock(SystemIds.WorldNews);
        // The first item of each quality, so props[0] has 1, props[1] has 6 and props[2] has 7.
        var props = Array.ConvertAll(
            [1, 6, 7], static quality => TableDatas.GetRows("item").First(row => row.Int("Quality") == quality).IntID);

        News.AddEquips(props[..1]);
        Assert.Null(News.Pending);
        // The item of quality 6 is told, though one of quality 7 is among them.
        News.AddEquips(props);

        Assert.Equal((NewsType.Prop, $"{props[1]}"), (News.Pending!.Row.Type, News.Pending.param));
        Assert.Equal(1, Reports);
    }

    [Fact]
    public void AQuietPollIsFollowedByAnother_AndATapShowsWhoseNewsItIs()
    {
        Game.Network.Overrides["getbroadcastmessage"] = TestNetwork.Reply("""{ "Result": 10000, "MaxMessageId": 0 }""");
        Unlock(SystemIds.WorldNews);
        // The limit is raised above the usual 60 seconds to leave room for a poll.
        Game.Until(() => Game.Network.Requests.Exists(request => request.Contains("getbroadcastmessage")), limitSeconds: 70);
        // From here the real backend answers, so the band can appear only if a second poll follows
        // the quiet one.
        Game.Network.Overrides.Clear();
        Game.Until(() => Game.IsShown("NewsBand"), limitSeconds: 70);
        // Read before the tap, while the band is still up.
        var name = Game.TextOf("NewsBand/PlayerName");

        Game.Play(0.5);
        Tap("NewsBand");

        Assert.Equal(name, Game.TextOf("UIPlayerInfoView/PlayerName"));
    }
}
