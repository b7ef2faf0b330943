/*
 * Builds a throwaway level of a chosen type on an existing field and fights in it, to check what
 * that type changes: who stands where, how the camera moves, and what the display shows. Enter
 * writes the level's row and posts the request to go there, but does not wait for the fight, so
 * tests play on before they look. FellHero, WinUntil and the current hero come from the shared
 * level test base.
 */
using Game.Debug;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>What the modes' level types change in the fight itself, on a plain street.</summary>
public sealed class ModeFightTests : LevelTest
{
    private const int Level = 900001;

    [Fact]
    public void ALevelOfAnUnknownTypeIsLoggedAndLeadsBackToTheMainLine()
    {
        // The error is expected and must be announced before the level is entered; the fight then
        // falls back to the first main level.
        Game.Expect("策划配置出现严重问题");
        Enter(77, "farewell-1-1", seconds: 2);

        Game.Until(() => Helper.CurrentEpisodeID == First, "the main line");
    }

    [Fact]
    public void ATeamThatHoldsItsGroundFellsWhoeverComes()
    {
        Enter(LEVEL_TYPE_ANNIHILATION, "farewell-1-1", seconds: 60);
        // Lets the team take its place before the position is noted and the count begins, so the
        // walk in does not count as movement.
        Game.Play(4);
        var (place, felled) = (Hero.go.Position.X, 0);
        MSG_SPRITE_REMOVED.Listen(SingletonManager.GameScope, (_, _) => felled++);

        Game.Play(15);

        Assert.InRange(felled, 3, 100);
        Assert.Equal(place, Hero.go.Position.X, 1);
    }

    [Fact]
    public void TheStreetOnlyJumpsBehindAVeil()
    {
        Enter(LEVEL_TYPE_DIAMOND, "gate-vault-1", seconds: 90);
        var (camera, jumps) = (CameraControl.GetInstance(), 0);
        var place = camera.StreetView.X;
        WinUntil(
            () =>
            {
                // The condition is checked again and again during the fight, and each time
                // compares the view with the previous check. A shift of more than 5 counts as a
                // jump and must happen under the veil.
                if (Math.Abs(camera.StreetView.X - place) > 5)
                {
                    Assert.True(camera.IsVeiled);
                    jumps++;
                }

                place = camera.StreetView.X;
                return Helper.AreaData!.type == AreaTypeEnum.Boss && Units.GetMonsters().Any(unit => unit.IsBoss);
            },
            "the boss");
        // Without at least one jump the check for the veil would never have run.
        Assert.True(jumps > 0);
    }

    [Fact]
    public void TheSkillTestHasAHarmlessTargetAndMeasuresASkill()
    {
        DEBUG_MODEL = true;
        UIManager.GetInstance().Open<UIGMSkillView>();
        Game.Play(0.5);
        Game.Tap("UIGMSkillView/Enter");
        Game.Play(20);
        Assert.Equal(LEVEL_TYPE_GM_SKILL, LevelCatalogue.TypeOf(Helper.CurrentEpisodeID));

        var skill = UIManager.GetInstance().GetPanelView<UIGMSkillView>().Ui.Units[0].Skills[0].Root;
        // The skill may still be cooling down, and a click before it is usable could go
        // unanswered.
        Game.Until(() => Hero.skillManager!.GetSkills()[0].IsUsable, "the first skill");
        skill.Clicked.Raise();

        Game.Until(() => Game.TextOf("UIGMSkillView/Result").Contains("DPS["), "the measurement");
        // The result must show a measured value; a zero would mean that no damage reached the
        // target.
        Assert.DoesNotContain("DPS[0]", Game.TextOf("UIGMSkillView/Result"));
    }

    [Fact]
    public void TheWingsSkillIsOnEveryHeroWhoTakesTheStreet()
    {
        const int wingSkill = 1700001;
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Wings);
        WingProxy.GetInstance().Level = 5;

        UntilNextLevel(() => MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(First));

