/*
 * Tests what is drawn over a fight: health bars, skill badges, damage texts and the banner before
 * a boss. The constructor waits for the hero and pauses the fight, so that only the test changes
 * health or causes hits. Tests then change a unit or post a message and look up the result through
 * HUDManager, by unit with BarOf or among the texts now showing. The banner test resumes the
 * fight, because it has to play as far as the boss.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class HudTests : LevelTest
{
    private const int Soldier = 50001;
    private const int Landlord = 51001;

    public HudTests()
    {
        Game.Until(() => Battlefield.Role != null, "the hero");
        TestGame.PauseFight();
    }

    private static IReadOnlyList<HUDIconText> Texts => HUDManager.GetInstance().Texts.Showing;

    [Fact]
    public void TheHerosBarJumpsWithATrailBehindItAndFillsUpAgain()
    {
        var bar = BarOf(Hero)!.Slider;
        Hero.Hp = Hero.HpMax * (OperationData)0.4f;
        // The value drops at once while the trail has barely moved. It catches up within
        // TrailSeconds, and when health rises the bar follows without any time passing.
        Game.Play(0.1);
        Assert.Equal(0.4f, bar.Value, 0.001f);
        Assert.InRange(bar.Trail, 0.9f, 1);

        Game.Play(HUDSlider.TrailSeconds);
        Assert.Equal(bar.Value, bar.Trail);

        Hero.Hp = Hero.HpMax;
        Assert.Equal(1, bar.Value, 0.001f);
    }

    /// <summary>
    /// Without a total the text is a percentage, cut off and not rounded: 0.3336 is 33.36 percent
    /// and reads 33.3%.
    /// </summary>
    [Theory]
    [InlineData(200, 0.5f, "100/200")]
    [InlineData(0, 0.5f, "50%")]
    [InlineData(0, 0.3336f, "33.3%")]
    public void ABarWithATextCountsTowardsItsTotalOrInPercent(int total, float progress, string expected)
    {
        var bar = new HUDSlider(new Vector2(100, 20), "ui-fill-hp") { Text = new TextBlock(), TotleNum = total, Value = progress };
        Assert.Equal(expected, bar.Text.Text);
    }

    [Fact]
    public void AnElementHidesAfterItsCountdownAndStaysOutOfSightWhileItIsDragged()
    {
        var element = new Node("Badge").Add(new HUDSkill());
        element.StartHideCountdown(0.2f);
        // A new countdown replaces the old one, so the element is still there at 0.4 seconds,
        // after the first would have ended.
        element.StartHideCountdown(0.6f);
        Game.Play(0.4);
        Assert.True(element.IsShowing);

        element.OnDrag();
        // Show does not bring the node back during a drag. It appears when the drag ends, and the
        // countdown still runs out.
        element.Show();
        Assert.False(element.Node.Active);
        element.OnEndDrag();
        Assert.True(element.Node.Active);

        Game.Play(0.4);
        Assert.Equal((false, false), (element.IsShowing, element.Node.Active));
    }

    [Fact]
    public void AButtonOfAnElementGivesWayWhilePressedAndComesBackIfThePressIsCutShort()
    {
        var element = new Node("Badge").Add(new HUDSkill());
        // A scale other than 1 shows that the press works on the button's own size: 2 * 0.92 =
        // 1.84 when held, and back to 2 afterwards.
        var button = new Node("Button", element.Node) { LocalScale = new Vector2(2) }.Add(new HUDButton(element));
        button.OnArticleGestureDown();
        Game.Play(0.3);
        Assert.Equal(1.84f, button.Node.LocalScale.X, 0.001f);

        button.OnArticleGestureUp();
        Game.Play(0.3);
        button.OnClick();
        Assert.Equal((2, true), (button.Node.LocalScale.X, element.HadClicked));

        button.OnArticleGestureDown();
        Game.Play(0.1);
        // Hidden in the middle of a press, without a release. The button must not stay small for
        // the next time.
        element.Hide();
        Assert.Equal(2, button.Node.LocalScale.X);
    }

    [Theory]
    [InlineData(false, "stomp")]
    [InlineData(false, "roar")]
    [InlineData(true, "stomp")]
    public void ABarStaysAboveTheHeadOfAGiantWhoJumps(bool isBoss, string clip)
    {
        var giant = isBoss ? Units.GenerateSprite(Landlord)! : Hero;
        var figure = giant.graphic.Figure!;
        figure.Speed = 1;
        figure.Play(clip, loop: false);
        List<float> heights = [];
        for (var frame = 0; frame < 20; frame++)
        {
            Game.Host.Step();
            heights.Add(BarOf(giant)!.Node.Position.Y);
            // Compared with the crown in every frame, as a bar that lags behind the jump would
            // cover the face for a moment only.
            Assert.True(heights[^1] >= figure.MountPosition("crown").Y - 0.01f, $"The bar is in the face in frame {frame}.");
        }

        // A bar fixed high above would pass the check in the loop, so it must also have moved.
        Assert.True(heights.Max() - heights.Min() > 0.3f);
    }

    [Fact]
    public void ADefenderGetsABarOnceHurtAndABossHasOneWithANumberUntilItIsEmpty()
    {
        var soldier = Units.GenerateSprite(Soldier)!;
        var boss = Units.GenerateSprite(Landlord)!;
        Assert.Null(BarOf(soldier));
        Assert.Equal(boss.Hp.ToString(0), BarOf(boss)!.Text);

        soldier.Hp -= OperationData.One;
        // Health below zero is written as 0. The empty bar stays for a moment so that it can be
        // seen, and is gone half a second later.
        boss.Hp = -5f;
        Assert.Equal(("", "0"), (BarOf(soldier)!.Text, BarOf(boss)!.Text));
        Assert.True(BarOf(boss)!.IsShowing);

        Game.Play(0.5);
        Assert.Equal((true, false), (BarOf(soldier)!.IsShowing, BarOf(boss)!.IsShowing));
    }

    /// <summary>
    /// Hundreds are written whole and thousands with an A, so 1500 is 1.5A. No damage gives no
    /// text, and neither does a hit on a civilian.
    /// </summary>
    [Theory]
    [InlineData(SPRITE_TYPE_BIOLOGY_ROLE, 12.4f, false, "12")]
    [InlineData(SPRITE_TYPE_BIOLOGY_ROLE, 1500f, true, "Block 1.5A")]
    [InlineData(SPRITE_TYPE_BIOLOGY_ROLE, 0f, false, null)]
    [InlineData(SPRITE_TYPE_BIOLOGY_CIVILIAN, 5f, false, null)]
    public void AHitSaysItsDamage(int spriteType, float damage, bool blocked, string? text)
    {
        MSG_HUD_ON_CAUSING_DAMAGE.Post(Hero.SpriteID, spriteType, damage, true, blocked);
        Assert.Equal(text, Texts.SingleOrDefault()?.Label.Text);
    }

    [Fact]
    public void AHailOfHitsStaysLegibleAndItsTextsAreUsedAgain()
    {
        // One heavy hit, then forty light ones without a frame between them. The heavy one must
        // keep its place among the lasting texts, and the newest must be there too.
        MSG_HUD_ON_CAUSING_DAMAGE.Post(Hero.SpriteID, Hero.SpriteType, 4321f, true, false);
        for (var hit = 1; hit <= 40; hit++)
        {
            MSG_HUD_ON_CAUSING_DAMAGE.Post(Hero.SpriteID, Hero.SpriteType, (float)hit, false, false);
        }

        HUDIconText[] lasting = [.. Texts.Where(text => !text.IsFading)];
        Assert.InRange(lasting.Length, 4, FloatingTexts.MostAtOnce);
        Assert.Equal(("4.32A", "40"), (lasting[0].Label.Text, lasting[^1].Label.Text));
        // Checked for both the place a text is heading for and the box it fills now, so texts do
        // not cross on the way either.
        Assert.DoesNotContain(lasting, text => lasting.Any(other =>
            other != text && (other.Place.Overlaps(text.Place) || other.Box.Overlaps(text.Box))));

        HUDIconText[] used = [.. Texts];
        Game.Play(0.9);
        // By now each text has arrived at the place set aside for it.
        Assert.All(lasting, text => Assert.Equal(0, Vector2.Distance(text.Place.Center, text.Node.Position), 0.01f));
        Game.Play(1.9);
        Assert.Empty(Texts);
        MSG_HUD_MISS_POSITION.Post(Vector2.Zero);
        // The new text must be one of the objects used before, not a fresh one.
        Assert.Contains(Texts.Single(), used);
        Assert.Equal(("Miss!", 5.5f), (Texts[0].Label.Text, Texts[0].Node.Position.Y));
    }

    [Fact]
    public void ABossesBarStaysClearOfTheButtonsAtTheEdgeAndOfHits()
    {
        var boss = Units.GenerateSprite(Landlord)!;
        // At the right edge a bar centred on the boss would reach beyond the open part of the
        // picture, so it has to be moved inwards.
        boss.go.Position = new Vector2(HUDManager.OpenStreet.MaxX, Hero.go.Position.Y);
        Game.Host.Step(2);
        var bar = BarOf(boss)!.Box;
        Assert.True(bar.MaxX <= HUDManager.OpenStreet.MaxX);

        for (var hit = 1; hit <= 20; hit++)
        {
            MSG_HUD_ON_CAUSING_DAMAGE.Post(boss.SpriteID, boss.SpriteType, (float)hit, hit % 3 == 0, false);
            Game.Play(0.1);
            Assert.DoesNotContain(Texts, text => !text.IsFading && (text.Place.Overlaps(bar) || text.Box.Overlaps(bar)));
        }
    }

    [Fact]
    public void FarewellSkillsShowOnceEachAndThreeAtMost()
    {
        int IconsAfter(int role)
        {
            // Returns the number of icons after one more skill. A role named twice adds nothing,
            // so 101, 101, 102, 103 and 104 give 1, 1, 2, 3 and 3.
            MSG_HUD_ASSEMBLE_DEATH_SKILL.Post(Hero.SpriteID, role, RoleTableDatas.GetInstance().GetRoleTableData(role)!.deathSkillID);
            return HUDManager.Find<HUDSkill>(Hero)!.IconCount;
        }

        Assert.Equal([1, 1, 2, 3, 3], new[] { 101, 101, 102, 103, 104 }.Select(IconsAfter));
    }

    [Fact]
    public void TheVersusBannerComesOnlyBeforeTheBossAndLeavesByItself()
    {
        TestGame.ResumeFight();
        WinUntil(() => UIManager.GetInstance().PanelIsOpen(nameof(UIVSView)), "the banner");
        var banner = UIManager.GetInstance().GetPanelView<UIVSView>();
        Assert.Equal(AreaTypeEnum.Boss, Helper.AreaData!.type);
        Assert.Equal(("hero-rumbo", Helper.AreaData.boosName), (banner.Ui.Role.Figure, banner.Ui.Boss.Figure));

        Game.Play(1.4);
        Assert.False(banner.IsOpen);

        // The first area goes through the same stages again, but it has no boss, so the banner
        // must stay closed.
        MSG_LEVEL_STAGE_UPDATE.Post(First, LEVEL_ARE_STAGE_PREPARE);
        MSG_LEVEL_STAGE_UPDATE.Post(First, LEVEL_ARE_STAGE_COMMENCES);
        Game.Host.Step(2);
        Assert.False(banner.IsOpen);
    }

    /// <summary>
    /// Null as long as the unit has no bar, which is how an unhurt soldier is told from a hurt one.
    /// </summary>
    private static HUDHealthPoint? BarOf(BaseSprite unit) => HUDManager.Find<HUDHealthPoint>(unit);
}
