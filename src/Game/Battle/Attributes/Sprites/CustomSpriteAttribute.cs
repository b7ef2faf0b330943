/*
 * Replaces a unit's attack or HP max with a value worked out from the main role's HP or from a
 * strength figure the caller passes in. The two methods ending in _2 set the value outright, while
 * the two ending in _dynamic first compare it with the present one and report the outcome as text.
 * All four write through Override. The team size in RolesOnTheBattlefield affects the dynamic pair
 * alone, through TeamFactor, and goes back to 1 on a user change.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Fits the attack and HP of special monsters to the strength of the player's team.</summary>
public sealed class CustomSpriteAttribute : SingletonObject<CustomSpriteAttribute>, IChangeUser
{
    /// <summary>
    /// These five are row ids in the base config, not amounts.
    /// </summary>
    private const int AttackConfig = 28;
    private const int EnemyHpConfig = 29;
    private const int BuildingHpConfig = 30;
    private const int HpPerRoleConfig = 370;
    private const int AttackPerRoleConfig = 371;

    /// <summary>How many roles fight side by side. The assault dungeon sets its team size while it is played.</summary>
    public int RolesOnTheBattlefield { get; set; } = 1;

    public void CustomAttackPower_2(RoleProperty roleProperty, int tableID, OperationData mainRoleHpMaxValue)
    {
        // Dividing by the activity factor here raises the attack, since the result is itself a
        // divisor: with 10000 HP and a config value of 20, factor 1 gives 500 attack and factor 2
        // gives 1000.
        OperationData divisor = BaseConfig.Float(AttackConfig) / ActivityFactor(AttackConfig);
        Override(roleProperty, COMBAT_ATTRIBUTE_ATTACK_POWER, mainRoleHpMaxValue / divisor);
    }

    public void CustomHpMax_2(RoleProperty roleProperty, int tableID, OperationData roleFCV_2)
    {
        var type = PropertiesProducer.GetRoleType(tableID);
        // Units outside the enemy camp keep their HP.
        if (!SET_CAMP_ENEMY_GROUP.Contains(type))
        {
            return;
        }

        var config = type == SPRITE_TYPE_BUILDING_NORMAL ? BuildingHpConfig : EnemyHpConfig;
        var hp = roleFCV_2 * OperationData.Create(BaseConfig.Float(config) * ActivityFactor(config), 0);
        // A result of zero or less would leave the unit without life, so its own HP stays.
        if (hp.GreaterThanZero)
        {
            Override(roleProperty, COMBAT_ATTRIBUTE_HP_MAX, hp);
        }
    }

    /// <summary>Only ever lowers the attack. Answers a line for the unit's debug text.</summary>
    public string CustomAttackPower_dynamic(RoleProperty roleProperty, float cofficientValue)
    {
        // Without a main role the target becomes zero, which the check below treats as "leave the
        // attack alone".
        var mainRoleHp = SystemsManager.Current.MainRoleProperty?[COMBAT_ATTRIBUTE_HP_MAX] ?? OperationData.Zero;
        // The coefficient divides, so a larger one means a weaker attack, and it must be above
        // zero. With 10000 HP, one role and coefficient 50 the target is 200: an attack of 300
        // drops to 200, one of 150 stays.
        var target = mainRoleHp * OperationData.Create(TeamFactor(AttackPerRoleConfig) / cofficientValue, 0);
        var old = roleProperty[COMBAT_ATTRIBUTE_ATTACK_POWER];
        var applies = !target.IsZero && target < old;
        if (applies)
        {
            Override(roleProperty, COMBAT_ATTRIBUTE_ATTACK_POWER, target);
        }

        return Describe("攻击力", old, target, applies);
    }

    /// <summary>Only ever raises the HP max. Answers a line for the unit's debug text.</summary>
    public string CustomHpMax_dynamic(RoleProperty roleProperty, float cofficientValue, OperationData roleFCV)
    {
        // Here the coefficient multiplies: a roleFCV of 1000, one role and coefficient 5 give
        // 5000, which replaces an HP max of 4000 but not one of 6000.
        var target = roleFCV * OperationData.Create(TeamFactor(HpPerRoleConfig) * cofficientValue, 0);
        var old = roleProperty[COMBAT_ATTRIBUTE_HP_MAX];
        var applies = !target.IsZero && target > old;
        if (applies)
        {
            Override(roleProperty, COMBAT_ATTRIBUTE_HP_MAX, target);
        }

        return Describe("最大血量", old, target, applies);
    }

    public void ChangeUser()
    {
        RolesOnTheBattlefield = 1;
    }

    private static void Override(RoleProperty roleProperty, int attributeID, OperationData value)
    {
        // Written first; then the automatic refresh of this attribute is switched off so that the
        // fitted value stays.
        roleProperty[attributeID] = value;
        roleProperty.ModifyPropertyAutoRefresh(attributeID, false);
        if (attributeID == COMBAT_ATTRIBUTE_HP_MAX)
        {
            // Has to follow the write above, so that the HP is reset against the new maximum.
            roleProperty.ResetHP();
        }
    }

    private static string Describe(string name, OperationData old, OperationData target, bool applied)
    {
        var mark = applied ? "<color=#52EFAD>-生效</color>" : "<color=#C76057>-未生效</color>";
        return $"原{name}：{old.ToString(3)}，动态{name}：{target.ToString(3)}{mark}；";
    }

    /// <summary>
    /// Mode 0 gives 1 and changes nothing; a second column of 0.5 with mode 2 gives 2.
    /// </summary>
    private static float ActivityFactor(int config) => BaseConfig.Float(config, 2) * BattleHooks.GetInstance().EventLevelMode() + 1;

    /// <summary>
    /// The config value counts from two roles up: three roles at 0.8 give 2.4, while a single role
    /// gives exactly 1.
    /// </summary>
    private float TeamFactor(int config) =>
        RolesOnTheBattlefield > 1 ? RolesOnTheBattlefield * BaseConfig.Float(config) : RolesOnTheBattlefield;
}
