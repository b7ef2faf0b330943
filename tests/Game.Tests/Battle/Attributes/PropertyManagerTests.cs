/*
 * Checks that bonuses reach the right units with the right values while a level runs. The
 * constructor loads a small unit table, registers TestProvider and starts the systems, in this
 * order, so that the start already knows both. Tests spawn units through PropertyManager, let the
 * provider give a bonus and read the values back. The arithmetic rests on the table: the hero has
 * attack 10 and health 100, so a fighting capacity of 210.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class PropertyManagerTests : ProgressTest
{
    private const int Rascal = 3001;
    private const int Helper = 3003;
    private const int Soldier = 900;
    private const int Slime = 901;

    private readonly TestProvider _provider = new();

    public PropertyManagerTests()
    {
        // A value is num x 10 to the power: the hero's health is 1 x 10² = 100, the soldier's
        // attack 5 x 10¹ = 50 and its health 4 x 10¹ = 40.
        TableDatas.LoadCsv(TABLE_SPRITE, """
            ID,Type,DynamicAttribute,Attack_num,Attack_power,HP_num,HP_power,Critical,CriticalHurt,HPRestore,AttackSpeed,MovingSpeed,ResistCritical,Hit,Dodge,Block,Penetrate,Attack_change,HP_change
            100,1,0,10,0,1,2,0,0.5,1,1,1,0,1,0,0,1,0,0
            101,1,0,20,0,1,2,0,0.5,1,1,1,0,1,0,0,1,0,0
            900,20,0,5,1,4,1,0,0,0,1,1,0,1,0,0,1,0,0
            901,20,3,1,0,1,0,0,0,0,1,1,0,1,0,0,1,0,0
            3001,2,0,4,0,1,0,0,0,0,1,1,0,1,0,0,1,0,0
            3003,2,0,4,0,1,0,0,0,0,1,1,0,1,0,0,1,0,0
            """);
        Systems.Registry.Register(_provider);
        Start();
        // Listening begins after Start, so the list holds changes made by the test and none from
        // the start itself.
        MSG_FCV_CHANGED.Listen(
            SingletonManager.GameScope, change => Calls.Add($"{change.fightingCapacityValue_old}>{change.fightingCapacityValue_new}"));
    }

    [Fact]
    public void OnlyARealChangeOfTheFightingCapacityIsAnnounced()
    {
        // The first two gifts leave the capacity at 210 and must stay unannounced; the third
        // doubles the attack to 20.
        _provider.Give("1&103&101", 5);
        _provider.Give("1&101&201", 0);
        _provider.Give("1&101&201", 1);

        // (attack + 1 without partners) x 10 + health
        Assert.Equal(["210>310"], Calls);
        Near(21, Player.GetInstance().FightingCapacity.GetFCV_2());
    }

    [Theory]
    [InlineData(50, 100)]
    [InlineData(150, 200)]
    [InlineData(-10, 0)]
    public void HealthKeepsItsShareWhenTheMaximumChanges(int before, int after)
    {
        Hero[COMBAT_ATTRIBUTE_HP] = before;
        // The maximum goes from 100 to 200. Half stays half, 150 ends at the new maximum, and a
        // negative value ends at 0.
        _provider.Give("1&102&201", 1);

        Near(after, Hero[COMBAT_ATTRIBUTE_HP]);
    }

    /// <summary>
    /// Each gift doubles the attack of the units it concerns: 201 touches just the Rascal (4 to 8),
    /// the partner type both partners, and the two enemy types the soldier (50 to 100).
    /// </summary>
    [Theory]
    [InlineData(201, 8, 4, 50)]
    [InlineData(SPRITE_TYPE_BIOLOGY_PARTNER, 8, 8, 50)]
    [InlineData(SPRITE_TYPE_BIOLOGY_ENEMY_NOMAL, 4, 4, 100)]
    [InlineData(SPRITE_TYPE_CAMP_ENEMY, 4, 4, 100)]
    public void AChangeReachesOnlyTheUnitsItConcerns(int roleType, int rascal, int helper, int soldier)
    {
        RoleProperty[] units = [Spawn(Rascal, 1), Spawn(Helper, 2), Spawn(Soldier, 3)];
        _provider.Give($"{roleType}&101&201", 1);

        Assert.Equal([rascal, helper, soldier], units.Select(unit => (int)unit[Attack]));
    }

    [Fact]
    public void PartnersShareTheHerosHealthButNeverOverwriteIt()
    {
        var partner = Spawn(Rascal, 1);
        _provider.Give("1&102&201", 1);
        // The partner ignores its own 1 in the table and this gift of 7, and shows the hero's 200;
        // the hero must not be changed by it either.
        _provider.Give("2&102&101", 7);

        Near(200, partner[Health]);
        Near(200, Hero[Health]);
    }

    [Fact]
    public void UnitsThatDieOrLeaveTheFieldAreForgotten()
    {
        Spawn(Soldier, 1);
        Spawn(Soldier, 2);
        // No message follows for the unit with id 0, so it must not have been kept in the first
        // place.
        Spawn(Soldier, 0);
        MSG_SPRITE_ENTER_DYING.Post(1);
        MSG_SPRITE_REMOVED.Post(2, Soldier);

        Assert.Empty(Properties.RolePropertiesDic);
    }

    [Fact]
    public void ChangesWhileFrozenArriveWithTheNextRebuild()
    {
        Systems.Registry.Freezed = true;
        _provider.Give("1&101&201", 1);
        _provider.Give("0&203&101", 1);
        var gold = Properties.NonCombatProperty![NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_KILL_MONSTER];
        // While frozen, the gift is stored but the hero still has 10; the rebuild below brings it
        // to 20 and updates the non-combat value as well.
        Near(10, Hero[Attack]);

        Properties.Init(GAME_STATE_LEVEL);
        Near(20, Hero[Attack]);
        Assert.NotEqual(gold, Properties.NonCombatProperty![NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_KILL_MONSTER]);
    }

    [Fact]
    public void UpgradesReachANewlyChosenHeroAtOnce()
    {
        RoleProxy.GetInstance().AddOneRole(Lumi, notify: false);
        Systems.roleSystem.EquipRole(Lumi);
        var unit = Spawn(Lumi, 1);
        // Given after the unit is on the field and without a rebuild, so Lumi's 20 must turn into
        // 40 at once.
        _provider.Give("1&101&201", 1);

        Near(40, unit[Attack]);
    }

    [Fact]
    public void DungeonMonstersTakeTheirValuesFromDifficultyAndStage()
    {
        TableDatas.LoadCsv("legion_stage", "ID,DifficultyArgHP,DifficultyArgATK\n5,3,2");
        TableDatas.LoadCsv(AttributeInitialValueSystem.TableName, """
            ID,spriteID,DifficultyLv,Attack_num,Attack_power,HP_num,HP_power,HPRestore,Critical,CriticalHurt,AttackSpeed,MovingSpeed,RunSpeed,Dodge,Hit,Block,Penetrate,ResistCritical
            1,901,2,4,1.9,5,2,0,0.25,0,1,1,1,0,1,0,1,0
            """);
        // The pair is difficulty 2 and stage 5. The power 1.9 counts as 1, so attack is 4 x 10 x 2
        // = 80; health is 5 x 100 x 3 = 1500.
        var slime = Properties.CreateRoleProterty(Slime, 1, (2, 5));

        Near(80, slime[Attack]);
        Near(1500, slime[COMBAT_ATTRIBUTE_HP]);
        Near(0.25, slime[COMBAT_ATTRIBUTE_CRIT_RATE]);
        // The soldier has no row for this difficulty and gets 0, not the 50 of its own table row.
        Near(0, Properties.CreateRoleProterty(Soldier, 2, (2, 5))[Attack]);
    }

    /// <summary>
    /// Health follows the capacity: 210 x 1 = 210 replaces 40, but 210 x 0.1 = 21 is less, so 40
    /// stays. Attack may fall from 50 but does not rise above it. Three heroes turn 10 into 18 and
    /// 210 into 504.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 1, 10, 210)]
    [InlineData(1, 1, 0.1f, 50, 40)]
    [InlineData(3, 10, 1, 18, 504)]
    public void DynamicMonstersOnlyGetWeakerBlowsAndMoreHealth(int heroes, float forAttack, float forHealth, int attack, int health)
    {
        var soldier = Spawn(Soldier, 1);
        var custom = CustomSpriteAttribute.GetInstance();
        custom.RolesOnTheBattlefield = heroes;
        custom.CustomAttackPower_dynamic(soldier, forAttack);
        custom.CustomHpMax_dynamic(soldier, forHealth, Player.GetInstance().GetCurrentFCV());
        // A gift of 0 changes no value but reports the attribute, so the adjusted attack has to
        // outlast a new calculation.
        _provider.Give("20&101&201", 0);

        Near(attack, soldier[Attack]);
        Near(health, soldier[COMBAT_ATTRIBUTE_HP]);
    }

    [Fact]
    public void ARecordThatItsProviderDroppedNeverCarriesAnotherBonus()
    {
        var other = Systems.Registry.Register(new TestProvider(SystemType_AttributeRelated.TreasureSystem));
        _provider.Give("1&101&201", 1);

        // The dropped record may be reused for the next gift. If the hero still held it, the 500
        // would leak in; the expected result is 10 x 1.5 = 15.
        _provider.InitParameters();
        other.Give("1&103&101", 500);
        other.Give("1&101&202", 0.5f);

        Near(15, Hero[Attack]);
    }

    /// <summary>
    /// The capacity of 210 is 110 from attack and 100 from health. The result 310 fits doubled
    /// health, 265 is 110 x 1.5 + 100, 320 is 110 x 2 + 100, and 100 is what remains when the
    /// attack part is gone.
    /// </summary>
    [Theory]
    [InlineData("1&110&101", 1, 310)]
    [InlineData("1&104&101", 1, 265)]
    [InlineData("1&124&101", 1, 265)]
    [InlineData("1&114&101", 1, 320)]
    [InlineData("1&109&101", 3, 320)]
    [InlineData("1&122&101", 8, 430)]
    [InlineData("1&121&201", -1, 100)]
    public void EachAttributeWeighsInTheFightingCapacityAsItsFactor(string mark, float value, int capacity)
    {
        _provider.Give(mark, value);

        Near(capacity, Player.GetInstance().FightingCapacity.GetFCV());
    }

    [Theory]
    [InlineData(0, 10, 2000)]
    [InlineData(2, 20, 3000)]
    public void EventMonstersFollowTheHeroAndTheMode(int mode, int attack, int health)
    {
        var soldier = Spawn(Soldier, 1);
        TableDatas.LoadCsv(BaseConfig.TableName, "ID,Parameter1,Parameter2\n28,10,0.5\n29,2,0.25");
        var custom = CustomSpriteAttribute.GetInstance();
        // The mode is asked for through this hook, so it is set before the two calls. With the
        // same 100 and 1000 passed in, mode 2 gives twice the attack and one and a half times the
        // health of mode 0.
        BattleHooks.GetInstance().EventLevelMode = () => mode;

        custom.CustomAttackPower_2(soldier, Soldier, 100);
        custom.CustomHpMax_2(soldier, Soldier, 1000);

        Near(attack, soldier[Attack]);
        Near(health, soldier[COMBAT_ATTRIBUTE_HP]);
    }

    private static RoleProperty Spawn(int tableID, int spriteID) => Properties.CreateRoleProterty(tableID, spriteID);

    /// <summary>
    /// A provider whose bonuses the test sets by hand. Its key must differ from that of other
    /// registered providers, so the test that needs two passes another one.
    /// </summary>
    private sealed class TestProvider(SystemType_AttributeRelated key = SystemType_AttributeRelated.StarPowerSystem) : BaseSystem(key)
    {
        public void Give(string cell, float value)
        {
            // Takes just the first mark, so a cell that lists several roles would reach one of
            // them. Contribute stores the value before Report names the role and attribute that
            // changed.
            var mark = AttributeParametersMark.First(cell);
            Contribute(mark, value);
            Report(mark.affectedRoleType, mark.affectedAttributeID);
        }
    }
}
