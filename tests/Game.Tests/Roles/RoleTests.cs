/*
 * Checks the rules behind the heroes without a screen: experience and levels, promotion, pieces,
 * the order of the team, saved data and the free draw. Most tests call Start for a new player who
 * owns only Rumbo, change the store or the team, and read the result from the wallet, the hero's
 * attributes or the messages noted in Calls. Reload puts the saved data through loading again,
 * which is where unknown heroes and old archives are dealt with.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class RoleTests : ProgressTest
{
    private static RoleSystem Roles => Systems.roleSystem;

    private static RoleProxyLogic Store => Roles.ProxyLogic;

    private static ChooseRoleProxy Team => ChooseRoleProxy.GetInstance();

    /// <summary>
    /// The levels cost 100, 200 and 300. With 350 and one star, 100 and 200 are used up, which
    /// gives level 3 and a rest of 50. Without a star the cap is level 2, so only 100 is used and
    /// 250 is left over. Seven stars have no row in the table, and the answer is then level 1 with
    /// nothing left.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 1, 99)]
    [InlineData(100, 1, 2, 0)]
    [InlineData(350, 1, 3, 50)]
    [InlineData(650, 1, 4, 50)]
    [InlineData(350, 0, 2, 250)]
    [InlineData(350, 7, 1, 0)]
    public void TheLevelFollowsFromExperienceAndStars(int exp, int stars, int level, int remaining)
    {
        TableDatas.LoadCsv("levels", "Level,Exp,RewardType,Reward\n1,100,0,0\n2,200,0,0\n3,300,0,0\n4,0,0,0");
        TableDatas.LoadCsv("stars", "Star,LevelCap,Stone,Gold,Gold_power\n0,2,1,1,0\n1,4,-1,-1,0");

        Assert.Equal((level, remaining), new RoleLadder("levels", "stars").GetLevelAndRemainingExp(exp, stars));
    }

    [Fact]
    public void ANewPlayerOwnsTheStartingHeroAndASecondOneOpensTheSwitch()
    {
        Start();
        Assert.Equal([Rumbo], Team.GetRoleIds());
        Assert.False(SystemManagement.IsSystemOpen(RoleSystem.SystemOpenID_RoleInfo));
        MSG_ROLE_OBTAIN_ROLE.Listen(SingletonManager.GameScope, role => Calls.Add($"got {role}"));

        Store.AddOneRole(Lumi, notify: true);
        // A hero that is already owned turns into 50 pieces and sends no second message.
        Store.AddOneRole(Lumi, notify: true);

        Assert.Equal(["got 101"], Calls);
        Assert.Equal(50, Store.GetRolePiece(Lumi));
        Assert.True(SystemManagement.IsSystemOpen(RoleSystem.SystemOpenID_RoleInfo));
    }

    [Fact]
    public void SeveralLevelsAtOncePayEveryRewardAndRaiseTheHero()
    {
        Start();
        var (attack, diamonds) = (Hero[Attack], Wallet.GetNumber(CURRENCY_TYPE_DIAMOND));
        var ladder = Roles.LadderOf(Rumbo);
        MSG_ROLE_COMMON_LEVEL_UP.Listen(SingletonManager.GameScope, (_, from, to) => Calls.Add($"{from}>{to}"));

        // The value is the total up to the end of level 11, so Rumbo goes from 1 to 12 in one
        // step. That is one message, but eleven rewards, for the levels 2 to 12.
        Store.AddRoleExp(Rumbo, ladder.Level(11)!.maxExpOfThisLevel);

        Assert.Equal(["1>12"], Calls);
        Assert.Equal(
            diamonds + Enumerable.Range(2, 11).Sum(level => ladder.Level(level)!.rewardNum), Wallet.GetNumber(CURRENCY_TYPE_DIAMOND));
        Assert.True(Hero[Attack] > attack);
        Assert.Equal(2, Roles.GetRoleSkillLv(10011));
        Assert.Contains(10021, Systems.skillmentSystem.ProxyLogic.SystemSkillIds);
    }

    [Fact]
    public void ExperienceNeverOverflowsAndCrystalsAreNotWastedAtTheCap()
    {
        Start();
        Give(CURRENCY_TYPE_EXP_CRYSTAL, 2);
        var crystals = Wallet.GetNumber(CURRENCY_TYPE_EXP_CRYSTAL);
        Assert.True(Roles.FeedCrystal(Rumbo));
        Assert.Equal(50, Store.GetTotleExp(Rumbo));
        // 50 points are there already, so a plain sum would wrap around to a negative number. The
        // total has to stop at int.MaxValue instead.
        Store.AddRoleExp(Rumbo, int.MaxValue);

        Assert.False(Roles.FeedCrystal(Rumbo));
        Assert.Equal(int.MaxValue, Store.GetTotleExp(Rumbo));
        // Of the two crystals given only the first was spent, as the refused feeding must not take
        // one.
        Assert.Equal(crystals - 1, Wallet.GetNumber(CURRENCY_TYPE_EXP_CRYSTAL));
    }

    [Fact]
    public void APromotionNeedsTheCapAndEveryCostAndHappensOnce()
    {
        Start();
        var cost = Roles.PromotionOf(Rumbo)!;
        Give(CURRENCY_TYPE_GOLD, OperationData.Create(1, 20));
        Give(CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, 999);
        // One piece is missing while level, gold and crystals are in place, so the first attempt
        // can fail only for that piece.
        Store.AddRolePiece(Rumbo, cost.requiredPieceCount - 1);
        Store.AddRoleExp(Rumbo, Roles.LadderOf(Rumbo).Level(cost.maxLevel - 1)!.maxExpOfThisLevel);
        Assert.False(Roles.Promote(Rumbo));
        Store.AddRolePiece(Rumbo, 500);

        Assert.True(Roles.GetRedpointValue_pure(Rumbo));
        Assert.True(Roles.Promote(Rumbo));
        Assert.False(Roles.Promote(Rumbo));
        // The pieces add up to the cost less 1 plus 500. One payment leaves 499, so a second one
        // would show here.
        Assert.Equal((1, 499), (Store.GetRolePormotionLevel(Rumbo), Store.GetRolePiece(Rumbo)));
    }

    [Fact]
    public void StarBonusesLeaveWithTheirHero()
    {
        Start();
        Store.AddOneRole(Lumi, notify: false);
        var plain = Hero[COMBAT_ATTRIBUTE_CRITIAL_DAMAGE];
        Store.AddRolePromotionLevel(Rumbo, 3);
        // The stars were raised directly in the store, so the message that ends a promotion is
        // posted by hand to bring their bonuses to the hero.
        MSG_ROLE_PROMOTE_DONE.Post(Rumbo);
        Assert.True(Hero[COMBAT_ATTRIBUTE_CRITIAL_DAMAGE] > plain);

        Roles.EquipRole(Lumi);
        Assert.Equal(plain, Hero[COMBAT_ATTRIBUTE_CRITIAL_DAMAGE]);
    }

    [Fact]
    public void PiecesMakeAHeroAndANegativeCostGivesNone()
    {
        Start();
        Store.AddRolePiece(Lumi, 49);
        // A negative cost is accepted but changes nothing. Had it added a piece, Lumi would have
        // the 50 she needs and the merge below would succeed too early.
        Assert.True(Store.ConsumeRolePiece(Lumi, -1));
        Assert.False(Roles.MergeRole(Lumi));
        Store.AddRolePiece(Lumi, 1);

        Assert.True(Roles.MergeRole(Lumi));
        Assert.Equal((true, 0), (Store.GetRoleNewGet(Lumi), Store.GetRolePiece(Lumi)));
    }

    /// <summary>
    /// The current hero takes the first place of the saved team, and whoever stood there drops out.
    /// With 105 the 100 gives way. With 102 the list would be 102, 101, 102, and the repeated hero
    /// is removed.
    /// </summary>
    [Theory]
    [InlineData(105, new[] { 105, 101, 102 })]
    [InlineData(102, new[] { 102, 101 })]
    [InlineData(100, new[] { 100, 101, 102 })]
    public void TheCurrentHeroLeadsTheTeam(int current, int[] expected)
    {
        Start();
        Team.UIRoleIDs.AddRange([100, 101, 102]);
        Team.SaveToRts();
        Store.CurrentRoleID = current;

        Assert.Equal(expected, Team.GetRoleIds());
    }

    [Fact]
    public void AHeroThatNoLongerExistsIsSkippedButKept()
    {
        const int Gone = 999;
        Start();
        // 999 has a saved record but no hero in the tables; 998, added to the team below, has not
        // even a record.
        RoleProxy.GetInstance().Data.DataDic.Add(Gone, new RTSRoleItemData { RoleID = Gone, RoleExp = 700 });
        RoleProxy.GetInstance().Data.CurrentRoleID = Gone;
        Team.UIRoleIDs.AddRange([Gone, Gone - 1]);
        Team.SaveToRts();
        Reload(RoleProxy.GetInstance(), Team);

        Assert.Equal([Rumbo], Team.GetRoleIds());
        // The lead falls back to Rumbo, yet the record of 999 keeps its 700 points through the
        // reload.
        Assert.Equal((Rumbo, 700), (Store.CurrentRoleID, Store.GetTotleExp(Gone)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void OldArchivesMoveToTheLongerLadderOnce()
    {
        Start();
        Store.AddRolePromotionLevel(Rumbo, 2);
        // Clearing the mark makes the archive count as old. The first reload turns 2 stars into 6
        // and the second must leave them alone, so the move has to record that it was made.
        Store.RoleData.Moidfy_1_1_6 = false;
        Reload(RoleProxy.GetInstance());
        Reload(RoleProxy.GetInstance());

        Assert.Equal(6, Store.GetRolePormotionLevel(Rumbo));
    }

    [Fact]
    public void PvpPowerFollowsTheStars()
    {
        Start();
        var store = RoleProxy.GetInstance();
        double perHero = 1000 * BaseConfig.Float(389);

        Near(perHero * 0.1, store.GetPvpPower(Rumbo, 99, 1000));
        // Rumbo has no stars, hence the first entry of the growth list. Three heroes are passed,
        // but the expected sum holds one such share plus 1000.
        Near(perHero * Roles.tableDatas.roleTableDatas[Rumbo].roleGrowthList[0] + 1000, store.GetAllPvpPower([Rumbo, 999, Lumi], 2, 1000));
    }

    [Fact]
    public void TheFreeDrawComesBackAtMidnightAndNeverPilesUp()
    {
        Start();
        var lottery = RolePieceLotteryProxy.GetInstance();
        lottery.UseFree();
        RolePieceLotteryAutoIncrease.Update();
        Assert.NotEmpty(RolePieceLotteryAutoIncrease.GetLeftTime());

        // The draw of the first day is not used, so on the second day a counter that simply adds
        // one would reach 2.
        for (var day = 0; day < 2; day++)
        {
            Host.Skip(TimeSpan.FromDays(1));
            RolePieceLotteryAutoIncrease.Update();
            Assert.Equal(1, lottery.Data.FreeTime);
        }
    }
}
