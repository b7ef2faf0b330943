/*
 * Holds the unit's attribute set and ties its HP to its death. Init binds a fresh set with the
 * custom attack and maximum HP applied; a dungeon difficulty later swaps in another set without
 * them. OnHpChanged must listen to the set in use, as it starts the death and posts the HP
 * message.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

public abstract partial class BaseSprite
{
    public RoleProperty SpriteProperties { get; private set; } = null!;

    public OperationData Hp
    {
        get => SpriteProperties[COMBAT_ATTRIBUTE_HP];
        set => SpriteProperties[COMBAT_ATTRIBUTE_HP] = value;
    }

    public OperationData HpMax => SpriteProperties[COMBAT_ATTRIBUTE_HP_MAX];

    /// <summary>
    /// Only the top is capped: 80 + 30 with a maximum of 100 gives 100.
    /// </summary>
    public void Heal(OperationData amount) => Hp = OperationData.Min(Hp + amount, HpMax);

    /// <summary>Gives a dungeon unit the attributes of a difficulty and a stage, both counted from 1.</summary>
    public void OnPropertiesChangeWithDungeonDifficulty(int factor, int stage)
    {
        if (Row.DynamicAttribute != DynamicAttribute.Dungeon)
        {
            return;
        }

        // Bad input is logged but does not stop the change; factor 0 and stage 3 go on as (1, 3).
        if (factor < 1 || stage < 1)
        {
            Log.Error($"@BaseSprite.OnPropertiesChangeWithDungeonDifficulty(): factor={factor}, stage={stage}");
        }

        // Has to precede the swap, because afterwards the old set is out of reach and would still
        // call this unit.
        SpriteProperties.RemoveListener(COMBAT_ATTRIBUTE_HP, OnHpChanged);
        var difficulty = (Math.Max(1, factor), Math.Max(1, stage));
        BindProperties(PropertyManager.GetInstance().CreateRoleProterty(TableId, SpriteID, difficulty), customize: false);
    }

    protected virtual void OnHpChanged(int attribute, OperationData hp)
    {
        // Dying runs before the message, so receivers already find the unit dying and without
        // skills. It ignores repeated calls, so further changes at zero HP do no harm.
        if (!hp.GreaterThanZero)
        {
            Dying();
        }

        MSG_SPRITE_HP_CHANGED.Post(SpriteID);
    }

    private void BindProperties(RoleProperty properties, bool customize)
    {
        SpriteProperties = properties;
        if (customize)
        {
            CustomAttack();
            CustomHpMax();
        }

        // Added last, so that nothing written while customizing reaches OnHpChanged; during Init
        // the unit has no graphic yet, which Dying needs.
        properties.AddListener(COMBAT_ATTRIBUTE_HP, OnHpChanged);
    }

    private void CustomAttack()
    {
        var custom = CustomSpriteAttribute.GetInstance();
        // Activity rows scale attack with the main role's maximum HP, or the default value without
        // a role. Others need a coefficient in the table, or keep their attack.
        if (Row.DynamicAttribute is DynamicAttribute.Activity or DynamicAttribute.ActivityAttack)
        {
            custom.CustomAttackPower_2(SpriteProperties, TableId, Battlefield.MainRoleProperty?[COMBAT_ATTRIBUTE_HP_MAX] ?? default);
        }
        else if (PropertyTableDatas.GetInstance().Get_Dynamic_Attack_Change_coefficient(TableId, out var coefficient))
        {
            custom.CustomAttackPower_dynamic(SpriteProperties, coefficient);
        }
    }

    private void CustomHpMax()
    {
        var custom = CustomSpriteAttribute.GetInstance();
        var capacity = Battlefield.Systems.FightingCapacity;
        if (Row.DynamicAttribute == DynamicAttribute.Activity)
        {
            custom.CustomHpMax_2(SpriteProperties, TableId, capacity.GetFCV_2());
        }
        else if (PropertyTableDatas.GetInstance().Get_Dynamic_HP_MAX_Change_coefficient(TableId, out var coefficient))
        {
            // ActivityAttack rows get the activity formula for attack only; their HP uses the
            // table's coefficient, but with GetFCV_2.
            var offensiveOnly = Row.DynamicAttribute == DynamicAttribute.ActivityAttack;
            custom.CustomHpMax_dynamic(SpriteProperties, coefficient, offensiveOnly ? capacity.GetFCV_2() : capacity.GetFCV());
        }
    }
}
