/*
 * Plays through what makes a hero stronger on the role tab: relics drawn and levelled, toys
 * equipped and merged, traits rolled and locked, mastery learnt and reset. Tests give a currency,
 * act through the views or straight on the system, and then compare Attack, balances and HasSkill.
 * OpenPage unlocks a system and opens its page. Several tests restart with no time away, to show
 * that the result comes from saved state and not from what was still in memory.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Relics, toys, traits and mastery, as the hero tab offers them.</summary>
public sealed class RoleGrowthTests : GrowthTest
{
    private static SystemsManager Systems => SystemsManager.GetInstance();

    private static ToyProxy Toys => ToyProxy.GetInstance();

    private static TraitProxy Traits => TraitProxy.GetInstance();

    private static int Hero => Player.GetInstance().CurrentRoleID;

    [Fact]
    public void RelicsComeCellByCellAndOnlyThoseOnShowGiveSkills()
    {
        var remains = Systems.Remain;
        // Pays for exactly one draw, so the second DrawRemain returns null.
        Give(CURRENCY_TYPE_REMAINS, 40);
        // Taken before the draw, since owning a relic already raises the attack.
        var before = Attack;
        OpenPage(SystemIds.Remains, "Page2");
        Tap("Draw");
        var first = Assert.Single(remains.GetUnlockedRemains());
        // Skill2ID comes with owning the relic, while SkillID needs the relic to be on show, as
        // the checks below tell apart.
        Assert.True(Attack > before && HasSkill(first.Row.Skill2ID));
        Assert.Null(remains.DrawRemain());

        Give(CURRENCY_TYPE_REMAINS, 1_000_000);
        var drawn = Enumerable.Range(1, 27).Select(_ => remains.DrawRemain()!).ToList();
        // Cells fill in fours. One relic is already drawn, so cell 1 takes three more: counts 1 to
        // 3 give 1, count 4 gives 4 / 4 + 1 = 2, and count 27 gives 7.
        Assert.Equal(Enumerable.Range(1, 27).Select(count => count / 4 + 1), drawn.Select(remain => remain.Row.Cell));
        // Those 28 are the whole stock, so money is left but nothing to draw. The second relic of
        // cell 1 is owned but not on show.
        Assert.False(remains.CanDrawRemain() || HasSkill(drawn[0].Row.SkillID));

        remains.EquipRemain(drawn[0].id);
        Restart(hoursAway: 0);
        // Showing another relic of the same cell takes the skill from the first one.
        Assert.Equal((true, false), (HasSkill(drawn[0].Row.SkillID), HasSkill(first.Row.SkillID)));
        Assert.Equal(drawn[0].id, Systems.Remain.EquippedAt(1)!.id);
    }

    [Fact]
    public void ARelicStopsAtItsCapUntilItBreaksThroughAndWhatCannotBePaidIsRefused()
    {
        Give(CURRENCY_TYPE_REMAINS, 40);
        var relic = Systems.Remain.DrawRemain()!;
        Assert.False(Systems.Remain.UpgradeRemain(relic.id));

        Give(CURRENCY_TYPE_REMAINS, 10_000);
        // Twenty attempts, nine successes: the relic climbs from level 1 to its cap of 10, and the
        // rest are refused although money is left.
        Assert.Equal(9, Enumerable.Range(0, 20).Count(_ => Systems.Remain.UpgradeRemain(relic.id)));
        Assert.Equal(0.0311f, relic.GetAttrValue(0, relic.level), 4);
        // Refused for want of crystals, which come next.
        Assert.False(Systems.Remain.BreakThroughRemain(relic.id));

        Give(CURRENCY_TYPE_BREAK_THROUGH_CRYSTAL, 10);
        OpenPage(SystemIds.Remains, "Page2");
        Tap("Cell1/Card", "Breakthrough", "UIRemainBreakthroughView/Confirm");
        Assert.True(Systems.Remain.UpgradeRemain(relic.id));
        // The skill's level follows the relic's, now one above the old cap.
        Assert.Equal(11, SkillLevels.GetInstance().OfSkill(SkillConfig.GetSkillData(relic.Row.Skill2ID)!));
    }

    [Fact]
    public void ARelicGainsWithEveryLevelAndMostWhereItsRangesMeet()
    {
        // A range is named by its upper end: 0 to 9 belong to 10, level 10 already to 20, and 60
        // stays in the last range.
        Assert.Equal([10, 10, 20, 60, 60], new[] { 0, 9, 10, 59, 60 }.Select(RemainSystem.GetLevelRangeTableId));
        Assert.All(Systems.Remain.remains, relic =>
        {
            var gains = Enumerable.Range(1, 59).Select(level => relic.GetAttrValue(0, level + 1) - relic.GetAttrValue(0, level)).ToList();
            Assert.True(gains.Min() > 0);
            // Index 0 is the step from level 1 to 2, so index 8 is the step from 9 to 10, where
            // the first range passes into the second.
            Assert.Equal(gains.Max(), gains[8], 4);
        });
    }

    [Fact]
    public void HoldingTheButtonLevelsARelicTwentyTimesASecondAndTheArrowsGoRoundTheCell()
    {
        Give(CURRENCY_TYPE_REMAINS, 1_000_000);
        Systems.Remain.DrawRemain();
        var (first, second) = (Systems.Remain.DrawRemain()!, Systems.Remain.DrawRemain()!);
        // Lifts the level cap, which would otherwise stop the relic at 10 during the hold.
        first.breakthroughLevel = 5;
        var model = new UIRemainDetailModel(1);
        Views.Open<UIRemainDetailView>(model);
        model.selectedIndex = model.remains.IndexOf(first);
        Game.Play(1);
        // One step left and five right make four steps forward, a full round of the cell's four
        // relics, undrawn ones included.
        Tap("Left", "Right", "Right", "Right", "Right", "Right");
        Assert.Equal(first, model.selected);

        Game.Host.Hold(Game.Host.Require<Widget>("UIRemainDetailView/Upgrade"), 1.5);
        // Twenty levels a second would make 30 in 1.5 seconds; 18 to 21 steps leave room for the
        // moment before the repeating begins.
        Assert.InRange(first.level, 19, 22);
        Assert.Equal(1, second.level);
    }

    [Fact]
    public void AToyTeachesOnlyItsOwnHeroAndMovesFromHandToHand()
    {
        var own = Rows<ToyTemplate>.All.First(template => template.Lead == Hero);
        var (toy, other) = (Toys.AddToy(own.ID, 3)!, Toys.AddToy(1, 1)!);
        Assert.Equal(3, toy.AttributeIds.Select(id => Rows<ToyAttribute>.Get(id).Type).Distinct().Count());

        // Read once both toys are owned, so the comparison at the end concerns wearing alone.
        var bare = Attack;
        Systems.toySystem.EquipToy(toy.InstanceId, Hero);
        // The toy's quality, 3, is the level of the skill it teaches.
        Assert.Equal((true, 3), (HasSkill(own.SkillId), Toys.GetSkillLv(own.SkillId)));

        Systems.toySystem.EquipToy(other.InstanceId, Hero);
        // The other toy pushes the first one out, whose RoleId of -1 means that nobody wears it.
        Assert.Equal((false, -1), (HasSkill(own.SkillId), toy.RoleId));

        Systems.toySystem.UnequipToy(other.InstanceId, Hero);
        Assert.Equal(bare, Attack);
    }

    [Fact]
    public void ThreeToysOfOneQualityMergeIntoTheFirstAndPayKeysBack()
    {
        int[] ids = [.. new[] { 1, 1, 1, 2 }.Select(quality => Toys.AddToy(1, quality)!.InstanceId)];
        Give(CURRENCY_TYPE_TOY_WINDING, 30);
        Assert.Equal(LvUpResultCode.Success, Systems.toySystem.ToyLvUpMax(ids[1]));
        // Raising the second toy to level 3 spends 26 of the 30 keys.
        Assert.Equal((3, 4), (Toys.GetToy(ids[1])!.Lv, Balance(CURRENCY_TYPE_TOY_WINDING)));
        // Both merges must fail: the first mixes qualities 1 and 2, the second names one toy
        // twice.
        Assert.False(Systems.toySystem.MergeToy(ids[0], ids[1], ids[3]).result);
        Assert.False(Systems.toySystem.MergeToy(ids[0], ids[1], ids[1]).result);

        Views.Open<UIToyMergeView>();
        Game.Play(1);
        Tap("Toy1", "Select", "Toy2", "Select", "Toy3", "Select", "UIToyMergeView/Merge");
        Assert.Equal([(1, 2), (4, 2)], Toys.Toys.Select(toy => (toy.InstanceId, toy.Quality)));
        // The levelled toy is used up in the merge and 20 of its 26 keys return to the 4 that were
        // left.
        Assert.Equal(4 + 20, Balance(CURRENCY_TYPE_TOY_WINDING));
    }

    [Fact]
    public void LockedTraitsStayAndCostMore()
    {
        Give(CURRENCY_TYPE_PECULIARITY, 1000);
        OpenPage(SystemIds.Traits, "Page4");
        Tap("Roll", "Trait1", "Trait3");
        var kept = (Traits.GetData()[1].TraitID, Traits.GetData()[3].ComboID);
        Assert.True(Systems.Trait.Roll());
        // Two rolls, the second with two locks, cost 40 together.
        Assert.Equal((960, kept), (Balance(CURRENCY_TYPE_PECULIARITY), (Traits.GetData()[1].TraitID, Traits.GetData()[3].ComboID)));

        // With the other two this locks all five traits, so there is nothing left to roll.
        Tap("Trait0", "Trait2", "Trait4");
        Assert.False(Systems.Trait.Roll());
    }

    [Fact]
    public void ALoadedSetBringsItsComboSkillWhoseLevelSurvivesARestart()
    {
        var combo = Rows<TraitComboTableData>.All.First(level => level.SkillID > 0);
        // Four of the five traits share a group, the fifth belongs to another; the skill is
        // expected at level 2 for them.
        foreach (var comboId in new[] { combo.GroupID, combo.GroupID, combo.GroupID, combo.GroupID, 1 })
        {
            Traits.SavedSets[0].Add(new RTSTraitItem { TraitID = 1, ComboID = comboId });
        }

        Traits.SaveData(4);
        Traits.LoadData(-1);
        OpenPage(SystemIds.Traits, "Page4");
        Tap("Save", "Load", "UIInfoConfirmView/Confirm");
        Restart(hoursAway: 0);
        Assert.True(HasSkill(combo.SkillID));
        Assert.Equal(2, SkillLevels.GetInstance().OfSkill(SkillConfig.GetSkillData(combo.SkillID)!));
    }

    [Fact]
    public void MasteryOpensLineByLineAndAResetAfterARestartTakesEverythingBack()
    {
        var bare = Attack;
        Give(CURRENCY_TYPE_MASTER_VALUE, 5000);
        OpenPage(SystemIds.Proficiency, "Page3");
        Tap("LvUp");
        var (page, store) = (Systems.Proficiencies[0], ProficiencyConfig.GetDataProxy(0));
        Assert.True(Attack > bare);
        Assert.False(page.LvUp(page.ItemIDs[1]));
        Assert.Equal((1, -1), (UIProficiencyHelper.GetRowStatus(0, [401]), UIProficiencyHelper.GetRowStatus(0, [402, 403])));
        // LvUp is called inside the condition: Any stops at the first item that could be raised,
        // and the loop ends when none can. Skills are left out so that one is still unlearnt for
        // the tap below.
        while (page.ItemIDs.Any(id => !UIProficiencyHelper.IsSkill(0, id) && page.LvUp(id)))
        {
        }

        // A skill that is not learnt names no effect but that of its first level.
        Tap("Mastery408/Item");
        Assert.Equal((false, true), (Game.IsShown("UIProficiencyView/Now"), Game.IsShown("UIProficiencyView/Next")));
        // Now skills too, until nothing more can be learnt or paid.
        while (page.ItemIDs.Any(page.LvUp))
        {
        }

        var skill = TableDatas.GetRow("proficient", 408).Int("SkillID");
        Assert.True(store.GetLevel(page.ItemIDs[^1]) > 5 && HasSkill(skill));

        Restart(hoursAway: 0);
        // The page is fetched anew after the restart rather than taken from the variable. The
        // reset costs diamonds, so without them it is refused.
        Assert.False(Systems.Proficiencies[0].Reset());
        Give(CURRENCY_TYPE_DIAMOND, 100);
        Assert.True(Systems.Proficiencies[0].Reset());
        Assert.Equal((5000, false, bare), (Balance(CURRENCY_TYPE_MASTER_VALUE), HasSkill(skill), Attack));
    }

    private static bool HasSkill(int id) => Systems.skillmentSystem.ProxyLogic.GetSkillIds().Contains(id);

    /// <summary>
    /// The system must be unlocked before its tab is tapped. Both arguments have to belong
    /// together, as nothing here checks it.
    /// </summary>
    private void OpenPage(string system, string tab)
    {
        Unlock(SystemIds.RoleTab, SystemIds.Roles, system);
        Tap("TabRole", tab);
    }
}