        Assert.Single(Hero.skillManager!.GetSkills(), skill => skill.skillData.id == wingSkill);
    }

    [Fact]
    public void OnlyTheRolesBehindTheFirstLivingOneGetACopyAndTheyTakeOverInTurn()
    {
        var team = new RelayTeam([100, 101, 102, 103]);
        team.RoleDead(1);
        // The team has to be fielded before the level is entered, because the fight sets up its
        // copies from it. With RoleDead(1) applied, 103 is the only role left behind the one who
        // leads.
        AssaultDungeonRenderSpriteLogicHelper.GetInstance().Field(SingletonManager.GameScope, team);

        Enter(LEVEL_TYPE_UnionBoss, "farewell-1-1", seconds: 30);
        Game.Play(1.4);

        var copy = Assert.Single(Units.GetAllSprites().OfType<CopyRoleSprite>());
        Assert.Equal((103 + CopyRoleSprite.IdOffset, false), (copy.TableId, copy.Border.IsRunning));
        // The copy waits at the start position that matches its place in the team, index 3.
        Assert.Equal(Helper.AreaData!.roleStartPositions![3].X, copy.go.Position.X, 2);

        FellHero();
        // The last role takes over and its copy vanishes, since it now fights as the hero. Once it
        // falls too, no living role is left and the index is -1.
        Assert.Equal((3, false), (team.GetFirstLivingRoleIndex(), Hero.IsDying));
        Assert.Same(Figures.Find("hero-tawa"), Hero.graphic.Figure!.Model);
        Assert.Empty(Units.GetAllSprites().OfType<CopyRoleSprite>());
        FellHero();
        Assert.Equal(-1, team.GetFirstLivingRoleIndex());
    }

    [Fact]
    public void TheEndlessDungeonNamesEachWaveWhileItIsPreparedAndNotAfterItIsLeft()
    {
        Enter(LEVEL_TYPE_ENDLESS_DUNGEON, "biplanes-1", seconds: 90);
        FightIn(1);
        Game.Play(0.5);
        Assert.False(Game.IsShown("UILevelPreviewView"));

        // Areas are counted from 0, so index 2 is the third wave and is announced as 3.
        WinUntil(() => Helper.AreaData!.index == 2, "the third wave");
        Game.Play(0.5);
        Assert.Equal("3", Game.TextOf("UILevelPreviewView/Wave"));

        MSG_LEVEL_TRY_EXIT.Post();
        Game.Play(0.5);
        Assert.False(Game.IsShown("UILevelPreviewView"));
    }

    /// <summary>
    /// The damage is set to exactly the hit points of the third row. The first type then shows 3
    /// and the second 2, and without damage the second shows 0 and not a negative number.
    /// </summary>
    [Theory]
    [InlineData(LEVEL_TYPE_ROKECT, 3, "3")]
    [InlineData(LEVEL_TYPE_BlocWar, 3, "2")]
    [InlineData(LEVEL_TYPE_BlocWar, 0, "0")]
    public void ADamageFightCountsItsBoxes(int levelType, int boxes, string shown)
    {
        var stages = RocketInstanceAwardCalculate.GetInstance();

        Enter(levelType, "farewell-1-1", seconds: 30);
        Game.Play(0.25);
        stages.ResetTable(LEVEL_TYPE_ROKECT);
        stages.UpdateTotleDamage(boxes == 0 ? OperationData.Zero : stages.tableDatas.GetDataByIndex(boxes - 1).hp);
        // The shown total catches up with the damage over many updates, so it is driven on by hand
        // before it is read.
        Enumerable.Range(0, 300).ToList().ForEach(_ => stages.Update());
        Game.Play(0.25);

        // Half a second of the 30 has been played, and the clock shows the whole seconds left.
        Assert.Equal((shown, "29S"), (Game.TextOf("UILevelMsgView/ScoreText"), Game.TextOf("UILevelMsgView/ClockText")));
    }

    /// <summary>
    /// Adds a table row under the test's own level number and asks the game to go there. It has no
    /// previous or next level and drops nothing, so a test sees the effect of the type and the
    /// field. It returns before the level has loaded.
    /// </summary>
    private static void Enter(int levelType, string field, int seconds)
    {
        TableRows.Add(
            LevelTableDataUtils._TableData_Name,
            Level,
            $"Type={levelType} LevelResName={field} TimeLimit={seconds} TimeLimitOutcome=0 level_difficulty=1 "
                + "PreviousLevelID=-1 NextLevelID=-1 ShowID=1 DropID=0");
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(Level);
    }
}
