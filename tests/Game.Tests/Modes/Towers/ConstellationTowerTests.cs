/*
 * Plays the tower whose levels open by weekday: fights, sweeps, its red point and the lineup's
 * damage bonus. The constructor moves the clock to a day on which the Kitchen levels are open, and
 * tests then either tap their way in from the big map or call the proxy directly. Progress and
 * lineups are written straight into the proxy's data where a test needs them.
 */
using Game.Modes.Towers;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class ConstellationTowerTests : TowerTest
{
    private const int Kitchen = 1001;

    public ConstellationTowerTests()
    {
        // Monday is an open day for these levels and Tuesday is not, which the sweep test relies
        // on. At most six days are skipped.
        while (TimeHelper.GetCurrentDateTime().DayOfWeek != DayOfWeek.Monday)
        {
            Game.Skip(TimeSpan.FromDays(1));
        }

        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    private static ConstellationTowerProxy Tower => ConstellationTowerProxy.GetInstance();

    private static List<ConstellationTowerLevelTable> Levels => ConstellationTowerLevelTableDatas.TableDic[Kitchen];

    /// <summary>
    /// Adds up the whole group of currencies, so a test need not know which of them a level pays.
    /// </summary>
    private static long Seals => CURRENCY_TYPE_GODWEAPON_GROUP.Values.Sum(Wallet.GetNumber);

    [Fact]
    public void AWinLeadsOnToTheNextLevelAndALossBackToTheTower()
    {
        Tower.Data.DefaultRoles[Kitchen] = [Cook];
        Assert.True(Tower.ShowRed());
        EnterFromTheBigMap(nameof(UIConstellationTowerEntryView));
        Assert.False(Tower.ShowRed());

        Tap("Tower1002", "Level1/Challenge");
        Assert.Equal("Fight!", Game.TextOf("UIStarryBaseChooseRoleView/Save"));
        Tap("Save");
        UntilOpen<UIConstellationTowerResultView>(winning: true);
        // Goes on from the result straight into the second level with the same hero, without a
        // return to the tower.
        Tap("Battle");
        Assert.Equal((Levels[1].LevelID, Cook, 6L), (Helper.CurrentEpisodeID, Hero.TableId, Seals));
        Assert.True(Views.PanelIsOpen<UIConstellationTowerRunningView>());

        FellHero();
        UntilOpen<UIConstellationTowerResultView>(winning: false);
        Tap("Leave");
        // The level that was won can be swept, the one that was lost can be tried again, and the
        // third stays behind it.
        Assert.Equal([LevelState.Sweep, LevelState.Challenge, LevelState.Unlocked], Levels.Take(3).Select(Tower.GetLevelState));
        Assert.Equal((First, 0), (Helper.CurrentEpisodeID, Tower.seletedType));
        Tap("Level1/Sweep");
        // The sweep adds 8 seals to the 6 from the victory and takes one of the day's 3 coins.
        Assert.Equal((14L, 2), (Seals, Tower.GetCoinNumber()));
    }

    [Fact]
    public void OthersGoOnSeeingThePowerOfTheHeroInTheStreet()
    {
        Game.OwnEverything();
        Tower.Data.DefaultRoles[Kitchen] = [Cook];
        EnterFromTheBigMap(nameof(UIConstellationTowerEntryView));
        var power = Player.GetInstance().PVPFightingCapacity;
        Tap("Tower1002", "Level1/Challenge", "Save");
        // Proves that the tower's lineup really changes the fighting power; otherwise the
        // equalities below would hold trivially.
        Assert.NotEqual(power, Player.GetInstance().FightingCapacity.GetFCV());

        FellHero();
        UntilOpen<UIConstellationTowerResultView>(winning: false);
        Tap("Leave");
        Assert.Equal(power, Player.GetInstance().PVPFightingCapacity);
        // Gives a delayed recalculation time to show itself.
        Game.Play(3);
        Assert.Equal(power, Player.GetInstance().PVPFightingCapacity);
    }

    [Fact]
    public void SweepsNeedACoinAndAnOpenDay()
    {
        Tower.Data.LevelIds[Kitchen] = [Levels[0].LevelID, Levels[1].LevelID];
        DropSystem.GetInstance().DropItem(DropResultItem.OfID(CURRENTY_TYPE_CONSTELLATION_TOWER, 2), CurrencyObtainPass.Default);

        // Both levels are completed, but the lower one can't be swept once the next is done.
        Assert.Null(Tower.Sweep(Levels[0]));
        // The day's 3 coins and the 2 dropped ones allow five sweeps out of nine attempts.
        Assert.Equal(5, Enumerable.Range(0, 9).Count(_ => Tower.Sweep(Levels[1]) != null));
        Game.Restart(TimeSpan.FromDays(1));
        Assert.Equal((3, false), (Tower.GetCoinNumber(), Tower.CanSweep(Levels[1])));
    }

    [Fact]
    public void TheLineupsStarsMultiplyDamageOnlyInItsBattle()
    {
        Tower.Data.DefaultRoles[Kitchen] = [Rumbo, Cook];
        RoleProxy.GetInstance().Data.DataDic[Rumbo].PromotionLv = 2;
        RoleProxy.GetInstance().Data.DataDic[Cook].PromotionLv = 1;

        Tower.Battle(Kitchen);
        // The heroes' bonuses multiply to 1.155 and are not added to 1.15. Leaving the level must
        // bring the factor back to 1.
        Assert.Equal(1.1 * 1.05, BattleHooks.GetInstance().RoleDamageFactor().ToDouble(), 4);
        MSG_LEVEL_TRY_EXIT.Post();
        Assert.Equal(OperationData.One, BattleHooks.GetInstance().RoleDamageFactor());
    }
}
