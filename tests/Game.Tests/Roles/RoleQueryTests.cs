/*
 * Covers the questions that are put to the role system, its store and its tables: skill levels,
 * unlock times, the most experienced hero, copies, star bonuses and stage rewards. Two tests
 * replace a table with a few rows of their own, so their numbers can be followed by hand; the rest
 * read the game's tables. Most tests call Start first to get a new player who owns Rumbo, but the
 * skill test builds its hero straight from a table row and needs no player.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>What other features ask about the heroes.</summary>
public sealed class RoleQueryTests : ProgressTest
{
    private const int Day = TimeHelper.SecondsPerDay;

    private static RoleSystem Roles => Systems.roleSystem;

    private static RoleProxyLogic Store => Roles.ProxyLogic;

    /// <summary>
    /// The three conditions are level 10, 3 stars and level 30. With level 40 and 2 stars the
    /// passive skill stops at 1, because the stars are missing, while the farewell skill takes the
    /// third condition and gets level 3. With level 9 and 9 stars it is 0 against 2. The hidden
    /// skill looks at the stars alone. A farewell skill with no condition met has level -1, a
    /// hidden one is left out and reads 0.
    /// </summary>
    [Theory]
    [InlineData(9, 9, 0, 2, 2)]
    [InlineData(40, 2, 1, 3, 0)]
    [InlineData(20, 3, 2, 2, 2)]
    [InlineData(5, 0, 0, -1, 0)]
    public void ASkillStopsAtItsFirstUnmetCondition_ButAReplayTakesTheHighestThatIsMet(
        int level, int stars, int skillLevel, int farewellLevel, int hiddenLevel)
    {
        TableDatas.LoadCsv("hero", """
            ID,PassiveSkills1,PassiveSkills1hide,PassiveSkill1Unlock,PassiveSkill1UnlockValue,DeadSkill,DeadSkillUnlock,DeadSkillUnlockValue
            1,11,12,1&2&1,10&3&30,41,1&2&1,10&3&30
            """);
        var hero = new RoleTableData(TableDatas.GetRow("hero", 1), [], new RolePromotionAttributeTableData(default));

        Assert.Equal(skillLevel, hero.skillTableDatas[0].LevelAt(level, stars));
        Assert.Equal(farewellLevel, hero.GetDeathSkillTableDataAndLevel(level, stars).Level);
        Assert.Equal(hiddenLevel, hero.GetSkillTableDataAndLevel_WithoutDeath(stars).SingleOrDefault().Level);
    }

    /// <summary>
    /// Hero 1 has both ids and follows its activity, 15 days less 4 hours (14400 seconds) after the
    /// first midnight. Hero 2 has no activity and takes the 25 days of its pass; hero 3 has neither
    /// and opens at that midnight.
    /// </summary>
    [Theory]
    [InlineData(1, (14 * Day) + Day - 14400)]
    [InlineData(2, 25 * Day)]
    [InlineData(3, 0)]
    public void AnAlchemyHeroOpensByItsActivityOrElseByItsPass(int roleID, long secondsAfterTheFirstMidnight)
    {
        Start();
        TableDatas.LoadCsv("alchemy_lead", "ID,PassID,ActivityID\n1,1,2\n2,1,-1\n3,-1,-1");
        // The whole-number division drops the seconds since midnight: 200000 / 86400 * 86400 gives
        // 172800.
        var midnight = TimeProxy.GetInstance().FirstPlayTimeStamp / Day * Day;

        Assert.Equal(midnight + secondsAfterTheFirstMidnight, RoleProxy.GetRoleUnlockTime(roleID));
        // A hero without a row in the table gets -1, which differs from the open hero 3.
        Assert.Equal(-1, RoleProxy.GetRoleUnlockTime(4));
    }

    [Fact]
    public void OfEquallyExperiencedHeroesTheStoreNamesTheLater_AndAListItsFirst()
    {
        Start();
        Store.AddOneRole(Lumi, notify: false);
        Store.AddRoleExp(Rumbo, 70);
        Store.AddRoleExp(Lumi, 70);

        Assert.Equal((Lumi, 70), Store.GetMaxExp());
        // Hero 102 stands first in the list but is not owned, so it cannot win; between the two
        // with 70 the earlier in the list does.
        Assert.Equal(Rumbo, Store.GetHighestTotleExpRoleID([102, Rumbo, Lumi]));
        Assert.Equal(-1, Store.GetHighestTotleExpRoleID([]));
    }

    [Fact]
    public void ACopyOfAHeroSharesNoGiftRecordWithIt()
    {
        Start();
        Store.AddRoleExp(Rumbo, 70);
        Store.CollectRisingStarFreeAward(Rumbo, 2);
        var copy = new RTSRoleItemData();

        RoleProxyLogic.DeepCopy(copy, Store.GetRoleItemData(Rumbo));
        // The purchase comes after the copy, so the copy must still say 0. If the two shared their
        // gift records, it would say 1.
        Store.AddRisingStarPackagePurchaseTimes(Rumbo, 2);

        Assert.Equal((Rumbo, 70, false), (copy.RoleID, copy.RoleExp, copy.NewGet));
        Assert.Equal((true, 0), (copy.RisingStarDataDic[2].CollectedFreeAward, copy.RisingStarDataDic[2].BuyPackageTimes));
    }

    [Fact]
    public void TheStarBonusOfTheTeamBeginsAtFiveStarsAndAddsUpOverTheHeroesWhoRaiseTheSameAttribute()
    {
        const int Knoll = 102;
        Start();
        Store.AddOneRole(Lumi, notify: false);
        Store.AddOneRole(Knoll, notify: false);
        Store.AddRolePromotionLevel(Rumbo, 4);
        // Four stars are one short of the first team bonus, so the sum is still zero.
        Assert.Equal(0, Sum(GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER));

        Store.AddRolePromotionLevel(Rumbo, 1);
        Store.AddRolePromotionLevel(Lumi, 6);
        Store.AddRolePromotionLevel(Knoll, 5);
        // Rumbo and Lumi raise attack through different columns, and both have to be added. Knoll
        // also has five stars, but raises health, so that value must appear in the other sum only.
        var expected = TableDatas.GetRow("lead", Rumbo).Float("PromotionValue1") + TableDatas.GetRow("lead", Lumi).Float("PromotionValue2");
        Assert.Equal(expected, Sum(GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER), precision: 4);
        Assert.Equal(
            TableDatas.GetRow("lead", Knoll).Float("PromotionValue1"), Sum(GameConstants.COMBAT_ATTRIBUTE_HP_MAX), precision: 4);

        static float Sum(int attribute) => Roles.GetAllRolePromotionAttributeValueSum(attribute);
    }

    [Fact]
    public void StagesBringWhatTheLackPopUpSaysTheyDo()
    {
        Start();
        // Collects the currencies that the stages can drop, leaving out stages without a drop.
        // Whatever remains of the needed ones after Except is a currency that no stage brings, and
        // the failed assertion names it.
        var rewards = TableDatas.GetRows("level").Select(level => TableCache.Get<StageRewards>().DropOf(level.IntID))
            .Where(drop => drop > 0)
            .SelectMany(drop => DropSystem.GetInstance().GetPossibleDrop(drop).Items)
            .Where(reward => reward.Type == DropContentItemType.Currency)
            .Select(reward => reward.ID);

        int[] needed = [CURRENCY_TYPE_EXP_CRYSTAL, CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, RolePieceLottery.Ticket];
        Assert.Empty(needed.Except(rewards));
    }
}
