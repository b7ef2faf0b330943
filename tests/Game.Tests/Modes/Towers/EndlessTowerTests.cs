/*
 * Climbs the layered tower by screen and by system calls, checking weak spots, payments, the daily
 * box and the top. TowerSystem does the work on the state that TowerProxy keeps: the current
 * layer, the team, and a buff and a constellation for each slot. Tests either enter from the big
 * map or prepare that state with SetUp before opening a view. Heroes whose constellation matches a
 * slot switch its weakening on, and it shows both in the defenders' properties and among the
 * active skills.
 */
using Game.Modes.Towers;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class EndlessTowerTests : TowerTest
{
    private const int WeakHealth = 7;
    private const int Guardian = 51001;

    private static TowerSystem Tower => TowerSystem.GetInstance();

    private static TowerProxy Store => TowerProxy.GetInstance();

    /// <summary>
    /// Filters the active skills by their owning system, so skills from elsewhere can't disturb the
    /// counts.
    /// </summary>
    private static IEnumerable<int> TowerSkills => SystemsManager.GetInstance().skillmentSystem.ProxyLogic.SystemSkillIds
        .Where(id => SkillConfig.GetSkillData(id)!.systemEnum == SystemEnum.TOWER);

    [Fact]
    public void AWonLayerPaysOnceLeadsUpAndTheFightWaitsForTheTowersScreen()
    {
        Unlock(SystemIds.Leaderboards);
        EnterFromTheBigMap(nameof(UITowerEntryView));
        Assert.Equal((1, false), (Store.Data.CurrentLayerID, Game.IsShown("UITowerMainView/Enter")));
        Game.Until(() => Game.IsShown("UITowerMainView/Enter"));
        Game.Play(1);
        Tap("UITowerMainView/Enter", "Fight");
        // With an empty team the Fight button must not start anything, so the player is still in
        // the first level.
        Assert.Equal(First, Helper.CurrentEpisodeID);
        Store.ToggleRole(Rumbo);
        var diamonds = Diamonds;

        Tap("Fight");
        Assert.True(Views.PanelIsOpen<UITowerRunningView>());
        UntilOpen<UIInfoDropRewardView>(winning: true);
        // The climb is watched only after the reward is closed. Shortly afterwards the hero is
        // invisible while the old layer is still there, and after the longer play that layer is
        // gone.
        Views.Close<UIInfoDropRewardView>();
        Game.Play(0.8);
        Assert.Equal((0, true), (Game.Host.Require<UITowerRoleSpineController>("Hero").Alpha, Game.IsShown("Layer_1")));
        Game.Play(5);

        Assert.Equal((2, 1, 0), (Store.CurrentTowerLayer, Store.MaxTowerLayerOfAlreadyCompleted, Store.Buffs.Count()));
        // The next fight's level is already loaded behind the tower's screen, and closing that
        // screen leads back to the first level.
        Assert.Equal((diamonds + 10, 80001), (Diamonds, Helper.CurrentEpisodeID));
        Assert.False(Game.IsShown("Layer_1"));
        Assert.Equal("Floor 2", Game.TextOf("UIRankMiniView/Self/Score"));
        UntilNextLevel(() => Game.Tap("UITowerMainView/Close"));
        Assert.Equal(First, Helper.CurrentEpisodeID);
    }

    [Fact]
    public void WeakSpotsWeakenTheDefendersUntilAHeroFalls_AndALossCanBeRetried()
    {
        SetUp([Rumbo, Lumi], "1001", "1002", "1001", "1003");
        // A hero switches on one slot. Rumbo takes the first 1001 and Lumi the 1002, so the second
        // 1001 stays off, and nobody matches 1003.
        Assert.Equal([true, true, false, false], TowerSystem.Slots.Select(Tower.ActiveSkill));
        Views.Open<UITowerEnterView>();
        Game.Play(0.6);
        MakeHeroSafe();
        Tap("Fight");
        FightIn(0);
        var soldier = Units.GetMonsters().First(unit => unit.TableId == 50001);
        var (mantissa, power) = PropertyTableDatas.GetInstance().GetLevelDiffHp(80001, 0);
        // The soldier's health without any weakening: the table value times the layer's factor,
        // which is given as mantissa and power.
        var full = PropertyTableDatas.GetInstance().GetPropertyTableData(50001, COMBAT_ATTRIBUTE_HP_MAX)
            * OperationData.Create(mantissa, power);
        // Two active slots take 0.18 each and are added up, leaving 0.64; multiplied they would
        // leave 0.6724.
        Assert.Equal(1 - (2 * 0.18), (soldier.HpMax / full).ToDouble(), 3);
        var guardian = PropertyManager.GetInstance().CreateRoleProterty(Guardian, spriteID_runing: 0);
        Assert.Equal(1 - (2 * 0.18), guardian.ModifierFactor(COMBAT_ATTRIBUTE_HP_MAX).ToDouble(), 3);

        FellHero();
        Game.Until(() => Hero.TableId == Lumi);
        Assert.Empty(TowerSkills);
        // Lumi fights on without the weakening, so a living soldier has full health again. Dying
        // ones are passed over because they may still carry the reduced value.
        Assert.Equal(1, (Units.GetMonsters().First(unit => unit.TableId == 50001 && !unit.IsDying).HpMax / full).ToDouble(), 3);
        Assert.Equal(("Fallen", "Fighting"), (Game.TextOf("Place0/State"), Game.TextOf("Place1/State")));
        FellHero();
        UntilOpen<UITowerMainView>(winning: false);
        Views.Close<UIChallengeFailedView>();
        Game.Play(1);
        Tap("UITowerMainView/Enter", "Fight");
        // The retry starts on the same layer with the whole team, so Rumbo is back in front and
        // both skills are active again.
        Assert.Equal((1, Rumbo, 2), (Store.CurrentTowerLayer, Hero.TableId, TowerSkills.Count()));

        Tap("Exit");
        Assert.Equal((First, true), (Helper.CurrentEpisodeID, Views.PanelIsOpen<UITowerMainView>()));
        Assert.Empty(TowerSkills);
    }

    [Fact]
    public void APaidRollIsNeverWorseNorTheSame()
    {
        SetUp([Rumbo], "1001", "1001", "1001", "1001");
        Wallet.Gain(CURRENCY_TYPE_BLUE_DIAMOND, TowerSystem.RerollPrice, CurrencyObtainPass.Default);

        Assert.True(Tower.Reroll(0));
        // The money was enough for one roll, so the second is refused and the slot keeps what the
        // first one gave.
        Assert.False(Tower.Reroll(0));
        // The buff rises from 7 to 8 and the constellation changes too.
        Assert.Equal((WeakHealth + 1, "1002"), (Store.Buffs[0], Store.Constellations[0]));
    }

    [Fact]
    public void AnEmptySlotIsBoughtOrWatchedForOnlyOnce()
    {
        Wallet.Gain(CURRENCY_TYPE_BLUE_DIAMOND, TowerSystem.FillPrice, CurrencyObtainPass.Default);
        Views.Open<UITowerEnterView>();
        Game.Play(1);
        Assert.All(TowerSystem.Slots, slot => Assert.True(TowerSystem.IsFilled(slot)));

        Store.Constellations.Remove(0);
        // The second call finds the slot filled and succeeds without buying. The single event
        // below confirms that there was one purchase.
        Assert.True(Tower.BuyFoible(0) && Tower.BuyFoible(0));
        Store.Constellations.Remove(3);
        // The price was gained once and is spent, so this slot stays empty until the video.
        Assert.False(Tower.BuyFoible(3));
        var sent = Assert.Single(Game.Events, sent => sent.Name == "TowerWake").Parameters;
        Assert.Equal<object?>([1, "2", "2", TowerSystem.FillPrice], [sent["weakid"], sent["type"], sent["costtype"], sent["costnum"]]);

        Game.Until(() => AdSystem.GetInstance().AdIsReady(TowerSystem.AdID));
        // The slot must already be filled when the callback runs, not merely some time later.
        Tower.WatchForFoible(3, () => Assert.True(TowerSystem.IsFilled(3)));
        Game.Until(() => TowerSystem.IsFilled(3));
    }

    [Fact]
    public void AVisitPutsOutTheDaysRedPoint_TheBoxPaysOnceADay_AndTheTopEndsTheClimb()
    {
        Assert.True(Tower.HasRedpoint);
        EnterFromTheBigMap(nameof(UITowerEntryView));
        Assert.False(Tower.EnableCollectDailyBox());
        Game.Until(() => Game.IsShown("UITowerMainView/Enter"));
        Views.Close<UITowerMainView>();

        // Puts the player on the last layer and clears it, so there is nothing above to go to.
        Store.CurrentTowerLayer = TowerTableDatas.MaxTowerNum2;
        Tower.ClearLayer();
        Assert.False(Tower.CheckAndGotoUpperLayer());
        Views.Open<UITowerMainView>();
        Game.Play(1);
        Assert.Equal("Top reached!", Game.Host.Require<Button>("UITowerMainView/Enter").Text);
        Views.Close<UITowerMainView>();
        Game.Restart(TimeSpan.FromDays(1));
        var diamonds = Diamonds;
        Views.Open<UITowerDailyBoxView>();
        Game.Play(1);
        Game.WatchVideo("Double");
        Tower.CollectDailyBox();
        // The video and the explicit call may pay 2 times 58, that is 116, between them; a further
        // payment would show in the sum.
        Assert.Equal((diamonds + (2 * 58), false), (Diamonds, Tower.EnableCollectDailyBox()));
    }

    /// <summary>
    /// Writes the same buff into each slot with the constellation at the slot's index, so the
    /// caller must pass one for every slot.
    /// </summary>
    private static void SetUp(int[] team, params string[] constellations)
    {
        Array.ForEach(team, Store.ToggleRole);
        Store.IsFirstEntryTower = false;
        foreach (var slot in TowerSystem.Slots)
        {
            (Store.Buffs[slot], Store.Constellations[slot]) = (WeakHealth, constellations[slot]);
        }
    }
}
