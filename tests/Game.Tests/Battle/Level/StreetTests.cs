/*
 * Follows the street as levels run: guards at their posts, the hero within the camera's view,
 * wounds between laps, setbacks after defeats, the fall of a boss and the banners. The tests go to
 * a level or an area with StandOn or FightIn, then play seconds or win until a condition holds,
 * and compare units, views and times. Listeners are attached before the stretch they observe,
 * because a message sent earlier would be missed.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>What the player sees on the street.</summary>
public sealed class StreetTests : LevelTest
{
    private static Rect View => CameraControl.GetInstance().StreetView;

    [Fact]
    public void TheFirstStreetIsFullAndItsGuardsWaitForTheFight()
    {
        StandOn(First);
        var posts = Defenders().ToDictionary(unit => unit, unit => unit.go.Position);

        // The fight must begin between 1.3 s and 1.9 s: no guard has moved at the first check, and
        // at least one has at the second.
        Game.Play(1.3);
        Assert.All(posts, post => Assert.Equal(post.Value, post.Key.go.Position));
        // Counts kinds of guards in view, not guards, so ten of one kind count as one.
        Assert.InRange(posts.Keys.Where(unit => View.Contains(unit.go.Position)).DistinctBy(unit => unit.TableId).Count(), 3, 9);

        Game.Play(0.6);
        Assert.Contains(posts, post => post.Value != post.Key.go.Position);
    }

    [Fact]
    public void TheHeroIsInViewThroughLevelsLapsAndTheCallOfABoss()
    {
        var frames = 0;
        Watch(() => Helper.CurrentEpisodeID == First + 2);
        StandOn(First + 1, LEVEL_MODEL_LOOP);
        var laps = 0;
        MSG_LEVEL_WILL_LOOP.Listen(SingletonManager.GameScope, () => laps++);
        // Waits for the second area of the second lap, so that the boss is called in the middle of
        // a lap and not at its start.
        Watch(() => laps == 1 && Helper.AreaData!.index == 1);
        MSG_LEVEL_LAUNCH_CHALLENGE.Post();
        Watch(() => Helper.CurrentEpisodeID == First + 2);

        void Watch(Func<bool> until) => WinUntil(
            () =>
            {
                // A new level has no hero in its very first frame, which the veil covers.
                var isSeen = Battlefield.Role is not { } hero || View.Contains(hero.go.Position);
                // The message is built on each call, even when the check passes, so the counter in
                // it really counts the calls.
                Assert.True(isSeen, $"frame {++frames}, level {Helper.CurrentEpisodeID}, area {Helper.AreaData?.index}");
                return until();
            },
            "the end of the stretch");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WoundsAndLossesLastFromLapToLap(bool leaderFalls)
    {
        RoleProxy.GetInstance().AddOneRole(107, notify: false);
        LevelData.GetInstance().CurrentEpisodeMode = LEVEL_MODEL_LOOP;
        MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(First, [100, 107]);
        FightIn(2);
        // With -1 the leader falls and 107 must lead the next lap; with half health 100 must still
        // lead it.
        Hero.Hp = leaderFalls ? -1f : Hero.HpMax * (OperationData)0.5f;
        Game.Host.Step(2);

        WinUntil(() => Helper.AreaData!.index == 0, "the next lap");
        Game.Host.Step(5);

        Assert.Equal((leaderFalls ? 107 : 100, true), (Hero.TableId, View.Contains(Hero.go.Position)));
        // The wounded leader must still be below 90 percent, which leaves room for some healing
        // above the half he was left with; a replacement must have at least that much.
        Assert.Equal(!leaderFalls, Hero.Hp < Hero.HpMax * (OperationData)0.9f);
    }

    [Fact]
    public void APlayerWhoNeverGrowsIsThrownBackTwoLevelsAtMost()
    {
        var furthestBehind = 0;
        // Keeps the worst distance seen rather than the last one, so a short fall of three levels
        // fails the test even if the player climbs back.
        MSG_EPISODE_UPDATE.Listen(SingletonManager.GameScope, (level, _) =>
            furthestBehind = Math.Max(furthestBehind, Helper.MaxEpisodeIDOfMainType - level));

        Game.Until(() => Helper.FailedIndex >= 0, "a defeat", limitSeconds: 600);
        Game.Play(600);

        Assert.InRange(furthestBehind, 0, 2);
    }

    [Fact]
    public void ABossFallsInSlowMotionAndTheNextLevelWaitsForTheWholeSecondsOfIt()
    {
        var shows = Record<float>((scope, add) => MSG_SPRITE_ENTER_DYING_1.Listen(scope, seconds => add(seconds)));
        FightIn(Helper.CurrentRealAreaCount);
        var boss = Defenders().Single(unit => unit.IsBoss);
        Game.Play(2);
        // Only the boss is left to beat, so the win comes with his fall.
        Defenders().Where(unit => unit != boss).ToList().ForEach(unit => unit.Dying());
        Game.Host.Step(2);

        WinUntil(() => Helper.LevelReminder.PassCount(First) > 0, "the win");
        var wonAt = Time.RealTime;
        Game.Play(0.4);
        // Shortly after the win the figure must be slowed but not frozen.
        Assert.InRange(boss.graphic.Figure!.Speed, 0.1, 0.9);

        UntilNextLevel();
        // The cast drops the fraction: a show of 2.8 s counts as 2, so the next level is due 3.5 s
        // after the win, give or take 0.2 s. Single also demands that the message came just once.
        Assert.Equal((int)shows.Single() + 1.5, Time.RealTime - wonAt, tolerance: 0.2);
    }

    [Fact]
    public void NewsWaitsUntilTheCheerForTheLastLevelHasGone()
    {
        var banner = UIManager.GetInstance().GetPanelView<UILevelMsgView>().Ui.Banner;
        banner.Cheer();

        banner.Announce(LevelCatalogue.Find(First + 5)!);

        Assert.False(Game.IsShown("UILevelMsgView/News"));
        Game.Until(() => Game.IsShown("UILevelMsgView/News"), "the news", limitSeconds: 4);
        // Checked at the moment the news appears, so the two banners may not overlap.
        Assert.False(Game.IsShown("UILevelMsgView/Cleared"));
    }

    [Fact]
    public void BuyingQuicklyReplaysOneGlowAndTheNextHeroGetsItsOwn()
    {
        FightIn(0);
        Assert.Equal(1, GlowsAfterBuying());

        FightIn(Helper.CurrentRealAreaCount);
        Assert.Equal(1, GlowsAfterBuying());

        // Posts two purchases in a row and counts the glows on the current hero; a second effect
        // stacked on the first would give 2.
        static int GlowsAfterBuying()
        {
            MSG_ATTRIBUTE_GROWTH_LV_MODIFY.Post();
            MSG_ATTRIBUTE_GROWTH_LV_MODIFY.Post();
            return Hero.go.Children.Count(child => child.Name == "ef_colossus_buff01");
        }
    }

    private static IEnumerable<MonsterSprite> Defenders() =>
        Units.GetMonsters().Where(unit => unit.SpriteType != SPRITE_TYPE_BIOLOGY_CIVILIAN);
}
