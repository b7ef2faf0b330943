/*
 * Fights through a street with two heroes and checks which skills and bonuses are in force as the
 * lead changes hands. LetLumiTakeOver prepares the team, starts a fight and fells Rumbo, so that
 * Lumi is on the street when it returns. Standing on the first stage again brings Rumbo back.
 * Works reads the bonus an aura gives on the battlefield, while Has reads the equipped skills of
 * the current hero.
 */
namespace Game.Tests;

/// <summary>A hero's skills come and go with the hero's unit.</summary>
public sealed class HeroSkillsInTheStreetTests : LevelTest
{
    private const int Rumbo = 100;
    private const int Lumi = 101;
    private const int ConeQuake = 10011;
    private const int LightsOut = 10111;
    private const int PepTalk = 10041;
    private const int BrightIdea = 10121;

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    [Theory]
    [InlineData(17, false)]
    [InlineData(18, true)]
    public void AFarewellWorksOnceUnlocked_AndEndsWithItsHeir(int level, bool works)
    {
        LetLumiTakeOver(rumboLevel: level);
        Assert.Equal(works, Works(PepTalk));

        StandOn(First);
        Game.Play(3);
        Assert.Equal((Rumbo, false), (Hero.TableId, Works(PepTalk)));
    }

    [Fact]
    public void NoHeroGetsTheSkillsOfAnother_ByALevelUpOrByARestart()
    {
        LetLumiTakeOver(rumboLevel: 1);
        // Rumbo has no experience yet, so the full total of level 2 lifts that hero to level 3
        // while Lumi is the one fighting.
        Roles.ProxyLogic.AddRoleExp(Rumbo, Roles.LadderOf(Rumbo).Level(2)!.maxExpOfThisLevel);
        Assert.Equal((false, true), (Has(ConeQuake), Has(LightsOut)));

        var skills = SystemsManager.GetInstance().skillmentSystem;
        skills.PassInStorageData(new RTSSkillSlotData { SystemSkillIds = [LightsOut, 2001] });
        Assert.Equal([2001], skills.ProxyLogic.SystemSkillIds);
    }

    [Fact]
    public void APassiveSkillHelpsNoTeamWithoutItsHero()
    {
        Roles.ProxyLogic.AddOneRole(Lumi, notify: false);
        Roles.ProxyLogic.AddRoleExp(Lumi, int.MaxValue);
        // Lumi leads first, so the second pass also proves that a bonus already given is taken
        // back.
        foreach (var hero in new[] { Lumi, Rumbo })
        {
            Roles.ProxyLogic.CurrentRoleID = hero;
            Game.Play(1);
            Assert.Equal(hero == Lumi, Works(BrightIdea));
        }
    }

    [Fact]
    public void ANewStreetBeginsAsStrongAsAfterARestart_WhoeverFellBefore()
    {
        LetLumiTakeOver(rumboLevel: 1);
        Roles.ProxyLogic.AddRoleExp(Lumi, int.MaxValue);
        Game.Play(1);
        Assert.True(Works(BrightIdea));

        StandOn(First);
        Game.Play(3);
        Assert.Equal((Rumbo, false), (Hero.TableId, Works(BrightIdea)));
    }

    /// <summary>
    /// Judges an aura by its first mark only: the attribute named there must have a bonus above
    /// zero. No bonuses at all (null) counts as not working.
    /// </summary>
    private static bool Works(int aura)
    {
        var mark = ((AuraData)SkillConfig.GetSkillData(aura)!.subData).array[0];
        var bonuses = Battlefield.Systems.skillBuffSystem.GetAttributeFormulaParameters(mark.Key.RoleType, mark.Key.AttributeID, null);
        return bonuses?[mark.parameterType].GreaterThanZero == true;
    }

    private static bool Has(int skillId) => Hero.skillManager!.GetSkill(skillId) is { IsEquiped: true };

    private void LetLumiTakeOver(int rumboLevel)
    {
        Roles.ProxyLogic.AddOneRole(Lumi, notify: false);
        // The total that completes the level before puts Rumbo exactly at the start of rumboLevel;
        // level 1 has none before it and falls back to 0.
        Roles.ProxyLogic.GetRoleItemData(Rumbo)!.RoleExp = Roles.LadderOf(Rumbo).Level(rumboLevel - 1)?.maxExpOfThisLevel ?? 0;
        Roles.OnRoleChanged();
        ChooseRoleProxy.GetInstance().UIRoleIDs.AddRange([Rumbo, Lumi]);
        ChooseRoleProxy.GetInstance().SaveToRts();
        StandOn(First);
        FightIn(0);
        FellHero();
        Game.Until(() => Hero.TableId == Lumi, "the second hero");
        Game.Play(1.5);
    }
}
