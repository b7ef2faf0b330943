/*
 * Checks how props are collected, upgraded, merged, worn and drawn, using small tables whose
 * results can be worked out by hand. The constructor loads those tables before it calls Start, and
 * the tests then work on the systems directly. Owning a prop adds to one factor of the hero's
 * attack and wearing it to another, so several tests compare Hero[Attack] with a product. Some
 * rows are deliberately faulty, both for the merge tests and for the table check at the end.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class PropTests : ProgressTest
{
    private const int Twig = 1;
    private const int Sword = 2;
    private const int Lid = 3;

    public PropTests()
    {
        // Each of the three suffixes stands for five bonus columns. The rows fill the first five
        // themselves, and this string supplies the other ten.
        const string Unused = ",,0,0,0,0,,0,0,0,0";
        string[] suffixes = ["", "1", "2"];
        var bonusColumns = string.Concat(
            suffixes.Select(n => $",AttributeParameters{n},Have_Nitial{n},Have_Increase{n},Have_Correct{n},Complete_Nitial{n}"));
        // Twig merges into 2, the Sword. The Sword's target 77 has no row and the Lid's is blank,
        // so neither can be merged.
        TableDatas.LoadCsv("item", $"""
            ID,Type,TypeIcon,Quality,Atlas,Icon,NameKey,SyntheticTarget{bonusColumns}
            1,1,,1,,,,2,1&101&201,0.1,0.1,0,1{Unused}
            2,1,,3,,,,77,1&101&201,0.5,0.1,0,2{Unused}
            3,1,,1,,,,,1&102&201,0.1,0.1,0,1{Unused}
            4,1,,99,,,,-1,1&102&201,0.1,0.1,0,1{Unused}
            5,3,,1,,,,-1,1&101&203,0,0,0,0{Unused}
            """);
        // A row holds the price for leaving its level. PartnerPrice has a 0 at level 3 before a 1
        // at level 4, which tests that a gap ends the upgrades.
        TableDatas.LoadCsv("item_level", """
            Level,EquipmentPrice,SkillPrice,PartnerPrice,GemstonePrice
            1,2,1,1,1
            2,2,0,1,0
            3,3,0,0,0
            4,0,0,1,0
            """);
        TableDatas.LoadCsv("equipment", """
            ID,Type,AttributeParameters,Wear_Nitial,Wear_Increase,Wear_Correct,AttributeParameters2,Wear2_Nitial,Wear2_Increase,Wear2_Correct
            1,1,1&101&202,1,1,0.5,1&114&102,0.3,0,0
            2,1,1&101&202,2,1,1,,0,0,0
            3,2,1&102&202,1,0,0,,0,0,0
            """);
        TableDatas.LoadCsv("partner", "ID,Tag,AttributeParameters_1,Initial_1,Increase_1,AttributeParameters_2,Initial_2\n5,201,,0,0,,1");
        Start();
    }

    private static PropGrowthSystem Props => Systems.PropGrowthSystem;

    private static EquipmentSystem Equipment => Systems.EquipmentSystem;

    [Theory]
    [InlineData(Twig, 1, 1, 1)]
    [InlineData(Twig, 2, 2, 0)]
    [InlineData(Twig, 6, 3, 2)]
    [InlineData(5, 9, 3, 7)] // The level with the price 0 is not for free.
    public void CopiesBuyLevelsUpToTheLastPricedOne(int prop, int copies, int level, int left)
    {
        // Six Twigs pay 2 for level 2 and 2 for level 3, leaving 2. Nine copies of prop 5 pay 1
        // and 1, then stop at the price 0 with 7 left.
        Props.AddProp(prop, copies);
        Props.IntensifyProp(Props.tableDatas.tableDatas[prop].type, prop);

        Assert.Equal((level, left), State(prop));
        // Ownership doesn't depend on spare copies: two Twigs reach level 2 with none left, yet
        // the prop is still owned.
        Assert.True(Props.OwnOneProp(prop));
    }

    [Fact]
    public void SpareCopiesMergeBeforeTheUpgradeSoTheirResultRisesToo()
    {
        Props.AddProp(Twig, 7);
        Props.SetPropLevel(Twig, 3);
        Props.AddProp(Lid, 2);
        // Six of the seven Twigs become two Swords, three for each, and those two pay the Sword's
        // step to level 2. Upgrading first would have left the Sword at level 1. The Lid is a
        // shield, so the weapon filter leaves its two copies alone.
        Props.BatchIntensifyProp(PROP_TYPE_EQUIPMENT, PropGrowthSystem.Any, EQUIPMENT_TYPE_WEAPON);

        Assert.Equal([(3, 1), (2, 0), (1, 2)], new[] { Twig, Sword, Lid }.Select(State));
        // Twig at level 3 counts with its Complete_Nitial of 1, the Sword at level 2 with 0.5 +
        // 0.1. The Lid raises another attribute.
        Near(1.6, Props.GetTotleHavingBonus(PROP_TYPE_EQUIPMENT, Attack));
    }

    [Theory]
    [InlineData(Sword)]
    [InlineData(Lid)]
    public void CopiesAreNeverMergedIntoAnUnknownProp(int prop)
    {
        Props.AddProp(prop, 9);
        Props.SetPropLevel(prop, 3);

        Assert.False(Props.EnableUpgrade(prop));
        Assert.False(Props.CheckAndMakeNewProps(PROP_TYPE_EQUIPMENT, prop, PropGrowthSystem.Any));
        Assert.Equal((3, 9), State(prop));
    }

    [Fact]
    public void DropsSaturateAndRecomputeAfterTheLastItem()
    {
        var plain = Hero[Attack].ToDouble();
        var huge = new DropResultItem(DropContentItemType.Item, Twig, 3_000_000_000L);
        // The last argument marks the end of a batch. Until it is true the hero's attributes stay
        // as they were, which spares a recomputation per item.
        MSG_DROP_ITEM.Post(huge, DropFlag.Default, false);
        Near(plain, Hero[Attack]);
        MSG_DROP_ITEM.Post(huge, DropFlag.Default, true);

        // Two drops of 3,000,000,000 exceed the range of int, so the count must stop at
        // int.MaxValue instead of wrapping round.
        Assert.Equal((1, int.MaxValue), State(Twig));
        Near(plain * 1.1, Hero[Attack]);
    }

    [Fact]
    public void SwappingAWeaponTakesAwayEveryBonusOfTheOldOne()
    {
        var plain = Hero[Attack].ToDouble();
        Props.AddProps(PROP_TYPE_EQUIPMENT, [Twig, Sword], 1);
        Equipment.Wear(Twig);
        // This 0.3 comes from Twig's second wearing bonus. The Sword has none, so a leftover would
        // show up after the swap.
        Near(0.3, Hero[COMBAT_ATTRIBUTE_BOSS_DAMAGE]);
        Equipment.Wear(Sword);
        Near(0, Hero[COMBAT_ATTRIBUTE_BOSS_DAMAGE]);

        Reload(PropProxy.GetInstance(), EquipmentProxy.GetInstance());
        // Both props are owned at level 1, giving 1 + 0.1 + 0.5 = 1.6; the worn Sword gives 1 + 2
        // = 3.
        Near(plain * 1.6 * 3, Hero[Attack]);
    }

    [Fact]
    public void TheBestPieceFollowsLevelsAndTheLaterRowWinsATie()
    {
        Assert.True(Equipment.IsWearingMaxBonusEquipment(PropGrowthSystem.Any));
        Props.AddProps(PROP_TYPE_EQUIPMENT, [Twig, Sword], 1);
        Props.SetPropLevel(Twig, 2);
        // Twig at level 2 reaches 1 + 1 = 2, equal to the Sword at level 1, and the later row
        // wins. With no shield owned the best shield is 0.
        Assert.Equal((Sword, 0), (Equipment.WeaponID_MaxWearingBonus, Equipment.ShieldID_MaxWearingBonus));
        Assert.False(Equipment.IsWearingMaxBonusEquipment(PropGrowthSystem.Any));

        Props.SetPropLevel(Twig, 3);
        Assert.Equal(Twig, Equipment.WeaponID_MaxWearingBonus);
        Assert.Equal(3, Equipment.tableDatas.GetWearingBonus(Sword, 3));
    }

    [Fact]
    public void DrawsFollowTheWeights()
    {
        var catalogue = Props.tableDatas;

        // Only the third weight is above zero. It belongs to quality 3, which the Sword alone has.
        Assert.Equal(new() { [Sword] = 50 }, catalogue.GetRandomPropIDs([1], [1, 2, 3], [0, 0, 5], 50));
        Assert.Equal(new() { [Sword] = 50 }, catalogue.GetRandomPropIDs([1], [3], [0, 5], 50));
        // No prop has quality 7, so both draws are counted under the key -1.
        Assert.Equal(new() { [-1] = 2 }, catalogue.GetRandomPropIDs([1], [7], null, 2));
        // No prop has type 4. Draws that fall on it are missing from the result, which keeps the
        // sum below 50.
        Assert.InRange(catalogue.GetShopRandomPropIDs([1, 4], 50, addTimes: false).Values.Sum(), 1, 49);
    }

    [Fact]
    public void RandomPropsFollowTheSummonLevelAndCountAsSummonsOnlyWhenAsked()
    {
        TableDatas.LoadCsv("shop_drawcard", "ID,ItemType,Level,Weight,Quality\n1,1,1,\"0,0,1\",3\n2,1,2,1,3");
        TableDatas.LoadCsv("shop_drawcard_level", "ID,EquipmentPrice\n1,2\n2,9");

        Assert.Equal(new() { [Sword] = 4 }, Props.tableDatas.GetShopRandomPropIDs([1], 4, addTimes: false));
        Props.tableDatas.GetShopRandomPropIDs([1], 3, addTimes: true);

        // Three counted draws pay the 2 for summon level 2 and leave 1. Had the four uncounted
        // ones been included, 5 would be left.
        Assert.Equal((2, 1), SummonProxy.GetInstance().GetSummonLevelAndTimes(1));
    }

    /// <summary>
    /// The faults in order: a price after a gap, the target 77, the quality 99, and an item of type
    /// 1 without an equipment row.
    /// </summary>
    [Theory]
    [InlineData("item_level, row 3, column PartnerPrice")]
    [InlineData("item, row 2, column SyntheticTarget")]
    [InlineData("item, row 4, column Quality")]
    [InlineData("item, row 4, column ID")]
    public void TheTableCheckFindsTheFaultsOfThisFixture(string place) =>
        Assert.Contains(new PropTableCheck().FindProblems(), problem => problem.StartsWith(place));

    private static (int Level, int Count) State(int prop) => PropProxy.GetInstance().GetPropLevel_CountItem(prop);
}
