/*
 * Covers the god weapon: its five parts, the stages they open and the skins worn over it. Levels
 * are bought by tapping the screen and then read from the proxy, and attack ratios show what they
 * are worth. Skins are tested through the skills they give the hero on the battlefield, and the
 * cost tables through a table of one row.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class GodWeaponTests : GrowthTest
{
    private static GodWeaponProxy Store => GodWeaponProxy.GetInstance();

    private static IEnumerable<int> HeroSkills =>
        Battlefield.Role!.skillManager!.GetSkills().Where(skill => skill.IsEquiped).Select(skill => skill.skillData.id);

    [Fact]
    public void AllFiveSealsAtTheirLimitOpenTheNextStage()
    {
        var attack = Attack;
        Unlock(SystemIds.GodWeapons);
        Array.ForEach([.. CURRENCY_TYPE_GODWEAPON_GROUP.Values], seal => Give(seal, 20));
        Give(CURRENTY_TYPE_GOD_WEAPON_ALL, 5);
        RoleFeatures.GetInstance().GodWeapon.Open(0);
        Game.Play(1);

        Tap("part4", "UpLevel");
        // One level cost 2 of the 20 seals, and the stage is refused while the parts are below
        // their limit.
        Assert.Equal((1, 18L, false), (Store.GetPartLevel(4), Balance(CURRENTY_TYPE_GOD_WEAPON_4), Store.UpStage()));
        // Four of these taps reach level 5, the limit; the fifth is refused and leaves the single
        // toast.
        Tap([.. Enumerable.Repeat("UpLevel", 5)]);
        Assert.Equal((5, 0), (Store.GetPartLevel(4), CURRENCY_TYPE_GODWEAPON_GROUP.Keys.Except([4]).Sum(Store.GetPartLevel)));
        Assert.Equal([Localization.Format("神器达等级上限key1")], Toasts);
        foreach (var part in CURRENCY_TYPE_GODWEAPON_GROUP.Keys.Except([4]))
        {
            Tap([$"part{part}", .. Enumerable.Repeat("UpLevel", 5)]);
        }

        Assert.False(Store.UpLevel(1));
        Assert.Equal(1.075, (Attack / attack).ToDouble(), 4);

        Tap("UpStage");
        Restart(0);
        Assert.Equal((2, 0L), (Store.Stage, Balance(CURRENTY_TYPE_GOD_WEAPON_ALL)));
        Assert.Equal(1.0825, (Attack / attack).ToDouble(), 4);
    }

    [Fact]
    public void OnlyTheWornSkinChangesTheHerosSkills()
    {
        var skins = SystemsManager.GetInstance().godWeaponSystem.avatarSystem;
        // HeroSkills reads the battlefield anew on each enumeration, so the list has to be fixed
        // before a skin changes it.
        var own = HeroSkills.Order().ToList();
        BackpackProxy.GetInstance().AddCommonItem(17000001, 10);
        BackpackProxy.GetInstance().AddCommonItem(17000002, 15);
        Assert.True(skins.UnlockGodWeaponAvatar(1) && skins.UnlockGodWeaponAvatar(2));
        // Skin 1 got 10 items and cannot be upgraded after its unlock; skin 2 got 15 and can.
        Assert.False(skins.UnlockGodWeaponAvatar(2) || skins.UpgradeGodWeapon(1));

        skins.EquipGodWeapon(2);
        skins.EquipGodWeapon(1);
        Assert.True(skins.UpgradeGodWeapon(2));
        Assert.Equal([1700100, 1700101, 1700102, 1700103], HeroSkills.Except(own).Order());
        Assert.DoesNotContain(10001, HeroSkills);

        skins.UnequipGodWeapon();
        Assert.Equal(own, HeroSkills.Order());
    }

    [Fact]
    public void APartWithoutALevelZeroRisesForNothingAndAnUnknownStageCannotBeLeft()
    {
        TableDatas.LoadCsv("godweapon_level", "ID,Type,Level,Cost_Item,Cost_Num\n1,1,1,1069,2");
        var tables = Store.tableDatas;
        Game.Expect("找不到Stage99");

        Assert.Equal(((0, 0), (1069, 2)), (tables.GetUpLevelCost(1, 1, 0), tables.GetUpLevelCost(1, 1, 1)));
        Assert.Null(tables.GetUpLevelCost(99, 1, 1));
        // The fallbacks for an unknown stage are a price and a level limit too high to meet.
        Assert.Equal(((999, 999), 99999), (tables.GetUpstageCost(99), tables.GetLimitLevel(99)));
    }
}
